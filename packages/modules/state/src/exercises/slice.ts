import { IllegalStateError } from '@ql/core/errors';
import type {
  DailyExercisePlan,
  DailyExercisePlanType,
  ExercisePlayerSettings,
  ExerciseSession,
} from '@ql/domain/exercises';

import { latestFirst, reducer, withEntry } from '../kit';
import { exercisesActions, type ActivePlans, type SessionSchedules } from './actions';

/** What is absent has not been loaded yet. */
export interface ExercisesState {
  readonly active?: ActivePlans | undefined;
  readonly activeSessionSchedules?: SessionSchedules | undefined;
  readonly available: readonly DailyExercisePlanType[];
  /** The latest first. */
  readonly sessionHistory?: readonly ExerciseSession[] | undefined;
  /** Of every type; within one type the latest first. */
  readonly dailyExercisePlanHistory: readonly DailyExercisePlan[];
  readonly exercisePlayerSettings: ExercisePlayerSettings;
}

const initial: ExercisesState = {
  available: [],
  dailyExercisePlanHistory: [],
  exercisePlayerSettings: { audioEnabled: true, vibrationEnabled: true },
};

export const exercisesReducer = reducer<ExercisesState>(initial, (when) => {
  when(exercisesActions.loadDailyExercisePlans.success, (slice, { activePlans, planHistory }) => ({
    ...slice,
    active: activePlans,
    dailyExercisePlanHistory: planHistory,
  }));
  when(
    exercisesActions.loadActiveDailyExercisePlanSessionSchedules.success,
    (slice, activeSessionSchedules) => ({ ...slice, activeSessionSchedules }),
  );
  when(exercisesActions.loadExerciseSessions.success, (slice, sessionHistory) => ({
    ...slice,
    sessionHistory,
  }));
  when(
    exercisesActions.saveDailyActiveExercisePlanAndSessionSchedules.success,
    (slice, { dailyExercisePlan: plan, planSessionSchedules: schedules }) => {
      const { active = new Map(), activeSessionSchedules, dailyExercisePlanHistory } = slice;
      if (!activeSessionSchedules) {
        throw new IllegalStateError('Exercise session schedules were not loaded');
      }
      const { key } = plan.type;
      const ofType = activeSessionSchedules.get(key) ?? new Map();
      return {
        ...slice,
        active: withEntry(active, key, plan),
        activeSessionSchedules: withEntry(
          activeSessionSchedules,
          key,
          withEntry(ofType, schedules.sessionSchedules.length, schedules),
        ),
        dailyExercisePlanHistory: latestFirst(
          [plan, ...dailyExercisePlanHistory],
          ({ effectiveFrom }) => effectiveFrom,
        ),
      };
    },
  );
  when(exercisesActions.saveExerciseSession.success, (slice, session) => {
    if (!slice.sessionHistory) throw new IllegalStateError('Session history was not loaded');
    return { ...slice, sessionHistory: [session, ...slice.sessionHistory] };
  });
  when(
    [
      exercisesActions.loadExercisePlayerSettings.success,
      exercisesActions.saveExercisePlayerSettings.success,
    ],
    (slice, exercisePlayerSettings) => ({ ...slice, exercisePlayerSettings }),
  );
  when(exercisesActions.availabilityChanged, (slice, available) => ({ ...slice, available }));
  when(exercisesActions.reset, () => initial);
});
