import { boundClock } from '@ql/core/container';
import { LocalDate, type ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { convertToLocalDateTime } from '@ql/core/formatting';
import type { DailyExercisePlan, ExerciseSession } from '@ql/domain/exercises';

interface Achievement {
  readonly completedSets: number;
  /** From 0 to 1. */
  readonly adherence: number;
}

/** What was done of a plan on one day. */
export interface ExerciseSessionDailySummary {
  readonly when: LocalDate;
  readonly plannedSessions: number;
  /** As many as there are sets of the exercise that was done least. */
  readonly completedFullSessions: number;
  readonly adherence: number;
  /** By the exercise's key. */
  readonly summaryPerExerciseType: ReadonlyMap<string, Achievement>;
  /** The earliest first. */
  readonly notes: readonly { readonly note: string; readonly zonedDateTimeString: string }[];
  readonly isPlanChangeDay: boolean;
  readonly hasHitDailyTarget: boolean;
}

export const epochDayOf = (when: ZonedDateTime) =>
  convertToLocalDateTime(when, 'SameInstant').toLocalDate().toEpochDay();

/** Sessions and plans are of one type, the latest first. */
export function getSessionSummaryOnDate(
  epochDay: number,
  sessionsByDay: ReadonlyMap<number, readonly ExerciseSession[]>,
  plans: readonly DailyExercisePlan[],
): ExerciseSessionDailySummary {
  const first = plans.at(-1);
  if (!first) throw new IllegalStateError('dailyExercisePlanHistory must not be empty');
  if (epochDay > LocalDate.now(boundClock()).toEpochDay()) {
    throw new IllegalStateError('epochDay must not be in the future');
  }
  if (epochDay < epochDayOf(first.effectiveFrom)) {
    throw new IllegalStateError('epochDay must not be before the first plan started');
  }
  const plan = plans.find(({ effectiveFrom }) => epochDayOf(effectiveFrom) <= epochDay) ?? first;
  const sessions = sessionsByDay.get(epochDay) ?? [];
  const sets = sessions.flatMap(({ completedExerciseSets }) => completedExerciseSets);
  if (sets.some(({ numberOfReps }) => numberOfReps === 0)) {
    throw new IllegalStateError('Completed exercise set has numberOfReps set to zero');
  }

  const { numberOfSessions: plannedSessions } = plan;
  const adherenceTo = (completed: number) => Math.min(completed / Math.max(plannedSessions, 1), 1);
  const summaryPerExerciseType = new Map(
    plan.exerciseSetsToBePerformed.map(({ exercise: { key } }) => {
      const completedSets = sets.filter(({ exercise }) => exercise.key === key).length;
      return [key, { completedSets, adherence: adherenceTo(completedSets) }];
    }),
  );
  const completedFullSessions = Math.min(
    ...[...summaryPerExerciseType.values()].map(({ completedSets }) => completedSets),
  );
  return {
    when: LocalDate.ofEpochDay(epochDay),
    plannedSessions,
    completedFullSessions,
    adherence: adherenceTo(completedFullSessions),
    summaryPerExerciseType,
    notes: sessions
      .flatMap(({ note, whenCompleted }) =>
        note ? [{ note, zonedDateTimeString: whenCompleted.toString() }] : [],
      )
      .toReversed(),
    isPlanChangeDay: epochDayOf(plan.effectiveFrom) === epochDay,
    hasHitDailyTarget: completedFullSessions >= plannedSessions,
  };
}
