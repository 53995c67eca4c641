import type { Goal, GoalCompletedTask, GoalFailedTask, GoalTask } from '@ql/domain/goals';

import { list, localDate, optional, record, recordOf, text, zonedDateTime } from '../records';

export class RealmGoalTask extends recordOf<GoalTask>()('realmGoalTask', {
  id: text,
  title: text,
  whenCompleted: optional(zonedDateTime),
  whenCreated: zonedDateTime,
}) {}

export class RealmGoal extends recordOf<Goal>()('realmGoal', {
  id: text,
  title: text,
  tasks: list(record(() => RealmGoalTask)),
  whenCreated: zonedDateTime,
  whenCompleted: optional(zonedDateTime),
  whenDeleted: optional(zonedDateTime),
}) {}

const dayMark = {
  id: text,
  goal: record(() => RealmGoal),
  task: record(() => RealmGoalTask),
  taskDate: localDate,
};

export class RealmGoalCompletedTask extends recordOf<GoalCompletedTask>()(
  'realmGoalCompletedTask',
  dayMark,
) {}

export class RealmGoalFailedTask extends recordOf<GoalFailedTask>()(
  'realmGoalFailedTask',
  dayMark,
) {}
