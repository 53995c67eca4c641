import { Period } from '@ql/core/dates';
import { registerDiaryType, registerEntryType, type EntryType } from '@ql/domain/diaries';
import { answeredForm, item, NumericQuestion } from '@ql/domain/questions';

import type { OldObjects } from './fill';

const clinic = {
  id: 'clinic',
  name: 'Riverside Clinic',
  address: ['1 High Street', 'Leeds'],
  logo: 'https://example.org/logo.png',
};

const json = (value: unknown) => JSON.stringify(value);

/** Somebody who has used the very first version. */
export const objectsOfVersion0: OldObjects = {
  RealmUser: [{ id: 'account', preferredName: 'Zoë', patient: { id: 'person', clinic } }],
  RealmCompletedAssessment: [
    {
      id: 'questionnaire',
      type: 'Rapid3',
      whenCompleted: '2019-03-04T10:30Z',
      responses: json([{ questionId: '0', value: { type: 'boolean', value: true } }]),
    },
  ],
  RealmFlare: [
    {
      id: 'flare',
      startedAt: '2019-03-01T10:30Z',
      reportedAt: '2019-03-04T10:30Z',
      affectedJoints: [{ jointCategory: 'LeftHand', swollen: true }],
    },
  ],
  RealmSynchronisation: [
    { id: 1, itemType: 'CompletedAssessment', localId: 'questionnaire' },
    { id: 2, itemType: 'Flare', localId: 'flare' },
  ],
};

const medicinalProduct = (id: string) => ({
  id,
  sourceId: 'dmd',
  sourceVersion: '20190516',
  sourceIdentifier: '00000000-0000-4000-8000-000000000001',
  name: 'Paracetamol 500 mg tablets',
  form: { id: 'tablet', name: 'Tablet' },
  routes: [{ id: 'oral', name: 'Oral' }],
  dosages: [{ drug: { name: 'Paracetamol' }, measure: { amount: 500, unit: 'mg' } }],
});

const dose = (id: string) => ({
  id,
  medicinalProduct: medicinalProduct(`product of ${id}`),
  recordedAt: '2021-05-03T08:00Z',
  takenAt: '2021-05-03T08:00Z',
  quantity: 2,
});

const diary = (id: string) => ({
  id,
  type: 'BLADDER',
  startDate: '2021-05-03',
  entries: [
    {
      id: `entry of ${id}`,
      type: 'FLUID-IN',
      when: 'DATE::2021-05-03T10:00',
      whenRecorded: '2021-05-03T10:05',
      responses: json([{ questionId: 'FluidInAmount', value: { type: 'number', value: 2500 } }]),
    },
  ],
});

const unused = () => {
  throw new Error('Not asked for');
};

/** The type of the diaries of version 23. */
export function registerBladderDiary() {
  const fluidIn: EntryType = {
    key: 'FLUID-IN',
    ...answeredForm([item(new NumericQuestion('FluidInAmount', '', 0))]),
    createWhenQuestion: unused,
    create: unused,
  };
  registerEntryType(fluidIn);
  registerDiaryType({
    key: 'BLADDER',
    name: 'Bladder',
    entryTypes: [fluidIn],
    defaultTargetDuration: Period.ofDays(3),
  });
}

const SLEEP = 'MORVA-WXL-CORONAVIRUS-SLEEP';

/** A person in the middle of everything, whose phone has not reached the platform for a while. */
export const objectsOfVersion23 = (account: string, person: string): OldObjects => ({
  RealmUser: [
    {
      quarroUserAccountId: account,
      personId: person,
      personName: 'Alex Morgan',
      preferredName: 'Alex',
      registrationDate: '2020-01-01T00:00Z',
      patient: { personId: person, personName: 'Alex Morgan', clinic },
      carers: [{ personId: 'carer', personName: 'Sam Morgan' }],
    },
  ],
  RealmProduct: [{ id: 'qlhpp', name: 'Care at home' }],
  RealmProductOptions: [
    {
      json: json({
        content: [{ id: 'ql-cv-cr', resourceLocation: 'https://files.example.org/ql-cv-cr.json' }],
        diaries: ['BLADDER'],
        medication: true,
        messaging: 'Disabled',
        programmes: [{ id: SLEEP, version: 1, href: '' }],
      }),
    },
  ],
  RealmProgramme: [
    {
      id: 'programme',
      whenStarted: '2021-05-01T10:00Z',
      plan: {
        id: SLEEP,
        name: 'Sleep',
        parts: '[]',
        content: json({ leadImage: { blurHash: '', source: [] }, summary: '' }),
      },
      completedTasks: [
        { id: 'second task', taskId: `${SLEEP}::sleep-patterns`, when: '2021-05-03T10:00Z' },
        { id: 'first task', taskId: `${SLEEP}::whats-in-the-programme`, when: '2021-05-02T10:00Z' },
      ],
    },
  ],
  RealmDiary: [diary('diary'), diary('second diary')],
  RealmMedicationAdministration: [dose('dose'), dose('second dose')],
  RealmMedicationSchedule: [
    {
      id: 'schedule',
      startDate: '2021-05-01T00:00Z',
      medicinalProduct: medicinalProduct('planned product'),
      scheduledAdministration: { kind: 'DAILY', times: ['08:00', '20:00'] },
    },
  ],
  RealmMessage: [
    {
      id: 'from clinic',
      type: 'FromClinic',
      sentBy: 'Dr Lee',
      whenSent: '2021-05-01T10:00Z',
      whenFirstOpened: '2021-05-02T10:00Z',
    },
    {
      id: 'to clinic',
      type: 'ToClinic',
      whenSent: '2021-05-03T10:00Z',
      subject: 'Thank you',
      body: 'It helps.',
    },
  ],
  RealmSynchronisation: [
    {
      id: 1,
      itemType: 'Programme_Started',
      localId: 'programme',
      synced: true,
      completed: '2021-05-01T10:01Z',
    },
    { id: 2, itemType: 'Programme_Task_Completed', localId: 'first task' },
    { id: 3, itemType: 'Message_WhenFirstOpened', localId: 'from clinic' },
    {
      id: 4,
      itemType: 'Programme_Task_Completed',
      localId: 'second task',
      abandoned: true,
      statusCodeErrorCounts: [{ statusCode: 404, count: 3 }],
    },
    { id: 5, itemType: 'MessageToClinic', localId: 'to clinic' },
    { id: 6, itemType: 'Administration', localId: 'dose' },
    { id: 7, itemType: 'Administration', localId: 'second dose' },
  ],
});
