import { exercisesActions, exercisesSelector } from '@ql/state/exercises';
import { put, select } from 'typed-redux-saga';

import { ask } from '../workflows';

export function* putLoadExerciseDataActions() {
  yield* put(exercisesActions.loadDailyExercisePlans.request());
  yield* put(exercisesActions.loadActiveDailyExercisePlanSessionSchedules.request());
  yield* put(exercisesActions.loadExerciseSessions.request());
  yield* put(exercisesActions.loadExercisePlayerSettings.request());
}

/** The state takes in nothing new before it has what was stored. Fails with a load that fails. */
export function* loadWhatIsMissing() {
  const { active, activeSessionSchedules, sessionHistory } = yield* select(exercisesSelector);
  if (!active) yield* ask(exercisesActions.loadDailyExercisePlans, undefined);
  if (!sessionHistory) yield* ask(exercisesActions.loadExerciseSessions, undefined);
  if (!activeSessionSchedules) {
    yield* ask(exercisesActions.loadActiveDailyExercisePlanSessionSchedules, undefined);
  }
}
