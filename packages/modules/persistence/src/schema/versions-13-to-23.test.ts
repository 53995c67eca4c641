import { expect } from 'vitest';

import { testSteps } from './testing';

const json = (value: unknown) => JSON.stringify(value);
const failed = (statusCode: number, count: number) => ({ statusCode, count });
const anId = expect.stringMatching(/^[\da-f-]{36}$/);
const options = (...texts: readonly string[]) => ({
  RealmProductOptions: texts.map((text) => ({ json: text })),
});

const plan = (id: string, ...tasks: readonly object[]) => ({ id, parts: json([{ tasks }]) });
const done = (taskId: string) => ({ taskId, when: '2021-01-01T10:00Z' });
const slow = { key: 'SLOW_PELVIC_FLOOR_MUSCLE_EXERCISE', squeezeSeconds: 10, relaxSeconds: 4 };
const quick = { key: 'QUICK', squeezeSeconds: 0 };

testSteps({
  13: {
    'patients, notifications, messages and failed rows': {
      before: {
        RealmPatient: [
          { id: 'a', status: 'ACTIVE' },
          { id: 'd', status: 'DISCHARGED' },
        ],
        RealmNotification: [
          { id: 'sync-failed-notification', route: 'Internal' },
          { id: 'another' },
        ],
        RealmMessage: [{ id: 'm', sentBy: 'Dr Who' }],
        ...options(
          '{"messaging":"Bidirectional","goals":true}',
          '{}',
          '{"messaging":"UnidirectionalClinicToPatientOnly"}',
        ),
        RealmSynchronisation: [
          { id: 1, statusCodeErrorCounts: [failed(404, 1), failed(404, 2)] },
          {
            id: 2,
            badRequestErrorCount: 3,
            lastErrorMessage: 'bad',
            statusCodeErrorCounts: [failed(400, 3), failed(500, 1)],
          },
          {
            id: 3,
            badRequestErrorCount: 2,
            lastErrorMessage: 'bad',
            statusCodeErrorCounts: [failed(400, 2)],
          },
        ],
      },
      after: {
        RealmPatient: [
          { whenDischarged: null },
          { whenDischarged: '2021-06-01T09:30+01:00[Europe/London]' },
        ],
        RealmNotification: [
          { id: 'sync-pending-notification', route: 'Internal' },
          { id: 'another' },
        ],
        RealmMessage: [{ sentBy: 'Dr Who', type: 'FromClinic' }],
        ...options(
          '{"messaging":"Disabled","goals":true}',
          '{"messaging":"Disabled"}',
          '{"messaging":"UnidirectionalClinicToPatientOnly"}',
        ),
        RealmSynchronisation: [
          { notFoundErrorCount: 2 },
          {
            notFoundErrorCount: 0,
            badRequestErrorCount: 0,
            lastErrorMessage: null,
            statusCodeErrorCounts: [failed(400, 0), failed(500, 1)],
          },
          {
            badRequestErrorCount: 2,
            lastErrorMessage: 'bad',
            statusCodeErrorCounts: [failed(400, 2)],
          },
        ],
      },
    },
  },

  14: {
    'notifications get their types': {
      before: {
        RealmAssessmentSchedule: [
          { id: 'a', notificationSchedule: { id: 'assessment' } },
          { id: 'b' },
        ],
        RealmMedicationSchedule: [
          { id: 'm', scheduledAdministration: { notificationSchedules: [{ id: 'dose' }] } },
        ],
        RealmNotificationSchedule: [{ id: 'GOALS' }, { id: 'QLRA-GRIP-STRENGTH' }, { id: 'other' }],
        RealmMessage: [{ id: 'm', notification: { id: 'message' } }],
        RealmNotification: [
          { id: 'MEASUREMENT-TYPE::WEIGHT' },
          { id: 'NTDT_ID-1' },
          { id: 'NEW_PRODUCTS' },
        ],
        RealmMedicationAdministration: [{ id: 'free' }, { id: 'planned', scheduleId: 's' }],
      },
      after: {
        RealmNotificationSchedule: [
          { id: 'assessment', type: 'Assessment' },
          { id: 'dose', type: 'Medication' },
          { id: 'GOALS', type: 'Goal' },
          { id: 'QLRA-GRIP-STRENGTH', type: 'Measure' },
          { id: 'other', type: '' },
        ],
        RealmNotification: [
          { id: 'message', type: 'Message' },
          { type: 'Measure' },
          { type: 'Troubleshooting' },
          { type: 'User' },
        ],
        RealmMedicationAdministrationWithPotentiallyBadRecordedAt: [{ id: 'free' }],
      },
    },
  },

  15: {
    'entries, rows, measurements, images and attachments': {
      before: {
        RealmDiaryEntry: [{ id: 'e', when: '2021-03-04T10:30' }],
        RealmSynchronisation: [
          { id: 1, completed: '2021', unknownErrorCount: 3 },
          { id: 2, payloadTooLargeErrorCount: 1 },
          { id: 3, unknownErrorCount: 2, badRequestErrorCount: 2, notFoundErrorCount: 2 },
          { id: 4, notFoundErrorCount: 3 },
        ],
        RealmMeasurement: [{ id: 'm', value: 72.5 }],
        RealmQLRAThermalImage: [{ id: 'i', whenTaken: '2021-03-04' }],
        RealmMessage: [{ id: 'm', attachments: [{ type: 'B' }, { type: 'A' }] }],
      },
      after: {
        RealmDiaryEntry: [{ when: 'DATE::2021-03-04T10:30', whenRecorded: '2021-03-04T10:30' }],
        RealmSynchronisation: [
          { abandoned: false },
          { abandoned: true },
          { abandoned: false },
          { abandoned: true },
        ],
        RealmMeasurement: [{ quantity: '{"value":72500,"unit":"GRAM"}' }],
        RealmQLRAThermalImage: [{ fileName: 'thermalImage-2021-03-04-i.jpg', fileSize: '1' }],
        RealmMessage: [
          { simpleAttachments: [{ type: 'B' }, { type: 'A' }], attachedSharedFiles: [] },
        ],
      },
    },
  },

  16: {
    'rows try again, but stay abandoned': {
      before: {
        RealmSynchronisation: [
          { id: 1, abandoned: true, unknownErrorCount: 3 },
          { id: 2, unknownErrorCount: 2 },
        ],
        ...options('{"mentalDuradu":1,"goals":true}'),
      },
      after: {
        RealmSynchronisation: [
          { abandoned: true, unknownErrorCount: 0 },
          { abandoned: false, unknownErrorCount: 2 },
        ],
        ...options('{"mentalDuradu":{"cbtSymptomTrackers":false},"goals":true}'),
      },
    },
  },

  17: {
    'doses can be found by time': {
      before: {
        RealmMedicationAdministration: [
          { id: 'a', recordedAt: '2021-06-01T09:30:00.250+01:00[Europe/London]' },
        ],
        RealmMedicationMissedAdministration: [{ id: 'm', recordedAt: '2021-06-01T08:30Z' }],
      },
      after: {
        RealmMedicationAdministration: [{ recordedAt_asEpochMillisForQueries: 1_622_536_200_250 }],
        RealmMedicationMissedAdministration: [
          { recordedAt_asEpochMillisForQueries: 1_622_536_200_000 },
        ],
      },
    },
  },

  19: {
    'patients and users become persons': {
      before: {
        RealmUser: [
          {
            id: 'u',
            preferredName: 'Zoë',
            patient: { id: 'p', clinic: { id: 'c' }, acknowledgedSafetyNotice: '2020' },
          },
          { id: 'without a patient' },
        ],
        ...options('{"programmes":null}', '{"programmes":["A"]}', '{}'),
        RealmProgrammePlan: [{ id: 'MORVA-WXL-CORONAVIRUS-ANXIETY', name: 'Anxiety' }],
        RealmMedicationSchedule: [
          { id: 'm', scheduledAdministration: { kind: 'DAILY', times: ['08:00', null, '20:00'] } },
        ],
      },
      after: {
        RealmUser: [
          {
            quarroUserAccountId: 'u',
            preferredName: 'Zoë',
            personId: 'p',
            personName: 'Unknown',
            acknowledgedSafetyNotice: '2020',
            registrationDate: '1900-01-01T00:00Z',
            patient: { personId: 'p', personName: 'Unknown', clinic: { id: 'c' } },
          },
        ],
        ...options('{"programmes":[]}', '{"programmes":["A"]}', '{"programmes":[]}'),
        RealmProgrammePlan: [
          { name: 'Stress and Anxiety treatment', shouldBeCompletedAtLeastOnce: false },
        ],
        RealmMedicationSchedule: [{ scheduledAdministration: { times: ['08:00', '20:00'] } }],
      },
    },
  },

  20: {
    'rows that were refused as known, and times without a tag': {
      before: {
        RealmSynchronisation: [
          {
            id: 1,
            abandoned: true,
            lastErrorMessage: 'known',
            statusCodeErrorCounts: [failed(500, 1), failed(409, 2)],
          },
          { id: 2, abandoned: true, statusCodeErrorCounts: [failed(500, 1)] },
        ],
        RealmNotificationSchedule: [
          { id: 'a', start: 'LOCAL::2021-03-04T09:00' },
          { id: 'b', start: '2021-03-04T09:00' },
        ],
        RealmNotification: [{ id: 'n', when: 'LOCAL::2021-03-04T09:00' }],
      },
      after: {
        RealmSynchronisation: [
          {
            abandoned: false,
            lastErrorMessage: null,
            statusCodeErrorCounts: [failed(500, 1), failed(409, 0)],
          },
          { abandoned: true },
        ],
        RealmNotificationSchedule: [{ start: '2021-03-04T09:00' }, { start: '2021-03-04T09:00' }],
        RealmNotification: [{ when: '2021-03-04T09:00' }],
      },
    },
  },

  21: {
    'programmes are sent, as finished only when all is done': {
      before: {
        RealmSynchronisation: [{ id: 7, itemType: 'Flare', synced: true }],
        RealmProgramme: [
          {
            id: 'finished',
            whenFinishedOrAbandoned: '2021',
            plan: plan('short', { id: 'a' }, { id: 'b' }),
            completedTasks: [done('a'), done('b')],
          },
          { id: 'running', plan: plan('empty'), completedTasks: [done('c')] },
          { id: 'abandoned', whenFinishedOrAbandoned: '2021', plan: plan('long', { id: 'd' }) },
        ],
      },
      after: {
        RealmProgrammeCompletedTask: [{ id: anId }, { id: anId }, { id: anId }],
        RealmSynchronisation: [
          { id: 7 },
          { id: 8, itemType: 'Programme_Started', localId: 'finished' },
          { id: 9, itemType: 'Programme_Started', localId: 'running' },
          { id: 10, itemType: 'Programme_Started', localId: 'abandoned' },
          { id: 11, itemType: 'Programme_Task_Completed', localId: anId },
          { id: 12, itemType: 'Programme_Task_Completed' },
          { id: 13, itemType: 'Programme_Task_Completed' },
          { id: 14, itemType: 'Programme_Finished', localId: 'finished', synced: false },
        ],
      },
    },
  },

  22: {
    'questionnaires with alternatives, one set of reminders for a type, a retired plan in use': {
      before: {
        RealmProgrammePlan: [
          plan(
            'MORVA-WXL-CORONAVIRUS-ASSESSMENT',
            { type: 'ASSESSMENT:TAKE', assessmentType: 'PHQ-8', name: 'Mood' },
            { type: 'ASSESSMENT:TAKE', assessmentType: 'GAD-7' },
            { type: 'CONTENT:READ', article: {} },
          ),
        ],
        RealmProgramme: [
          { id: 'p', plan: { id: 'WXL-PELVIC-DURADU-PROSTATE-CANCER-INTRODUCTION' } },
        ],
        RealmDiary: [
          { id: 'a', type: 'BLADDER', startDate: '2021-06-01' },
          { id: 'b', type: 'BLADDER', startDate: '2021-06-02' },
        ],
        RealmSynchronisation: [
          {
            id: 1,
            abandoned: true,
            unknownErrorCount: 3,
            connectionErrorCount: 4,
            statusCodeErrorCounts: [failed(400, 3)],
          },
          { id: 2, unknownErrorCount: 1, statusCodeErrorCounts: [failed(500, 1)] },
        ],
        RealmStatusCodeErrorCount: [failed(409, 9)],
      },
      after: {
        RealmProgrammePlan: [
          plan(
            'MORVA-WXL-CORONAVIRUS-ASSESSMENT',
            { type: 'ASSESSMENT:TAKE', name: 'Mood', assessmentTypes: ['PHQ-9', 'PHQ-8'] },
            { type: 'ASSESSMENT:TAKE', assessmentTypes: ['GAD-7'] },
            { type: 'CONTENT:READ', article: {} },
          ),
          { id: 'WXL-PELVIC-DURADU-PROSTATE-CANCER-INTRODUCTION' },
        ],
        RealmDiaryNotificationSchedules: [
          {
            type: 'BLADDER',
            schedules: [
              {
                when: '09:15',
                notificationSchedule: {
                  type: 'Diary',
                  start: '2021-06-01T09:15',
                  frequency: 'P1D',
                  actionURL: 'diaries/BLADDER/open',
                },
              },
            ],
          },
        ],
        RealmSynchronisation: [
          {
            abandoned: false,
            unknownErrorCount: 0,
            connectionErrorCount: 4,
            statusCodeErrorCounts: [],
          },
          { unknownErrorCount: 1, statusCodeErrorCounts: [failed(500, 1)] },
        ],
        RealmStatusCodeErrorCount: [failed(500, 1)],
      },
    },
    'a retired plan that nobody started goes': {
      before: {
        RealmProgrammePlan: [{ id: 'WXL-PELVIC-DURADU-PROSTATE-CANCER-INTRODUCTION' }],
      },
      after: { RealmProgrammePlan: [] },
    },
  },

  23: {
    'exercises without time are repaired in a new plan': {
      before: {
        RealmDailyExercisePlan: [
          {
            id: 'new',
            type: 'PINCHLY-PELVIC-FLOOR',
            effectiveFrom_asEpochMillisForQueries: 2,
            numberOfSessions: 3,
            exerciseSets: [
              { id: 'a', numberOfReps: 8, exercise: json({ ...slow, relaxSeconds: 0 }) },
              { id: 'b', exercise: json(quick) },
            ],
          },
          { id: 'old', type: 'PINCHLY-PELVIC-FLOOR', effectiveFrom_asEpochMillisForQueries: 1 },
        ],
      },
      after: {
        RealmDailyExercisePlan: [
          { id: 'new' },
          { id: 'old' },
          {
            id: anId,
            effectiveFrom: '2021-06-01T09:30+01:00[Europe/London]',
            effectiveFrom_asEpochMillisForQueries: 1_622_536_200_000,
            numberOfSessions: 3,
            exerciseSets: [
              {
                id: anId,
                numberOfReps: 8,
                exercise:
                  '{"key":"SLOW_PELVIC_FLOOR_MUSCLE_EXERCISE","squeezeSeconds":10,"holdSeconds":0,"relaxSeconds":4,"restSeconds":0}',
              },
              { id: anId, exercise: json(quick) },
            ],
          },
        ],
        RealmSynchronisation: [
          { id: 1, itemType: 'SyncVerification', localId: '' },
          { id: 2, itemType: 'DailyExercisePlan', localId: anId },
        ],
      },
    },
    'sound plans stay as they are': {
      before: {
        RealmDailyExercisePlan: [
          {
            id: 'p',
            type: 'PINCHLY-PELVIC-FLOOR',
            exerciseSets: [{ id: 'a', exercise: json(slow) }],
          },
        ],
      },
      after: {
        RealmDailyExercisePlan: [{ id: 'p' }],
        RealmSynchronisation: [{ itemType: 'SyncVerification' }],
      },
    },
  },
});
