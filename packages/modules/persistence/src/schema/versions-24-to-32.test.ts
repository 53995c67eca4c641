import { device } from '@ql/platform/device/memory';
import { AppRootDirectory } from '@ql/platform/files';
import { afterEach, expect, test } from 'vitest';

import { bindClock, moved, testSteps } from './testing';

const json = (value: unknown) => JSON.stringify(value);
const failed = (statusCode: number, count: number) => ({ statusCode, count });
const anId = expect.stringMatching(/^[\da-f-]{36}$/);
const now = '2021-06-01T09:30+01:00[Europe/London]';

const amount = (value: number) => ({
  questionId: 'FluidOutAmount',
  value: { type: 'number', value },
});
const urge = { questionId: 'Urge', value: { type: 'boolean', value: true } };
const fluid = (id: string, ...responses: readonly object[]) => ({
  id,
  type: 'FLUID-OUT',
  when: 'DATE::2021-05-01T10:00',
  whenRecorded: '2021-05-01T10:15:30',
  responses: json(responses),
});

const attached = (pathToFile: string) =>
  json({ pathToFile, mimeType: 'image/png', whenCreated: '2021' });

testSteps({
  24: {
    'completed tasks come oldest first, and given up diaries try again': {
      before: {
        RealmProgramme: [
          {
            id: 'p',
            completedTasks: [
              { id: 'c', when: '2021-03-01T10:00Z' },
              { id: 'a', when: '2021-03-01T10:30+01:00[Europe/Paris]' },
              { id: 'd', when: '2021-03-01T10:00Z' },
            ],
          },
        ],
        RealmSynchronisation: [
          { id: 1, itemType: 'Diary', abandoned: true, statusCodeErrorCounts: [failed(400, 3)] },
          { id: 2, itemType: 'Flare', abandoned: true, statusCodeErrorCounts: [failed(404, 3)] },
        ],
      },
      after: {
        RealmProgramme: [{ completedTasks: [{ id: 'a' }, { id: 'c' }, { id: 'd' }] }],
        RealmSynchronisation: [
          { abandoned: false, statusCodeErrorCounts: [] },
          { abandoned: true, statusCodeErrorCounts: [failed(404, 3)] },
        ],
        RealmStatusCodeErrorCount: [failed(404, 3)],
      },
    },
  },

  25: {
    'messages tell who sent them, and the outbox tries all again': {
      before: {
        RealmProduct: [{ id: 'qldemo' }],
        RealmProductOptions: [{ json: '{}' }],
        RealmUser: [{ quarroUserAccountId: 'u', personId: 'p', personName: 'Zoë' }],
        RealmMessage: [
          { id: 'in', type: 'FromClinic', sentBy: 'Dr Who', whenFirstOpened: '2021' },
          { id: 'out', type: 'ToClinic' },
        ],
        RealmNotification: [
          { id: 'a', type: 'Message', route: 'Internal' },
          { id: 'b', type: 'Message', route: 'External' },
        ],
        RealmSynchronisation: [
          { id: 1, itemType: 'Message_WhenFirstOpened', localId: 'in' },
          { id: 2, itemType: 'Message_WhenFirstOpened', localId: 'gone' },
          { id: 3, itemType: 'MessageToClinic', statusCodeErrorCounts: [failed(404, 2)] },
          { id: 4, itemType: 'SyncVerification' },
        ],
        RealmPackage: [{ id: 'p' }],
        RealmAssessmentRelatedArticle: [{ packageId: 'p' }],
      },
      after: {
        RealmProductOptions: [{ json: '{"carers":true}' }],
        RealmMessage: [
          {
            senderType: 'StaffMember',
            senderName: 'Dr Who',
            senderPersonId: null,
            whenUserFirstOpened: '2021',
          },
          { senderType: 'Patient', senderName: 'Zoë', senderPersonId: 'p' },
        ],
        RealmNotification: [{ id: 'b' }],
        RealmSynchronisation: [
          { itemType: 'Message_Opened', whenCreated: '2021' },
          { itemType: 'Message_Send', whenCreated: null, statusCodeErrorCounts: [] },
          { itemType: 'SyncVerification', localId: anId },
        ],
        RealmPackage: [],
        RealmAssessmentRelatedArticle: [],
      },
    },
    'without a user or a product': {
      before: {
        RealmProductOptions: [{ json: '{}' }],
        RealmMessage: [{ id: 'out', type: 'ToClinic' }],
      },
      after: {
        RealmProductOptions: [{ json: '{}' }],
        RealmMessage: [{ senderType: 'Patient', senderName: 'You', senderPersonId: null }],
      },
    },
  },

  27: {
    'messages stay': {
      before: { RealmMessage: [{ id: 'm', simpleAttachments: [{ type: 'A' }] }] },
      after: { RealmMessage: [{ simpleAttachments: [{ type: 'A' }] }] },
    },
  },

  29: {
    'amounts that are too large are split, and finished diaries sent': {
      before: {
        RealmDiary: [{ id: 'only', type: 'BLADDER' }],
        RealmFinishedDiary: [
          {
            id: 'f',
            type: 'BLADDER',
            entries: [
              fluid('large', urge, amount(4500)),
              fluid('most', amount(2000)),
              fluid('half', amount(2000.5)),
            ],
          },
          { id: 'sent', type: 'BLADDER' },
          { id: 'other', type: 'PAIN', entries: [fluid('any', amount(9000))] },
        ],
        RealmSynchronisation: [{ id: 4, itemType: 'Diary', localId: 'sent', synced: true }],
      },
      after: {
        RealmDiary: [{ id: 'only' }],
        RealmFinishedDiary: [
          {
            entries: [
              fluid('most', amount(2000)),
              {
                id: anId,
                type: 'FLUID-OUT',
                when: 'DATE::2021-05-01T10:15:30',
                responses: json([amount(2000), urge]),
              },
              {
                when: 'DATE::2021-05-01T10:15:30.001',
                whenRecorded: '2021-05-01T10:15:30.001',
                responses: json([amount(2000), urge]),
              },
              { responses: json([amount(500), urge]) },
              { responses: json([amount(2000)]) },
              { responses: json([amount(0.5)]) },
            ],
          },
          {},
          { entries: [fluid('any', amount(9000))] },
        ],
        RealmSynchronisation: [
          { id: 4 },
          { id: 5, itemType: 'Diary', localId: 'f', abandoned: false, whenCreated: now },
        ],
      },
    },
    'an empty double goes, with its reminder': {
      before: {
        RealmDiary: [
          { id: 'empty', type: 'BLADDER' },
          { id: 'full', type: 'BLADDER', entries: [fluid('e', amount(1))] },
        ],
        RealmDiaryNotificationSchedules: [
          {
            id: 's',
            type: 'BLADDER',
            schedules: [
              {
                id: 'one',
                notificationSchedule: { id: 'linked', actionURL: 'diaries/BLADDER/open' },
              },
            ],
          },
        ],
        RealmNotificationSchedule: [
          { id: 'stray', actionURL: 'diaries/BLADDER/open' },
          { id: 'other', actionURL: 'goals' },
        ],
      },
      after: {
        RealmDiary: [{ id: 'full' }],
        RealmNotificationSchedule: [{ id: 'linked' }, { id: 'other' }],
      },
    },
  },

  30: {
    'diaries get their times, and their start is sent': {
      before: {
        RealmDiary: [{ id: 'd', startDate: '2021-03-04' }],
        RealmFinishedDiary: [
          { id: 'f', startDate: '2021-06-01', whenCompleted: '2021-06-04T10:00Z' },
        ],
        RealmSynchronisation: [{ id: 1, itemType: 'Diary', localId: 'f' }],
      },
      after: {
        RealmDiary: [
          {
            whenStarts: '2021-03-04',
            whenCreated: '2021-03-04T00:00Z[Europe/London]',
            whenAbandoned: null,
          },
        ],
        RealmFinishedDiary: [
          {
            whenCreated: '2021-06-01T00:00+01:00[Europe/London]',
            whenFinished: '2021-06-04T10:00Z',
          },
        ],
        RealmSynchronisation: [
          { id: 1, itemType: 'Diary_Finished' },
          { id: 2, itemType: 'Diary_Started', localId: 'd', whenCreated: now },
        ],
      },
    },
  },

  31: {
    'entries stay in order, and no diary ends at the platform before it starts': {
      before: {
        RealmDiary: [{ id: 'd', entries: [fluid('b'), fluid('a')] }],
        RealmSynchronisation: [
          { id: 1, itemType: 'Diary_Finished', localId: 'sent', synced: true },
          { id: 2, itemType: 'Diary_Finished', localId: 'alone' },
          { id: 3, itemType: 'Diary_Started', localId: 'started' },
          { id: 4, itemType: 'Diary_Finished', localId: 'started' },
        ],
        RealmNotificationSchedule: [{ id: 'n', type: 'Exercise' }],
      },
      after: {
        RealmDiary: [{ diaryEntries: [fluid('b'), fluid('a')], targetDuration: null }],
        RealmSynchronisation: [
          { id: 1 },
          { id: 3 },
          { id: 4 },
          { id: 5, itemType: 'Diary_Started', localId: 'alone' },
          { id: 6, itemType: 'Diary_Finished', localId: 'alone' },
        ],
        RealmNotificationSchedule: [{ type: 'ExerciseSession' }],
      },
    },
  },

  32: {
    'files are found from the folder of the application': {
      before: {
        RealmSharedFile: [
          { id: 'in', pathToFile: `${AppRootDirectory}/Documents/a.png` },
          { id: 'out', pathToFile: '/elsewhere/a.png' },
        ],
        RealmDraftMessageToClinic: [
          { draftAttachedFiles: [attached(`${AppRootDirectory}/Documents/b.png`)] },
        ],
        RealmDiary: [{ id: 'd', whenCreated: '2021-01' }],
        RealmFinishedDiary: [{ id: 'f', whenCreated: '2021-01', whenFinished: '2021-02' }],
      },
      after: {
        RealmSharedFile: [
          { pathToFile: 'Documents/a.png' },
          { pathToFile: '/elsewhere/a.png' },
          {
            id: anId,
            pathToFile: 'Documents/b.png',
            fileName: 'b.png',
            mimeType: 'image/png',
            whenCreated: '2021',
            contentUrl: null,
            size: 0,
          },
        ],
        RealmDraftMessageToClinic: [{ draftAttachedFiles: [{ fileName: 'b.png' }] }],
        RealmDiary: [{ whenLastSeen: '2021-01' }],
        RealmFinishedDiary: [{ whenLastSeen: '2021-02' }],
      },
    },
  },
});

