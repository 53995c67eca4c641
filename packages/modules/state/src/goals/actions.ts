import type { LocalDate } from '@ql/core/dates';
import type { Goal, GoalCompletedTask, GoalFailedTask } from '@ql/domain/goals';
import type { NotificationSchedule } from '@ql/domain/notifications';

import { action, asyncAction } from '../kit';

/** Both days are included. */
interface GoalWeek {
  readonly goal: Goal;
  readonly startDate: LocalDate;
  readonly endDate: LocalDate;
}

interface ActionedTasks {
  readonly completedTasks: readonly GoalCompletedTask[];
  readonly failedTasks: readonly GoalFailedTask[];
}

type Reminder = NotificationSchedule | undefined;

export const goalsActions = {
  goalsListViewed: action('@@goals/GOALS_LIST_VIEWED'),
  goalViewed: action<string>('@@goals/GOAL_VIEWED'),
  loadActionedTasks: asyncAction<GoalWeek, ActionedTasks>('@@goals/LOAD_ACTIONEDTASKS'),
  loadNotificationSchedule: action<NotificationSchedule>('@@goals/LOAD_NOTIFICATION_SCHEDULE'),
  updateGoal: asyncAction<Goal, Goal>('@@goals/UPDATE_GOAL'),
  updateNotificationSchedule: asyncAction<Reminder, Reminder>(
    '@@goals/UPDATE_NOTIFICATION_SCHEDULE',
  ),
  loadGoals: asyncAction<void, readonly Goal[]>('@@goals/LOAD_GOAL'),
  /** An entry of either kind. */
  removeRecordedTask: asyncAction<GoalCompletedTask, GoalCompletedTask>(
    '@@goals/REMOVE_RECORDED_TASK',
  ),
  addGoal: asyncAction<Goal, Goal>('@@goals/ADD_GOAL'),
  recordFailedTask: asyncAction<GoalFailedTask, GoalFailedTask>('@@goals/RECORD_FAILED_TASK'),
  recordCompletedTask: asyncAction<GoalCompletedTask, GoalCompletedTask>(
    '@@goals/RECORD_COMPLETED_TASK',
  ),
  deleteGoal: asyncAction<Goal, Goal>('@@goals/DELETE_GOAL'),
};
