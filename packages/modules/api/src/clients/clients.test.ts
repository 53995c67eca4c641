import { Flare } from '@ql/domain/episodes';
import type { User } from '@ql/domain/people';
import { ProgrammeAbandonmentReason } from '@ql/domain/programmes';
import type { QuarroJWT } from '@ql/domain/sign-in';
import { files } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { openClinic } from '../testing';
import type { ApiClients } from './clients';
import * as samples from './samples';

const { clinic, clients, signIn } = await openClinic();
const who = await signIn('everything@example.org');

type SendingOperation<Client> = Extract<keyof Client, `${'record' | 'send' | 'upload'}${string}`>;

type Sent<Operation> = Operation extends (...inputs: infer Inputs) => unknown
  ? Required<Inputs> extends [...infer Items, User, QuarroJWT, AbortSignal]
    ? Items
    : never
  : never;

/** What is given to each operation that sends something, and what the clinic then gets. */
type Rows = {
  readonly [Client in keyof ApiClients]: {
    readonly [Operation in SendingOperation<ApiClients[Client]>]: readonly [
      items: Sent<ApiClients[Client][Operation]>,
      request: string,
      body: unknown,
    ];
  };
};

const UTC = '2024-03-05T08:30:00Z';
const SHORT_UTC = '2024-03-05T08:30Z';
const LOCAL = '2024-03-05T09:30';
const DAY = '2024-03-05';

const { when, localWhen, day, file, programme, medicinalProduct, trackingEntry } = samples;
const patient = `/patients/${who[0].patient.identity.personId}`;
const home = `/api${patient}`;

const dose = {
  id: 'dose',
  recordedAt: when,
  scheduledAt: when,
  scheduleId: 'schedule',
  medicinalProduct,
};
const sentDose = {
  whenRecorded: UTC,
  medicinalProductIdentity: medicinalProduct.identity,
  scheduleId: 'schedule',
};
const trackers = `${patient}/conditions/mental-duradu/cbt-symptom-trackers`;
const tracker = { ...samples.symptomTracker, location: `${trackers}/1` };
const weeklyPlan = {
  id: 'plan-1',
  type: 'WEEKLY',
  plannedDays: ['MONDAY'],
  plannedTime: '09:30',
  effectiveFrom: DAY,
  whenCreated: UTC,
};
const revision = { id: 'revision-1', when: `${LOCAL}:00`, responses: { NOTES: 'Café' } };
const sentFile = { name: 'R_sum_ 2.pdf', type: 'application/pdf', size: 4 };
const message = {
  id: 'message',
  sender: { type: 'Patient', personIdentity: who[0].identity },
  whenSent: when,
  subject: 'Café',
  body: 'Hello',
  attachments: [{ type: 'FILES', files: [file] }],
} as const;
const device = { os: { name: 'Android', version: '16' }, installationId: 'phone', locales: ['en'] };