const { bundleId, isIOS } = device;

afterEach(() => {
  device.bundleId = bundleId;
  device.isIOS = isIOS;
});

test('27: one application loads its messages anew', async () => {
  device.bundleId = 'com.corvale.pinchlycx.beta';
  const database = await moved(27, {
    RealmMessage: [
      { id: 'm', attachedSharedFiles: [{ id: 'f' }], simpleAttachments: [{ type: 'A' }] },
    ],
    RealmSharedFile: [{ id: 'of the draft' }],
    RealmNotification: [
      { id: 'a', type: 'Message' },
      { id: 'b', type: 'User' },
    ],
  });
  const types = ['RealmMessage', 'RealmMessageAttachment', 'RealmSharedFile', 'RealmNotification'];
  expect(types.map((type) => database.objects(type))).toMatchObject([
    [],
    [],
    [{ id: 'of the draft' }],
    [{ id: 'b' }],
  ]);
});

test('30: a day without a midnight starts when it does', async () => {
  bindClock('2018-11-05T10:00:00Z', 'America/Sao_Paulo');
  const database = await moved(30, { RealmDiary: [{ id: 'd', startDate: '2018-11-04' }] });
  expect(database.objects('RealmDiary')).toMatchObject([
    { whenCreated: '2018-11-04T01:00-02:00[America/Sao_Paulo]' },
  ]);
});

test('32: on iOS the folder had another name before each update', async () => {
  device.isIOS = true;
  const containers = AppRootDirectory.slice(0, AppRootDirectory.lastIndexOf('/'));
  const pathToFile = `${containers}/0A1B2C3D-0000-4000-8000-00000000000F/Documents/a.png`;
  const database = await moved(32, { RealmSharedFile: [{ id: 'f', pathToFile }] });
  expect(database.objects('RealmSharedFile')).toMatchObject([{ pathToFile: 'Documents/a.png' }]);
});
