import { ifReadable } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import {
  isFollowBasicExercisePlanTask,
  placeOfExercise,
  type PatientTask,
} from '@ql/domain/patient-plan';
import type { Database } from '@ql/persistence/database';
import { StoredBEPDayRecord, StoredBEPDayRecordExercise } from '@ql/persistence/exercises';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { StoredPatientTask, StoredTask } from '@ql/persistence/patient-plan';
import { StoredKeyValueItem } from '@ql/persistence/products';

/** What the platform is told of a mark. */
export interface MarkedExercise {
  readonly basicExercisePlanId: string;
  readonly basicExerciseId: string;
}

const keyOf = (markId: string) => `BASIC_EXERCISE_DONE::${markId}`;

/** The exercise of a mark that was made before its plan changed. */
export function keptExercise(database: Database, markId: string): MarkedExercise | undefined {
  const kept = database.object(StoredKeyValueItem, keyOf(markId));
  return kept && JSON.parse(kept.value);
}

const keepExercise = (database: Database, markId: string, exercise: MarkedExercise) =>
  database.create(StoredKeyValueItem, { key: keyOf(markId), value: JSON.stringify(exercise) });

/** Takes part in a write of the caller's. */
export const forgetExercise = (database: Database, markId: string) =>
  database.delete(database.objects(StoredKeyValueItem, { where: { key: keyOf(markId) } }));

const waitingMarks = (database: Database) =>
  new Set(
    database
      .objects(StoredSynchronisation, {
        where: { synced: false, itemType: SyncItemType.BEPDayRecordExercise.propName },
      })
      .map(({ localId }) => localId),
  );

const idsOf = ({ task }: PatientTask) =>
  isFollowBasicExercisePlanTask(task) &&
  JSON.stringify([task.basicExercisePlan.id, task.basicExercisePlan.exercises.map(({ id }) => id)]);

/** Says whether the exercises of this task have changed. */
function moveMarks(database: Database, task: PatientTask): boolean {
  const stored = database.object(StoredPatientTask, task.id);
  // Whatever else of it is damaged: marks without their exercises would count for others.
  const known = ifReadable(stored?.task, (row) => StoredTask.restore(row, undefined));
  const before = { ...task, task: known ?? task.task };
  if (!isFollowBasicExercisePlanTask(before.task) || idsOf(before) === idsOf(task)) return false;
  const { id: planId, exercises } = before.task.basicExercisePlan;
  // A task that this version can't read any more may come back with the next one.
  const isExercisePlan = isFollowBasicExercisePlanTask(task.task);
  const waiting = waitingMarks(database);
  const days = database.objects(StoredBEPDayRecord, { where: { patientTask: stored } });
  for (const { id, exerciseIndex } of days.flatMap(({ exerciseRecords }) => exerciseRecords)) {
    const exercise = exercises[exerciseIndex];
    if (!exercise) continue;
    if (planId && exercise.id && waiting.has(id) && !keptExercise(database, id)) {
      keepExercise(database, id, { basicExercisePlanId: planId, basicExerciseId: exercise.id });
    }
    const place = placeOfExercise(exercise, before, task);
    if (!isExercisePlan || place === exerciseIndex) continue;
    database.set(StoredBEPDayRecordExercise, id, { exerciseIndex: place });
  }
  return true;
}

/**
 * A mark is stored as the place of its exercise. When the clinic changes the exercises, the mark follows its own, and
 * what waits to be sent is sent as it was marked. Takes part in the write that stores these tasks, before them, and
 * says whether any has changed.
 */
export const followExercises = (database: Database, tasks: readonly PatientTask[]): boolean =>
  tasks.filter((task) => moveMarks(database, task)).length > 0;
