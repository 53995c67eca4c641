import { exerciseTaskSerialisationConfig } from '@ql/api/patient-plan';
import { LocalDate } from '@ql/core/dates';
import {
  isFollowBasicExercisePlanTask,
  registerTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import { StoredBEPDayRecord } from '@ql/persistence/exercises';
import { StoredPatientTask } from '@ql/persistence/patient-plan';
import { alert } from '@ql/platform/dialogs/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { basicExercisesActions, bepDayRecordSelector } from '@ql/state/exercises';
import { patientPlanActions, patientPlanTaskSelector } from '@ql/state/patient-plan';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

registerTaskSerialisationConfig(exerciseTaskSerialisationConfig);

const USERNAME = 'everything@example.org';
const { clinic, phone, restart } = phoneOfEachTest(USERNAME);

const today = LocalDate.parse('2025-03-05');
const yesterday = today.minusDays(1);

function mark(exerciseIndex: number, day = today) {
  const patientTask = patientPlanTaskSelector(phone().state(), 'task-1');
  if (!patientTask || !isFollowBasicExercisePlanTask(patientTask.task)) throw new Error('No plan');
  const exercise = patientTask.task.basicExercisePlan.exercises[exerciseIndex];
  if (!exercise) throw new Error('No such exercise');
  const { request } = basicExercisesActions.recordBasicExerciseCompleted;
  phone().dispatch(request({ exercise, patientTask, day }));
}

const markedOn = (day: LocalDate) =>
  bepDayRecordSelector(phone().state(), 'task-1', day.toEpochDay())?.exerciseRecords.map(
    ({ exerciseIndex }) => exerciseIndex,
  );

async function signInAgain() {
  phone().dispatch(authenticationActions.logout.request());
  await phone().settle();
  expect(markedOn(today)).toBeUndefined();
  await phone().signIn(USERNAME);
}

const received = () =>
  clinic()
    .journal.filter(({ path, status }) => path.endsWith('/bep-1/record') && status === 201)
    .map(({ body }) => body);

test('each mark reaches the clinic once, in order, and is there after the next login', async () => {
  mark(1);
  mark(0);
  mark(1, yesterday);
  mark(1);
  expect(reporting.reports.map(({ error }) => error.message)).toEqual([
    'Exercise already present in BEPDayRecord',
  ]);
  expect(alert.shown).toEqual([]);
  await phone().pass(5);
  expect(received()).toMatchObject([
    { day: '2025-03-05', basicExerciseId: 'be-2' },
    { day: '2025-03-05', basicExerciseId: 'be-1' },
    { day: '2025-03-04', basicExerciseId: 'be-2' },
  ]);

  await signInAgain();
  expect([markedOn(today), markedOn(yesterday)]).toEqual([[1, 0], [1]]);
});

test('a day that can no longer be read hides no other', async () => {
  mark(0);
  mark(0, yesterday);
  const { database } = phone();
  const id = `task-1::${yesterday.toEpochDay()}`;
  database.write(() => database.set(StoredBEPDayRecord, id, { day: 'soon' }));
  await signInAgain();
  expect([markedOn(today), markedOn(yesterday)]).toEqual([[0], undefined]);
});

async function changePlan(...exerciseIds: readonly string[]) {
  const exercises = exerciseIds.map((basicExerciseId) => ({
    basicExerciseId,
    id: 'article',
    packageId: 'package',
    title: basicExerciseId,
  }));
  const current = {
    id: 'task-1',
    displayName: 'Your exercises',
    whenCreated: '2025-03-01T09:00:00Z',
    task: { type: 'follow-basic-exercise-plan', basicExercisePlan: { id: 'bep-1', exercises } },
  };
  Object.assign(clinic().account(USERNAME).patient.plan, { patientTasks: { current: [current] } });
  phone().dispatch(patientPlanActions.getFromPlatform.request());
  await phone().settle();
}

test('marks stay with their exercises when the clinic changes the plan', async () => {
  clinic().faults.push({ path: '*/record', status: 503 });
  mark(1);
  mark(0);
  await changePlan('be-2', 'be-1');
  expect(markedOn(today)).toEqual([0, 1]);
  const { database } = phone();
  database.write(() => database.set(StoredPatientTask, 'task-1', { whenCreated: '' }));
  await changePlan('be-3', 'be-2');
  expect(markedOn(today)).toEqual([1]);

  await restart();
  clinic().faults.length = 0;
  await phone().pass(5);
  expect(received()).toMatchObject([{ basicExerciseId: 'be-2' }, { basicExerciseId: 'be-1' }]);
  expect(markedOn(today)).toEqual([1]);
});
