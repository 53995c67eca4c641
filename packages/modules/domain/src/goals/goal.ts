import type { LocalDate, ZonedDateTime } from '@ql/core/dates';

export interface GoalTask {
  readonly id: string;
  readonly title: string;
  readonly whenCreated: ZonedDateTime;
  readonly whenCompleted?: ZonedDateTime;
}

export interface Goal {
  readonly id: string;
  readonly title: string;
  readonly tasks: readonly GoalTask[];
  readonly whenCreated: ZonedDateTime;
  readonly whenCompleted?: ZonedDateTime;
  readonly whenDeleted?: ZonedDateTime;
}

/** The task was done on that day. */
export interface GoalCompletedTask {
  readonly id: string;
  readonly goal: Goal;
  readonly task: GoalTask;
  readonly taskDate: LocalDate;
}

/** The task was not done on that day. */
export type GoalFailedTask = GoalCompletedTask;