const rows: Rows = {
  assessments: {
    recordAssessment: [
      [samples.assessment],
      `POST ${home}/completed-assessments`,
      {
        id: 'assessment',
        assessment: 'LARS-SCORE',
        date: SHORT_UTC,
        scores: { 'LARS-SCORE': 0 },
        responses: {},
      },
    ],
  },
  content: {
    recordCompletedReadContentPatientTask: [
      [{ patientTask: samples.patientTask, whenRecorded: when, packageVersion: 3 }],
      `POST ${home}/content/package/article/patient-tasks`,
      { patientTaskId: 'patient-task', whenRecorded: SHORT_UTC, packageVersion: 3 },
    ],
  },
  diaries: {
    recordStartedDiary: [
      [samples.diary],
      `POST ${home}/diaries`,
      { id: 'diary', diaryType: 'BOWEL', whenCreated: SHORT_UTC, whenStarts: DAY },
    ],
    recordAbandonedDiary: [
      [{ id: 'other-diary', whenAbandoned: when }],
      `POST ${home}/diaries/other-diary/abandon`,
      SHORT_UTC,
    ],
    recordFinishedDiary: [
      [{ finishedDiary: samples.diary, file }],
      `POST ${home}/diaries/diary/finish`,
      {
        file: sentFile,
        data: {
          whenFinished: SHORT_UTC,
          entries: {
            version: 4,
            entries: [
              {
                id: 'entry',
                type: 'NOTES',
                when: LOCAL,
                responses: [{ questionId: 'NOTES', response: '' }],
              },
              { id: 'entry', type: 'NOTES', when: { day: DAY, slotId: 'MORNING' }, responses: [] },
            ],
          },
        },
      },
    ],
  },
  episodes: {
    recordFlare: [
      [new Flare(when, when, [{ jointCategory: 'LeftHand', swollen: true, tender: false }], '')],
      `POST ${home}/conditions/rheumatoid-arthritis/flares`,
      {
        reportedAt: UTC,
        startedAt: UTC,
        affectedJoints: { HAND_LEFT: { swollen: true, tender: false } },
      },
    ],
    recordEpisode: [
      [{ id: 'episode', startedAt: when, reportedAt: when, related: [] }],
      `POST ${home}/episodes`,
      { whenRecorded: UTC, whenStarted: UTC },
    ],
    recordEpisodeRelatedData: [
      [
        {
          episodeLocation: `${patient}/episodes/1`,
          relatedDataLocation: `${patient}/completed-assessments/1`,
          relatedDataType: 'assessment',
          linkType: 'required',
        },
      ],
      `PATCH ${home}/episodes/1`,
      { links: [{ href: `${patient}/completed-assessments/1`, rel: 'initial-assessment' }] },
    ],
  },
  exercises: {
    recordBEPDayRecordExercise: [
      [
        {
          basicExercisePlanId: 'plan',
          basicExerciseId: 'exercise',
          day,
          bepDayRecordExercise: { id: 'done', exerciseIndex: 0, whenRecorded: when },
        },
      ],
      `POST ${home}/basic-exercise-plan/plan/record`,
      { day: DAY, whenRecorded: SHORT_UTC, basicExerciseId: 'exercise' },
    ],
    recordDailyExercisePlan: [
      [samples.exercisePlan],
      `PUT ${home}/conditions/knee/daily-plan`,
      {
        id: 'exercise-plan',
        effectiveFrom: UTC,
        numberOfSessions: 2,
        exerciseSets: [
          { id: 'set-1', numberOfRepetitions: 10, exercise: { STRETCH: { DURATION: 30 } } },
        ],
      },
    ],
    recordExerciseSession: [
      [
        {
          id: 'session',
          whenCompleted: when,
          exercisePlan: samples.exercisePlan,
          completedExerciseSets: samples.exercisePlan.exerciseSetsToBePerformed,
        },
      ],
      `POST ${home}/exercise-plans/exercise-plan/exercise-session`,
      { id: 'session', date: UTC, completedExerciseSets: ['set-1'] },
    ],
  },
  files: {
    uploadSharedFile: [
      [file],
      `POST ${home}/files/shared-file`,
      { file: sentFile, data: { whenCreated: SHORT_UTC, id: 'file', details: {} } },
    ],
  },
  involuntaryEvents: {
    recordInvoluntaryEvent: [
      [samples.involuntaryEvent],
      `POST ${home}/involuntary-events`,
      {
        involuntaryEvent: 'BOWEL-LEAK',
        whenOccurred: LOCAL,
        whenRecorded: SHORT_UTC,
        responses: { VOLUME_OF_LEAK: 'MINOR', URGE: 'NONE', COMMENT: 'Café' },
      },
    ],
  },
  measurements: {
    recordMeasurement: [
      [samples.measurement],
      `POST ${home}/measures/measurements`,
      {
        id: 'weight',
        type: 'WEIGHT',
        whenMeasured: SHORT_UTC,
        whenRecorded: SHORT_UTC,
        value: 70_000,
        unit: 'GRAM',
      },
    ],
    recordGripStrengthMeasurement: [
      [{ id: 'grip', whenCompleted: when, leftHandStrengthInGrams: 900 }],
      `POST ${home}/conditions/rheumatoid-arthritis/grip-strength-measurements`,
      { whenRecorded: UTC, leftHand: 900 },
    ],
    recordThermalImage: [
      [{ id: 'image', whenTaken: localWhen, file }],
      `POST ${home}/files/thermal-images`,
      { file: sentFile, data: { whenTaken: LOCAL } },
    ],
  },
  medication: {
    recordAdministration: [
      [{ ...dose, type: 'administration' }],
      `POST ${home}/medication/administrations`,
      { ...sentDose, whenAdministered: UTC },
    ],
    recordMissedAdministration: [
      [{ ...dose, type: 'missedAdministration' }],
      `POST ${home}/medication/missed-administrations`,
      { ...sentDose, whenMissed: UTC },
    ],
  },
  messages: {
    sendMessage: [
      [message],
      `POST ${home}/messages`,
      {
        id: 'message',
        externalId: 'message',
        subject: 'Café',
        body: 'Hello',
        whenSent: SHORT_UTC,
        attachments: { type: 'FILES', files: [{ name: 'Résumé 2.pdf', sharedFileId: 'file' }] },
      },
    ],
    recordMessageOpened: [
      [{ message, whenOpened: when }],
      `POST ${home}/messages/message/read`,
      { whenRead: SHORT_UTC },
    ],
  },
  outbox: {
    uploadPinchlyDataMigrationBackupFile: [
      [file],
      `POST /api/pinchly/${who[0].patient.identity.personId}/backup`,
      { file: sentFile },
    ],
    recordSynchronisationQueueEmpty: [
      [{ bundleId: 'org.example', version: '1.0.0 (1)', device, when }],
      `POST ${home}/synchronisation`,
      {
        when: `${LOCAL}+01:00`,
        app: { id: 'org.example', version: { value: '1.0.0 (1)' }, installationId: 'phone' },
        device,
      },
    ],
  },
  patientPlan: {
    recordCompletedGeneralPatientTask: [
      [{ patientTask: samples.patientTask, whenRecorded: when }],
      `POST ${home}/general-task/patient-tasks`,
      { patientTaskId: 'patient-task', whenRecorded: SHORT_UTC },
    ],
  },
  people: {},
  programmes: {
    recordProgrammeStarted: [
      [programme],
      `POST ${home}/programmes`,
      { id: 'programme', planId: 'PLAN', whenStarted: UTC },
    ],
    recordProgrammeTaskCompleted: [
      [{ programme, task: samples.programmeTaskDone }],
      `POST ${home}/programmes/programme/tasks`,
      { taskId: 'PLAN::TASK', whenCompleted: UTC },
    ],
    recordProgrammeTaskSkipped: [
      [{ programme, task: samples.programmeTaskDone }],
      `POST ${home}/programmes/programme/tasks`,
      { taskId: 'PLAN::TASK', whenSkipped: UTC },
    ],
    recordProgrammeFinished: [
      [programme],
      `PATCH ${home}/programmes/programme`,
      { whenFinished: UTC },
    ],
    recordProgrammeAbandoned: [
      [
        {
          ...programme,
          completedTasks: [],
          abandonmentReason: ProgrammeAbandonmentReason.TOO_HARD,
        },
      ],
      `PATCH ${home}/programmes/programme`,
      { whenAbandoned: UTC, abandonedReason: 'TOO_HARD' },
    ],
  },
  signIn: {},
  support: {
    recordAppReport: [
      [{ type: 'Consent given', data: { sources: ['video'] } }],
      'POST /api/app/QUENLOW/report',
      { type: 'Consent given', report: { sources: ['video'] } },
    ],
  },
  symptomTrackers: {
    recordSymptomTrackerStarted: [
      [tracker],
      `POST /api${trackers}`,
      { name: 'Café', situation: 'Crowds', whenStarted: SHORT_UTC },
    ],
    recordSymptomTrackerStopped: [[tracker], `PATCH /api${trackers}/1`, { whenStopped: SHORT_UTC }],
    recordSymptomObservation: [
      [{ tracker, observationId: 'observation' }],
      `PATCH /api${trackers}/1/observations`,
      { whenObserved: SHORT_UTC, intensity: 3 },
    ],
  },
  trackingDiaries: {
    recordTrackingDiaryStarted: [
      [samples.trackingDiary],
      `POST ${home}/tracking-diaries`,
      {
        id: 'tracking-diary',
        type: 'VOR-PALVERON-INJECTION',
        whenCreated: UTC,
        whenStarted: DAY,
        plan: weeklyPlan,
      },
    ],
    recordUpdatedTrackingDiaryPlan: [
      [{ diary: samples.trackingDiary, weeklyPlan: samples.trackingPlan }],
      `POST ${home}/tracking-diaries/tracking-diary/plans`,
      weeklyPlan,
    ],
    recordNewTrackingDiaryEntry: [
      [trackingEntry],
      `POST ${home}/tracking-diaries/tracking-diary/entries`,
      { id: 'tracking-entry', type: 'NOTES', whenCreated: UTC, revision },
    ],
    recordTrackingDiaryEntryRevision: [
      [{ entry: trackingEntry, revision: trackingEntry.revisions[0] }],
      `POST ${home}/tracking-diaries/tracking-diary/entries/tracking-entry/revisions`,
      { ...revision, id: 'revision-2', whenCreated: UTC },
    ],
    recordTrackingDiaryEntryRemoved: [
      [trackingEntry],
      `POST ${home}/tracking-diaries/tracking-diary/entries/tracking-entry/remove`,
      { whenRemoved: UTC },
    ],
  },
  transanalIrrigations: {
    recordTransanalIrrigation: [
      [samples.transanalIrrigation],
      `POST ${home}/conditions/bowel/transanal-irrigations`,
      {
        whenRecorded: SHORT_UTC,
        whenIrrigated: LOCAL,
        device: 'AQUAFLUSH_LITE',
        responses: {
          HOW_MUCH_WATER_IN_MILLILITRES: 500,
          EVACUATION_BRISTOL_STOOL_SCALE: 'SEPARATE_HARD_LUMPS_LIKE_NUTS',
          EVACUATION_COMPLETENESS: 10,
        },
      },
    ],
  },
};

const table = Object.entries(rows).flatMap(([client, operations]) =>
  Object.entries(operations).map(([operation, row]) => ({ client, operation, row })),
);

const call = (client: string, operation: string, items: readonly unknown[]): Promise<unknown> =>
  Reflect.apply(Reflect.get(Reflect.get(clients, client), operation), undefined, [
    ...items,
    ...who,
  ]);

test.each(table)(
  'the clinic accepts what $operation of $client sends',
  async ({ client, operation, row }) => {
    const [items, request, body] = row;
    await files.writeText(file.pathToFile, 'text');
    await call(client, operation, items);
    const entry = clinic.journal.at(-1);
    expect(`${entry?.method} ${entry?.path}`).toBe(request);
    expect(JSON.parse(JSON.stringify(entry?.body))).toEqual(body);
  },
);

test('the clinic refuses a record without what it must have', async () => {
  const type = { ...samples.measurement.type, key: '' };
  const sending = clients.measurements.recordMeasurement({ ...samples.measurement, type }, ...who);
  await expect(sending).rejects.toMatchObject({ name: 'HttpCommunicationError', statusCode: 400 });
});
