import { reporting } from '@ql/platform/reporting/memory';
import { expect, test } from 'vitest';

import { moved, testSteps } from './testing';

const json = (value: unknown) => JSON.stringify(value);
const failed = (statusCode: number, count: number) => ({ statusCode, count });
const anId = expect.stringMatching(/^[\da-f-]{36}$/);
const now = '2021-06-01T09:30+01:00[Europe/London]';

const article = (packageId: string, id: string) => ({
  type: 'CONTENT:READ',
  article: { packageId, id },
});
const plan = (id: string, ...tasks: readonly object[]) => ({ id, parts: json([{ tasks }]) });
const bookmark = (locationUrl: string, packageVersionWhenBookmarked: number) => ({
  contentIdentity: { locationUrl, title: 'T' },
  packageVersionWhenBookmarked,
});
const readingList = (...packageIds: readonly string[]) => ({
  type: 'READING-LIST',
  json: json({
    content: packageIds.map((packageId, index) => ({
      location: { packageId, id: ['collection-bpd', 'article-a'][index] },
    })),
  }),
});
const options = (text: string) => ({ RealmProductOptions: [{ json: text }] });

const product = (id: string, form: string, ...routes: readonly string[]) => ({
  id,
  form: { id: form, name: form },
  routes: routes.map((route) => ({ id: route, name: route })),
  dosages: [{ drug: { name: id }, measure: { amount: 5, unit: 'mg' } }],
});

testSteps({
  35: {
    'content about breathing patterns moves to its own package': {
      before: {
        RealmProgrammePlan: [
          plan('CORONAVIRUS-BPD-INTRODUCTION', article('ql-cv-cr', 'article-a'), article('x', 'b')),
          plan('ANOTHER', article('ql-cv-cr', 'article-c')),
        ],
        RealmMessage: [
          { id: 'm', simpleAttachments: [readingList('ql-cv-cr', 'ql-cv-cr'), { json: 'text' }] },
        ],
        RealmBookmark: [
          bookmark('content://ql-cv-cr/collection-bpd', 7),
          bookmark('content://ql-cv-cr/article-a', 7),
          bookmark('content://ql-cv-cr/article-z#collection-bpd', 7),
          bookmark('content://ql-cv-cr/article-c', 7),
          bookmark('?', 7),
        ],
      },
      after: {
        RealmProgrammePlan: [
          plan(
            'CORONAVIRUS-BPD-INTRODUCTION',
            article('ql-bpd-programmes', 'article-a'),
            article('x', 'b'),
          ),
          plan('ANOTHER', article('ql-cv-cr', 'article-c')),
        ],
        RealmMessage: [
          { simpleAttachments: [readingList('ql-bpd-programmes', 'ql-cv-cr'), { json: 'text' }] },
        ],
        RealmBookmark: [
          bookmark('content://ql-bpd-programmes/collection-bpd', 1),
          bookmark('content://ql-bpd-programmes/article-a', 1),
          bookmark('content://ql-bpd-programmes/article-z#collection-bpd', 1),
          bookmark('content://ql-cv-cr/article-c', 7),
          bookmark('?', 7),
        ],
      },
    },
  },

  36: {
    'ids of content in small letters': {
      before: options('{"content":[{"id":"QlRa","a":1}],"goals":true}'),
      after: options('{"content":[{"id":"qlra","a":1}],"goals":true}'),
    },
  },

  38: {
    'tasks get their new form, and refused questionnaires try again': {
      before: {
        RealmProgrammePlan: [
          plan(
            'P',
            { id: 'a', name: 'A', ...article('p', 'a'), canBeSkipped: true, strapline: 's' },
            { id: 'b', type: 'OTHER', name: 'B', assessmentTypes: ['GAD-7'] },
          ),
        ],
        RealmSynchronisation: [
          {
            id: 1,
            itemType: 'CompletedAssessment',
            abandoned: true,
            statusCodeErrorCounts: [failed(400, 3)],
          },
          {
            id: 2,
            itemType: 'CompletedAssessment',
            abandoned: true,
            statusCodeErrorCounts: [failed(409, 1)],
          },
          { id: 3, itemType: 'Flare', abandoned: true, statusCodeErrorCounts: [failed(400, 3)] },
        ],
      },
      after: {
        RealmProgrammePlan: [
          {
            parts:
              '[{"tasks":[{"id":"a","name":"A","canBeSkipped":true,"strapline":"s","task":{"type":"read-content","contentLocation":{"packageId":"p","id":"a"}}},{"id":"b","name":"B","task":{"type":"take-assessment","assessmentTypes":["GAD-7"]}}]}]',
          },
        ],
        RealmSynchronisation: [
          { abandoned: false, statusCodeErrorCounts: [failed(400, 0)] },
          { abandoned: true },
          { abandoned: true },
        ],
      },
    },
  },

  39: {
    'ids of content in capitals, beside the package': {
      before: options('{"content":[{"id":"qlra","packageId":"old"},{"id":"b"}]}'),
      after: options('{"content":[{"id":"QLRA","packageId":"qlra"},{"id":"B","packageId":"b"}]}'),
    },
    'options without content': { before: options('{}'), after: options('{}') },
  },

  40: {
    'products share their forms and routes': {
      before: {
        RealmMedicinalProduct: [
          product('a', 'tablet', 'oral', 'nasal'),
          product('b', 'tablet', 'oral'),
          product('c', 'gel', 'nasal', 'oral'),
          { id: 'd' },
        ],
      },
      after: {
        RealmMedicinalProduct: [
          product('a', 'tablet', 'oral', 'nasal'),
          product('b', 'tablet', 'oral'),
          product('c', 'gel', 'nasal', 'oral'),
          { form: null, routes: [] },
        ],
        RealmMedicinalProductForm: [{ id: 'tablet' }, { id: 'gel' }],
        RealmMedicinalProductRoute: [{ id: 'oral' }, { id: 'nasal' }],
      },
    },
    'orphaned status counts alone are no report': {
      before: {
        RealmStatusCodeErrorCount: [failed(404, 1)],
        RealmSynchronisation: [{ id: 1, statusCodeErrorCounts: [failed(500, 1)] }],
        RealmMedicationAdministrationWithPotentiallyBadRecordedAt: [{ id: 'dose' }],
      },
      after: {
        Schema040OrphanedStatusCodeErrorCount: [failed(404, 1)],
        Schema014AdministrationWithPotentiallyBadRecordedAt: [{ id: 'dose' }],
        RealmSynchronisation: [{ statusCodeErrorCounts: [failed(500, 1)] }],
        RealmAppReport: [],
      },
    },
  },

  42: {
    'what was done of the plan is sent, and the plan loaded whole': {
      before: {
        RealmPatientPlan: [{ eTag: 'x', whenViewedViaTodayCard: '2021' }, { eTag: 'y' }],
        RealmSynchronisation: [{ id: 10, itemType: 'Flare', synced: true }],
        RealmBEPDayRecord: [
          { id: 'd', exerciseRecords: [{ exerciseIndex: 1 }, { exerciseIndex: 2 }] },
          { id: 'e', exerciseRecords: [{ exerciseIndex: 3 }] },
        ],
        RealmCompletedGeneralPatientTask: [{ patientTaskId: 'a' }, { patientTaskId: 'b' }],
        RealmCompletedReadContentPatientTask: [{ patientTaskId: 'c' }],
      },
      after: {
        RealmPatientPlan: [
          { eTag: '', whenAcknowledged: '2021' },
          { eTag: '', whenAcknowledged: null },
        ],
        RealmBEPDayRecord: [
          {
            exerciseRecords: [
              { id: anId, exerciseIndex: 1 },
              { id: anId, exerciseIndex: 2 },
            ],
          },
          { exerciseRecords: [{ id: anId, exerciseIndex: 3 }] },
        ],
        RealmSynchronisation: [
          { id: 10 },
          { id: 11, itemType: 'BEPDayRecordExercise', localId: anId, whenCreated: now },
          { id: 12, itemType: 'BEPDayRecordExercise' },
          { id: 13, itemType: 'BEPDayRecordExercise' },
          { id: 14, itemType: 'CompletedGeneralPatientTask', localId: 'a' },
          { id: 15, itemType: 'CompletedGeneralPatientTask', localId: 'b' },
          { id: 16, itemType: 'CompletedReadContentPatientTask', localId: 'c' },
        ],
      },
    },
  },
});

