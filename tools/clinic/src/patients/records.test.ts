import { expect, test } from 'vitest';

import { knownMedicine } from '../samples/medicine';
import { clinicOfThisFile, upload } from '../testing';

const { clinic, signIn } = clinicOfThisFile();

const EVERYTHING = 'everything@example.org';
const INSTANT = '2024-03-05T08:00:00Z';
const SHORT = '2024-03-05T08:00Z';
const LOCAL = '2024-03-05T07:45';

const revision = {
  id: 'r-1',
  when: '2024-03-05T09:30:00',
  responses: {
    PALVERON_INJECTION_VIAL: 'ORANGE_5MG_IN_0_5ML',
    VOLUME: 0.5,
    INJECTION_SITE: 'LEFT_THIGH',
    ADMINISTERED_BY_NAME: 'Alex',
  },
};

const weeklyPlan = {
  id: 'p-1',
  type: 'WEEKLY',
  plannedDays: ['MONDAY'],
  plannedTime: '09:00',
  effectiveFrom: '2024-03-05',
  whenCreated: INSTANT,
};

type Row = [request: string, body: unknown];

const records: Row[] = [
  [
    'POST PATIENT/completed-assessments',
    { id: 'a/1', assessment: 'KBILD', date: SHORT, scores: {}, responses: { A: [1] } },
  ],
  [
    'POST PATIENT/messages',
    { id: 'm-1', externalId: 'm-1', subject: 'Hello', body: 'Thank you', whenSent: SHORT },
  ],
  ['POST PATIENT/messages/msg-1/read', { whenRead: SHORT }],
  ['POST PATIENT/files/shared-file', upload({ whenCreated: SHORT, id: 'f-1', details: {} })],
  [
    'POST PATIENT/diaries',
    { id: 'd-1', diaryType: 'BOWEL', whenCreated: SHORT, whenStarts: '2024-03-05' },
  ],
  ['POST PATIENT/diaries/d-1/abandon', SHORT],
  [
    'POST PATIENT/diaries/d-1/finish',
    upload({
      whenFinished: SHORT,
      entries: {
        version: 4,
        entries: [
          {
            id: 'e',
            type: 'NOTE',
            when: LOCAL,
            responses: [{ questionId: 'Q', response: 'Toast' }],
          },
        ],
      },
    }),
  ],
  [
    'POST PATIENT/tracking-diaries',
    {
      id: 't-1',
      type: 'VOR-PALVERON-INJECTION',
      whenCreated: INSTANT,
      whenStarted: '2024-03-05',
      plan: weeklyPlan,
    },
  ],
  ['POST PATIENT/tracking-diaries/td-1/plans', weeklyPlan],
  [
    'POST PATIENT/tracking-diaries/td-1/entries',
    { id: 'e-1', type: 'ADMINISTERED-PALVERON-INJECTION', whenCreated: INSTANT, revision },
  ],
  [
    'POST PATIENT/tracking-diaries/td-1/entries/entry-1/revisions',
    { ...revision, whenCreated: INSTANT },
  ],
  ['POST PATIENT/tracking-diaries/td-1/entries/entry-1/remove', { whenRemoved: INSTANT }],
  [
    'POST PATIENT/programmes',
    { id: 'p-1', planId: 'CORONAVIRUS-PAIN-MANAGEMENT', whenStarted: INSTANT },
  ],
  ['POST PATIENT/programmes/p-1/tasks', { taskId: 'PLAN::welcome', whenSkipped: INSTANT }],
  ['PATCH PATIENT/programmes/p-1', { whenAbandoned: INSTANT, abandonedReason: 'TOO_HARD' }],
  [
    'POST PATIENT/medication/administrations',
    { whenRecorded: INSTANT, whenAdministered: INSTANT, medicinalProductIdentity: knownMedicine },
  ],
  [
    'POST PATIENT/medication/missed-administrations',
    {
      whenRecorded: INSTANT,
      whenMissed: INSTANT,
      medicinalProductIdentity: knownMedicine,
      doseQuantity: 0.5,
      scheduleId: 's-1',
    },
  ],
  [
    'POST PATIENT/measures/measurements',
    { id: 'w-1', type: 'WEIGHT', whenMeasured: SHORT, whenRecorded: SHORT, value: 1, unit: 'GRAM' },
  ],
  ['POST PATIENT/episodes', { whenRecorded: INSTANT, whenStarted: INSTANT }],
  [
    'PATCH PATIENT/episodes/e-1',
    { links: [{ href: '/patients/p/completed-assessments/a', rel: 'initial-assessment' }] },
  ],
  [
    'POST PATIENT/conditions/mental-duradu/cbt-symptom-trackers',
    { name: 'Worry', situation: 'At night', whenStarted: SHORT },
  ],
  ['PATCH PATIENT/conditions/mental-duradu/cbt-symptom-trackers/c-1', { whenStopped: SHORT }],
  [
    'PATCH PATIENT/conditions/mental-duradu/cbt-symptom-trackers/c-1/observations',
    { whenObserved: SHORT, intensity: 0 },
  ],
  [
    'POST PATIENT/involuntary-events',
    {
      involuntaryEvent: 'OAB-SYMPTOMS',
      whenOccurred: LOCAL,
      whenRecorded: SHORT,
      responses: { LEAK: 'NO', URGE: 'URGE_INCONTINENCE', WOKE_DUE_TO_URGE: 'NO' },
    },
  ],
  [
    'POST PATIENT/conditions/bowel/transanal-irrigations',
    {
      whenRecorded: SHORT,
      whenIrrigated: LOCAL,
      device: 'OTHER',
      responses: {
        HOW_MUCH_WATER_IN_MILLILITRES: 500,
        EVACUATION_BRISTOL_STOOL_SCALE: 'SEPARATE_HARD_LUMPS_LIKE_NUTS',
        EVACUATION_COMPLETENESS: 7,
      },
    },
  ],
  ['POST /api/app/QUENLOW/report', { type: 'Consent given', report: { service: 'YouTube' } }],
  [
    'POST PATIENT/conditions/rheumatoid-arthritis/flares',
    {
      reportedAt: INSTANT,
      startedAt: INSTANT,
      affectedJoints: { HAND_LEFT: { swollen: true, tender: false } },
    },
  ],
  [
    'POST PATIENT/conditions/rheumatoid-arthritis/grip-strength-measurements',
    { whenRecorded: INSTANT, leftHand: 20_000 },
  ],
  ['POST PATIENT/files/thermal-images', upload({ whenTaken: LOCAL })],
  [
    'PUT PATIENT/conditions/pelvic-floor/daily-plan',
    {
      id: 'x-1',
      effectiveFrom: INSTANT,
      numberOfSessions: 3,
      exerciseSets: [{ id: 's', numberOfRepetitions: 10, exercise: { SQUEEZE: {} } }],
    },
  ],
  [
    'POST PATIENT/exercise-plans/x-1/exercise-session',
    { id: 'y-1', date: INSTANT, completedExerciseSets: ['s'] },
  ],
];

