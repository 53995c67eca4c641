import { IllegalArgumentError } from '@ql/core/errors';
import { kebabCase } from '@ql/core/formatting';
import { reportThrown } from '@ql/core/reporting';
import type {
  DailyExercisePlan,
  DailyExercisePlanSessionSchedules,
  DailyExercisePlanType,
  Exercise,
  ExerciseSession,
  ExerciseSet,
} from '@ql/domain/exercises';
import type { PayloadAction } from '@ql/state/kit';
import { put } from 'typed-redux-saga';

import { eventActionsOf } from '../analytics';

/** What is stored stays stored, whatever becomes of its events. */
export function* tellAnalytics(eventsOf: () => readonly PayloadAction<unknown>[]) {
  try {
    for (const event of eventsOf()) yield* put(event);
  } catch (error) {
    reportThrown(error);
  }
}

type Parameters = Readonly<Record<string, string>>;

const inSnakeCase = (name: string) => kebabCase(name).replaceAll('-', '_');

/** SLOW_PELVIC_FLOOR_MUSCLE_EXERCISE becomes "spfme". */
const shortKeyOf = ({ exercise }: ExerciseSet) =>
  kebabCase(exercise.key)
    .split('-')
    .map((word) => word.charAt(0))
    .join('');

const shortKeysOf = (sets: readonly ExerciseSet[]) => sets.map(shortKeyOf).join();

const settingsOf = (exercise: Exercise, prefix: string): Parameters =>
  Object.fromEntries(
    Object.entries(exercise).map(([name, value]) => {
      if (value instanceof Object) {
        throw new IllegalArgumentError(`Exercise.${name} has unsupported type: ${typeof value}`);
      }
      return [`${prefix}_${inSnakeCase(name)}`, String(value)];
    }),
  );

const event = eventActionsOf('exercises');

export const exercisesAnalyticsEventActions = {
  toggledRepeatReminders: event(
    'ToggledRepeatReminders',
    ({ key }: DailyExercisePlanType, isEnabled: boolean) => ({
      exercise_type: key,
      is_enabled: String(isEnabled),
    }),
  ),
  exerciseSetSaved: event(
    'ExerciseSetSaved',
    (set: ExerciseSet, session: ExerciseSession, planned: number, completed: number) => ({
      exercise_plan_type: session.exercisePlan.type.key,
      exercise_plan_id: session.exercisePlan.id,
      exercise_session_id: session.id,
      exercise_set_id: set.id,
      exercise_set_number_of_reps: String(set.numberOfReps),
      exercise_set_sessions_planned: String(planned),
      exercise_set_sessions_completed: String(completed),
      exercise_set_sessions_daily_target_hit: String(completed >= planned),
      ...settingsOf(set.exercise, 'exercise'),
    }),
  ),
  exerciseSessionSaved: event(
    'ExerciseSessionSaved',
    (session: ExerciseSession, planned: number, completed: number) => ({
      exercise_session_id: session.id,
      exercise_plan_type: session.exercisePlan.type.key,
      exercise_plan_id: session.exercisePlan.id,
      exercise_sets_completed: shortKeysOf(session.completedExerciseSets),
      exercise_sets_to_be_performed: shortKeysOf(session.exercisePlan.exerciseSetsToBePerformed),
      sessions_planned: String(planned),
      sessions_completed: String(completed),
      sessions_daily_target_hit: String(completed >= planned),
      note_length: String(session.note?.length ?? null),
    }),
  ),
  exercisePlanUpdated: event('ExercisePlanUpdated', (plan: DailyExercisePlan) => {
    const { exerciseSetsToBePerformed, exerciseSetsNotToBePerformed } = plan;
    const sets = [...exerciseSetsToBePerformed, ...exerciseSetsNotToBePerformed];
    const settings = sets.map((set) => ({
      ...settingsOf(set.exercise, shortKeyOf(set)),
      [`${shortKeyOf(set)}_number_of_reps`]: String(set.numberOfReps),
    }));
    return {
      type: plan.type.key,
      id: plan.id,
      effective_from: plan.effectiveFrom.toString(),
      number_of_sessions: String(plan.numberOfSessions),
      exercise_sets_to_be_performed: shortKeysOf(exerciseSetsToBePerformed),
      exercise_sets_to_not_be_performed: shortKeysOf(exerciseSetsNotToBePerformed),
      ...Object.assign({}, ...settings),
    };
  }),
  exercisePlanSessionSchedulesUpdated: event(
    'ExerciseSchedulesUpdated',
    (schedules: DailyExercisePlanSessionSchedules) => ({
      exercise_plan_type: String(schedules.plan?.type.key),
      exercise_plan_id: String(schedules.plan?.id),
      id: schedules.id,
      user_wants_notifications: String(schedules.userWantsNotifications),
      user_wants_repeat_notifications: String(schedules.userWantsRepeatNotifications),
      ...Object.assign(
        {},
        ...schedules.sessionSchedules.map(({ id, when, userWantsNotification }, place) => ({
          [`schedule_${place + 1}_id`]: id,
          [`schedule_${place + 1}_when`]: when.toString(),
          [`schedule_${place + 1}_user_wants_notification`]: String(userWantsNotification),
        })),
      ),
    }),
  ),
};