test('40: what nobody holds is set aside, and told to the clinic and to us', async () => {
  reporting.reports.length = 0;
  const database = await moved(40, {
    RealmUser: [
      { quarroUserAccountId: 'u', carers: [{ personId: 'a', personName: 'A', isPrimary: true }] },
    ],
    RealmCarer: [{ personId: 'a' }, { personId: 'b', personName: 'B' }],
    RealmFlare: [{ id: 'f', affectedJoints: [{ jointCategory: 'KNEE', swollen: true }] }],
    RealmFlareAffectedJoint: [{ jointCategory: 'HIP' }],
  });
  const [report] = database.objects<{ id: string; data: string }>('RealmAppReport');
  expect(database.objects('Schema040OrphanedCarers')).toMatchObject([{ personId: 'b' }]);
  expect(database.objects('RealmUser')).toMatchObject([{ carers: [{ personId: 'a' }] }]);
  expect(database.objects('RealmSynchronisation')).toMatchObject([
    { id: 1, itemType: 'Common_AppReport', localId: report?.id, whenCreated: now },
  ]);
  expect(report?.data).toMatch(
    /^{"allFlares":\[{"affectedJoints":\[{"jointCategory":"KNEE","swollen":true,"tender":false}],"id":"f",/,
  );
  expect(report?.data).toContain(
    '"orphanedCarers":[{"isPrimary":false,"personId":"b","personName":"B"}],"orphanedFlareAffectedJoints":[{"jointCategory":"HIP","swollen":false,"tender":false}],"orphanedMessageAttachments":[],"users":[{',
  );
  expect(reporting.reports).toMatchObject([
    {
      error: { message: 'Schema 040 orphaned objects AppReport created' },
      contexts: {
        'Orphaned objects info': {
          appReportId: report?.id,
          orphanedFlareAffectedJointsCount: 1,
          orphanedMessageAttachmentsCount: 0,
          orphanedCarersCount: 1,
        },
      },
    },
  ]);
});
