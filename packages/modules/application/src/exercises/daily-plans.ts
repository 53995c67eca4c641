import type { DailyExercisePlan, ExerciseSet } from '@ql/domain/exercises';
import { exercisesActions } from '@ql/state/exercises';
import { put } from 'typed-redux-saga';

const inOrderOfNames = (_: string, value: unknown) =>
  value instanceof Object && !Array.isArray(value)
    ? Object.fromEntries(Object.entries(value).toSorted(([a], [b]) => a.localeCompare(b)))
    : value;

const withoutIds = (sets: readonly ExerciseSet[]) => sets.map((set) => ({ ...set, id: undefined }));

const comparable = (plan: DailyExercisePlan) =>
  JSON.stringify(
    [
      plan.type.key,
      plan.effectiveFrom.toInstant().toEpochMilli(),
      plan.numberOfSessions,
      withoutIds(plan.exerciseSetsToBePerformed),
      withoutIds(plan.exerciseSetsNotToBePerformed),
    ],
    inOrderOfNames,
  );

/** Whether two plans ask for the same, whatever the ids of the plans and of their sets. */
export const dailyExercisePlansMatch = (a: DailyExercisePlan, b: DailyExercisePlan): boolean =>
  comparable(a) === comparable(b);

export function* putLoadExerciseDataActions() {
  yield* put(exercisesActions.loadDailyExercisePlans.request());
  yield* put(exercisesActions.loadActiveDailyExercisePlanSessionSchedules.request());
  yield* put(exercisesActions.loadExerciseSessions.request());
  yield* put(exercisesActions.loadExercisePlayerSettings.request());
}
