import { exerciseTaskSerialisationConfig } from '@ql/api/patient-plan';
import { LocalDate } from '@ql/core/dates';
import {
  isFollowBasicExercisePlanTask,
  registerTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import { StoredBEPDayRecord } from '@ql/persistence/exercises';
import { alert } from '@ql/platform/dialogs/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { basicExercisesActions, bepDayRecordSelector } from '@ql/state/exercises';
import { patientPlanTaskSelector } from '@ql/state/patient-plan';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

registerTaskSerialisationConfig(exerciseTaskSerialisationConfig);

const USERNAME = 'everything@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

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
  const received = clinic().journal.filter(({ path }) => path.endsWith('/bep-1/record'));
  expect(received.map(({ body }) => body)).toMatchObject([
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