const recordsWithoutLocation: Row[] = [
  ['POST PATIENT/general-task/patient-tasks', { patientTaskId: 'task-3', whenRecorded: SHORT }],
  [
    'POST PATIENT/content/sample-library/article-welcome/patient-tasks',
    { patientTaskId: 'task-2', whenRecorded: SHORT, packageVersion: 1 },
  ],
  [
    'POST PATIENT/basic-exercise-plan/bep-1/record',
    { day: '2024-03-05', whenRecorded: SHORT, basicExerciseId: 'be-1' },
  ],
  [
    'POST PATIENT/synchronisation',
    {
      when: '2024-03-05T09:00:00.5+01:00[Europe/Paris]',
      app: { id: 'org.example', version: { value: '1' }, installationId: 'i' },
      device: { os: { name: 'iOS', version: '18' }, installationId: 'i', locales: [] },
    },
  ],
];

/** Sends it twice, then a wrong one; answers with what the first two got. */
async function sendTwice(request: string, body: unknown) {
  const [method, path = ''] = request.split(' ');
  const ask = await signIn(EVERYTHING);
  const answers = [await ask(path, { method, body }), await ask(path, { method, body })];
  const wrong = body instanceof FormData ? upload({}) : { unknown: 1 };
  const refusal = await ask(path, { method, body: wrong });
  expect([refusal.status, await refusal.json()]).toEqual([400, { reason: expect.any(String) }]);
  return answers.map(({ status, headers }) => `${status} ${headers.get('Location')}`);
}

const keptRecords = () => Object.keys(clinic().account(EVERYTHING).patient.records);

test.each(records)('%s', async (request, body) => {
  const answers = await sendTwice(request, body);
  const { personId } = clinic().account(EVERYTHING).patient;
  const [method, path = ''] = request.split(' ');
  const address = `/patients/${personId}${path.replace(/^PATIENT|^\/api/, '')}`;
  const expected = `${method === 'POST' ? 201 : 200} ${address}`;
  expect(answers).toEqual([expect.stringContaining(expected), expect.stringContaining(expected)]);
  expect(keptRecords()).toHaveLength(1);
});

test.each(recordsWithoutLocation)('%s', async (request, body) => {
  expect(await sendTwice(request, body)).toEqual(['201 null', '201 null']);
  expect(keptRecords()).toHaveLength(1);
});

test('a task of a programme that was skipped can be completed later', async () => {
  const ask = await signIn(EVERYTHING);
  for (const when of ['whenSkipped', 'whenCompleted']) {
    const body = { taskId: 'PLAN::welcome', [when]: INSTANT };
    await ask('PATIENT/programmes/p-1/tasks', { method: 'POST', body });
  }
  expect(keptRecords()).toHaveLength(2);
});
