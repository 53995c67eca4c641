import { expect } from 'vitest';

import { testSteps } from './testing';

const json = (value: unknown) => JSON.stringify(value);
const answer = (questionId: string, value: unknown = 1) => ({ questionId, value: { value } });
const named = (name: string, value: number) => ({ name, value });
const failed = (statusCode: number, count: number) => ({ statusCode, count });

const features = {
  assessment: ['RAPID3'],
  content: true,
  episode: true,
  medication: true,
  message: true,
  qlra: { gripStrengthMeasurement: true },
};

testSteps({
  2: {
    'packages are loaded anew': {
      before: { RealmPackage: [{ id: 'p' }] },
      after: { RealmPackage: [] },
    },
  },

  3: {
    'questionnaires get their new types, and what was sent its address': {
      before: {
        RealmAssessmentSchedule: [{ type: 'Rapid3', start: '2019' }],
        RealmCompletedAssessment: [{ id: 'a', type: 'HaqDi' }],
        RealmPatient: [{ id: 'p' }],
        RealmSynchronisation: [
          { id: 1, itemType: 'Flare', remoteId: 'f' },
          { id: 2, itemType: 'CompletedAssessment', remoteId: 'c' },
          { id: 3, itemType: 'Flare' },
        ],
        RealmClinic: [{ id: 'another' }],
      },
      after: {
        RealmAssessmentSchedule: [
          { type: 'RAPID3', start: '2019', id: expect.stringMatching(/^.{36}$/) },
        ],
        RealmCompletedAssessment: [{ type: 'HAQ-DI' }],
        RealmSynchronisation: [
          { location: 'patients/p/conditions/rheumatoid-arthritis/flares/f' },
          { location: 'patients/p/completed-assessments/c' },
          { location: null },
        ],
        RealmProductFeatures: [],
      },
    },
    'a known clinic has features; without a patient the address says so': {
      before: {
        RealmClinic: [{ id: 'BRAMLEIGHRHEUMATOLOGY' }],
        RealmSynchronisation: [{ id: 1, itemType: 'CompletedAssessment', remoteId: 'c' }],
      },
      after: {
        RealmProductFeatures: [
          {
            json: '{"assessment":["RHEUMATOID-ARTHRITIS-FLARE","RAPID3","HAQ-DI","JOINT-ASSESSMENT"],"content":true,"diary":false,"episode":true,"exercise":false,"medication":true,"message":true,"qlra":{"gripStrengthMeasurement":false}}',
          },
        ],
        RealmSynchronisation: [{ location: 'patients/[UNKNOWN]/completed-assessments/c' }],
      },
    },
    'an unknown questionnaire': {
      before: { RealmCompletedAssessment: [{ id: 'a', type: 'Zodiac' }] },
      error: 'Unhandled AssessmentType key Zodiac',
    },
    'an unknown kind in the outbox': {
      before: { RealmSynchronisation: [{ id: 1, itemType: 'Zodiac' }] },
      error: 'Unhandled SyncItemType: Zodiac',
    },
  },

  4: {
    'features become options, and numbers of questions their names': {
      before: {
        RealmProductFeatures: [
          { json: json(features) },
          { json: json({ ...features, content: false, episode: false, message: false }) },
        ],
        RealmCompletedAssessment: [
          {
            id: 'a',
            type: 'HAQ-DI',
            responses: json([answer('22', [0, 3, 99]), answer('24'), answer('0')]),
          },
          { id: 'b', type: 'JOINT-ASSESSMENT', responses: json([answer('3')]) },
        ],
      },
      after: {
        RealmProductOptions: [
          {
            json: '{"assessments":["RAPID3"],"content":[{"id":"QLRA","resourceLocation":"https://files.example.org/content/qlra.json"}],"diaries":[],"episodes":["FLARE"],"exercises":[],"goals":false,"medication":true,"messaging":"UnidirectionalClinicToPatientOnly","qlra":{"gripStrengthMeasurement":true}}',
          },
          {
            json: '{"assessments":["RAPID3"],"content":[],"diaries":[],"episodes":[],"exercises":[],"goals":false,"medication":true,"qlra":{"gripStrengthMeasurement":true}}',
          },
        ],
        RealmCompletedAssessment: [
          {
            responses: json([
              {
                questionId: 'AidsOrDevices1',
                value: { type: 'string[]', value: ['Cane', 'Wheelchair'] },
              },
              answer('HelpFromOthers1'),
              answer('DressLaceShoesButtons'),
            ]),
          },
          { responses: json([answer('CRP')]) },
        ],
      },
    },
    'an unknown question': {
      before: {
        RealmCompletedAssessment: [{ id: 'a', type: 'RAPID3', responses: json([answer('15')]) }],
      },
      error: 'Unhandled Question identifier key 15',
    },
  },

  5: {
    'messages get a subject, and old measurements a type of their own': {
      before: {
        RealmMessage: [
          { id: 'a', body: 'Good \n\n  morning' },
          { id: 'b', body: '💊'.repeat(101) },
          { id: 'c', body: 'x'.repeat(100) },
        ],
        RealmMeasurement: [{ id: 'm', type: 'GRIP', whenCompleted: '2019', values: '[]' }],
        RealmProductOptions: [{ json: '{"goals":true}' }],
      },
      after: {
        RealmMessage: [
          { subject: 'Good morning', body: 'Good \n\n  morning', attachments: [] },
          { subject: `${'💊'.repeat(97)}...` },
          { subject: 'x'.repeat(100) },
        ],
        RealmMeasurement: [],
        RealmGripStrengthMeasurement: [
          { id: 'm', type: 'GRIP', whenCompleted: '2019', values: '[]' },
        ],
        RealmProductOptions: [{ json: '{"goals":true,"measures":[]}' }],
      },
    },
  },

  7: {
    'tasks are as old as their goal': {
      before: { RealmGoal: [{ id: 'g', whenCreated: '2019', tasks: [{ id: 't' }] }] },
      after: { RealmGoalTask: [{ id: 't', whenCreated: '2019', whenCompleted: null }] },
    },
  },

  8: {
    'grip strengths, options and refused payloads': {
      before: {
        RealmGripStrengthMeasurement: [
          { id: 'one', values: json([named('leftHand', 12)]) },
          { id: 'two', values: json([named('rightHand', 8), named('leftHand', 9)]) },
        ],
        RealmClinic: [{ id: 'BRAMLEIGHRHEUMATOLOGY' }],
        RealmProductOptions: [
          { json: '{"qlra":{"gripStrengthMeasurement":true},"measures":[]}' },
          { json: '{}' },
        ],
        RealmSynchronisation: [
          { id: 1, statusCodeErrorCounts: [failed(500, 9), failed(413, 1), failed(413, 5)] },
          { id: 2, statusCodeErrorCounts: [failed(500, 9)] },
        ],
      },
      after: {
        RealmQLRAGripStrengthMeasurement: [
          { id: 'one', leftHandStrengthInGrams: 12, rightHandStrengthInGrams: null },
          { id: 'two', leftHandStrengthInGrams: 9, rightHandStrengthInGrams: 8 },
        ],
        RealmProductOptions: [
          {
            json: '{"qlra":{"gripStrengthMeasurement":true,"thermalImage":true},"measures":[],"relatedApps":[]}',
          },
          { json: '{"qlra":{"thermalImage":true},"relatedApps":[]}' },
        ],
        RealmSynchronisation: [{ payloadTooLargeErrorCount: 1 }, { payloadTooLargeErrorCount: 0 }],
      },
    },
    'without a clinic the options stay': {
      before: { RealmProductOptions: [{ json: '{}' }] },
      after: { RealmProductOptions: [{ json: '{}' }] },
    },
    'an unknown hand': {
      before: { RealmGripStrengthMeasurement: [{ id: 'm', values: json([named('foot', 1)]) }] },
      error: 'Unrecognised value name in old grip strength measure: foot',
    },
  },

  9: {
    'reminders, questions of the pelvic girdle, and texts without blanks': {
      before: {
        RealmAssessmentSchedule: [
          { id: 'a', notificationSchedule: { id: 'm', frequency: 'P1M' } },
          { id: 'b', notificationSchedule: { id: 'w', frequency: 'P1W' } },
          { id: 'c' },
        ],
        RealmProductOptions: [{ json: '{}' }],
        RealmCompletedAssessment: [
          { id: 'p', type: 'PELVIC-GIRDLE-QUESTIONNAIRE', responses: json([answer('7')]) },
          { id: 'r', type: 'RAPID3', responses: json([answer('Run')]) },
        ],
        RealmClinic: [{ id: 'c', emailAddress: '  ', telephoneNumber: ' 0113 ' }],
        RealmQLRAThermalImage: [{ id: 'i', comment: ' left\n' }],
      },
      after: {
        RealmNotificationSchedule: [{ frequency: 'P28D' }, { frequency: 'P1W' }],
        RealmProductOptions: [{ json: '{"involuntaryEvents":[]}' }],
        RealmCompletedAssessment: [
          { responses: json([answer('WalkForMoreThanSixtyMinutes')]) },
          { responses: json([answer('Run')]) },
        ],
        RealmClinic: [{ emailAddress: null, telephoneNumber: '0113' }],
        RealmQLRAThermalImage: [{ comment: 'left' }],
      },
    },
    'an unknown question of the pelvic girdle': {
      before: {
        RealmCompletedAssessment: [
          { id: 'p', type: 'PELVIC-GIRDLE-QUESTIONNAIRE', responses: json([answer('25')]) },
        ],
      },
      error: 'Encountered impossible value for PGQAssessmentQuestion',
    },
  },

  10: {
    'events tell when they occurred, grip strengths are sent as such, rows try again': {
      before: {
        RealmInvoluntaryEvent: [{ id: 'e', whenOccurred: '2019', responses: json([answer('A')]) }],
        RealmProduct: [{ id: 'p', name: 'P', logo: 'l' }],
        RealmQLRAGripStrengthMeasurement: [{ id: 'grip' }],
        RealmSynchronisation: [
          { id: 1, itemType: 'Measurement', localId: 'grip', synced: true, unknownErrorCount: 2 },
          {
            id: 2,
            itemType: 'Measurement',
            localId: 'weight',
            unknownErrorCount: 2,
            lastErrorMessage: 'oh',
          },
        ],
        RealmNotification: [{ id: 'n', actionURL: ' ' }],
      },
      after: {
        RealmInvoluntaryEvent: [
          {
            responses:
              '[{"questionId":"WhenOccurred","value":{"type":"datetime","value":"2019"}},{"questionId":"A","value":{"value":1}}]',
          },
        ],
        RealmAssignedProduct: [{ id: 'p', name: 'P', logo: 'l', newlyAssigned: false }],
        RealmSynchronisation: [
          { itemType: 'GripStrengthMeasurement', unknownErrorCount: 2 },
          { itemType: 'Measurement', unknownErrorCount: 0, lastErrorMessage: null },
        ],
        RealmNotification: [{ actionURL: null }],
      },
    },
  },

  11: {
    'new products stay new': {
      before: { RealmAssignedProduct: [{ id: 'old' }, { id: 'new', newlyAssigned: true }] },
      after: {
        RealmProduct: [{ id: 'old' }, { id: 'new' }],
        RealmNewProduct: [{ productId: 'new' }],
      },
    },
  },

  12: {
    'clinics and patients': {
      before: { RealmPatient: [{ id: 'p', clinic: { id: 'c' } }] },
      after: { RealmPatient: [{ status: 'ACTIVE', clinic: { domain: 'UNKNOWN' } }] },
    },
  },
});
