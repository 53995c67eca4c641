import type { Goal, GoalCompletedTask } from '@ql/domain/goals';
import type { NotificationSchedule } from '@ql/domain/notifications';

import { groupBy, mapBy, reducer, withEntry, without, withoutEntry } from '../kit';
import { assignmentChanged } from '../products/actions';
import { goalsActions } from './actions';

/** By the id of their task, as they were loaded and recorded. */
type Entries = ReadonlyMap<string, readonly GoalCompletedTask[]>;

export interface GoalsState {
  readonly available: boolean;
  readonly goals: ReadonlyMap<string, Goal>;
  readonly completed: Entries;
  readonly failed: Entries;
  /** The one reminder of all goals. */
  readonly notificationSchedule?: NotificationSchedule;
}

const initial: GoalsState = {
  available: false,
  goals: new Map(),
  completed: new Map(),
  failed: new Map(),
};

const ofTask = (entries: Entries, { task }: GoalCompletedTask) => entries.get(task.id) ?? [];

const withRecorded = (entries: Entries, entry: GoalCompletedTask) =>
  withEntry(entries, entry.task.id, [...ofTask(entries, entry), entry]);

const withoutRecorded = (entries: Entries, entry: GoalCompletedTask) =>
  withEntry(
    entries,
    entry.task.id,
    without(ofTask(entries, entry), ({ id }) => id === entry.id),
  );

/** A task that the loaded week does not name keeps its entries. */
const withLoaded = (entries: Entries, loaded: readonly GoalCompletedTask[]) =>
  new Map([...entries, ...groupBy(loaded, ({ task }) => task.id)]);

export const goalsReducer = reducer<GoalsState>(initial, (when) => {
  when([goalsActions.addGoal.success, goalsActions.updateGoal.success], (slice, goal) => ({
    ...slice,
    goals: withEntry(slice.goals, goal.id, goal),
  }));
  when(goalsActions.deleteGoal.success, (slice, { id }) => ({
    ...slice,
    goals: withoutEntry(slice.goals, id),
  }));
  when(goalsActions.loadGoals.success, (slice, goals) => ({
    ...slice,
    goals: mapBy(goals, ({ id }) => id),
  }));
  when(goalsActions.recordCompletedTask.success, (slice, entry) => ({
    ...slice,
    completed: withRecorded(slice.completed, entry),
  }));
  when(goalsActions.recordFailedTask.success, (slice, entry) => ({
    ...slice,
    failed: withRecorded(slice.failed, entry),
  }));
  when(goalsActions.removeRecordedTask.success, (slice, entry) => ({
    ...slice,
    completed: withoutRecorded(slice.completed, entry),
    failed: withoutRecorded(slice.failed, entry),
  }));
  when(goalsActions.loadActionedTasks.success, (slice, { completedTasks, failedTasks }) => ({
    ...slice,
    completed: withLoaded(slice.completed, completedTasks),
    failed: withLoaded(slice.failed, failedTasks),
  }));
  when(assignmentChanged, (slice, { options }) => ({ ...slice, available: options.goals }));
  when(
    [goalsActions.loadNotificationSchedule, goalsActions.updateNotificationSchedule.success],
    (slice, notificationSchedule) => ({ ...slice, notificationSchedule }),
  );
});
