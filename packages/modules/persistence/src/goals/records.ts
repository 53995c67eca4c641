import type { Goal, GoalCompletedTask, GoalFailedTask, GoalTask } from '@ql/domain/goals';

import {
  localDate,
  optional,
  readableList,
  record,
  recordOf,
  text,
  zonedDateTime,
} from '../records';

export class StoredGoalTask extends recordOf<GoalTask>()('realmGoalTask', {
  id: text,
  title: text,
  whenCompleted: optional(zonedDateTime),
  whenCreated: zonedDateTime,
}) {}

export class StoredGoal extends recordOf<Goal>()('realmGoal', {
  id: text,
  title: text,
  tasks: readableList(record(() => StoredGoalTask)),
  whenCreated: zonedDateTime,
  whenCompleted: optional(zonedDateTime),
  whenDeleted: optional(zonedDateTime),
}) {}

const dayMark = {
  id: text,
  goal: record(() => StoredGoal),
  task: record(() => StoredGoalTask),
  taskDate: localDate,
};

export class StoredGoalCompletedTask extends recordOf<GoalCompletedTask>()(
  'realmGoalCompletedTask',
  dayMark,
) {}

export class StoredGoalFailedTask extends recordOf<GoalFailedTask>()(
  'realmGoalFailedTask',
  dayMark,
) {}
