import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import type { GoalCompletedTask } from '@ql/domain/goals';
import {
  StoredGoal,
  StoredGoalCompletedTask,
  StoredGoalFailedTask,
  StoredGoalTask,
} from '@ql/persistence/goals';
import { goalsActions } from '@ql/state/goals';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { put } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';
import { goalsEvent } from './analytics';
import { changesBetween } from './changes';
import { followGoalReminder } from './reminders';

const entryParameters = ({ goal, task, taskDate }: GoalCompletedTask) => ({
  task_id: task.id,
  goal_id: goal.id,
  entry_date: taskDate.toString(),
});

/** Done and not done: whichever is recorded of a day takes the place of the other. */
const entryKinds = [
  {
    operation: goalsActions.recordCompletedTask,
    type: StoredGoalCompletedTask,
    otherType: StoredGoalFailedTask,
    status: 'Yes',
  },
  {
    operation: goalsActions.recordFailedTask,
    type: StoredGoalFailedTask,
    otherType: StoredGoalCompletedTask,
    status: 'No',
  },
];

/** Keeps the patient's own goals, which never leave the device. */
export function* goalsSaga(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;

  function storedGoal(id: string) {
    const goal = database.object(StoredGoal, id);
    if (!goal) throw new IllegalStateError(`No Goal found for id: ${id}`);
    return goal;
  }

  function storedTask(id: string) {
    const task = database.object(StoredGoalTask, id);
    if (!task) throw new IllegalStateError(`No Task found for id: ${id}`);
    return task;
  }

  yield* answer(goalsActions.loadGoals, 'latest', function* () {
    const rows = database.objects(StoredGoal, { where: { whenDeleted: null } });
    return readable(rows, (row) => row.toDomainObject());
  });

  yield* answer(goalsActions.addGoal, 'every', function* (goal) {
    database.write(() => database.create(StoredGoal, StoredGoal.from(goal)));
    yield* put(goalsEvent('GoalCreated', { goal_id: goal.id }));
    for (const { id } of goal.tasks) {
      yield* put(goalsEvent('TaskCreated', { task_id: id, goal_id: goal.id }));
    }
    return goal;
  });

  yield* answer(goalsActions.deleteGoal, 'every', function* (goal) {
    const stored = storedGoal(goal.id);
    const whenDeleted = ZonedDateTime.now(clock).toString();
    database.write(() => database.update(stored, { whenDeleted }));
    yield* put(goalsEvent('GoalDeleted', { goal_id: goal.id }));
    for (const { id } of goal.tasks) {
      yield* put(goalsEvent('TaskDeleted', { task_id: id, goal_id: goal.id }));
    }
    return goal;
  });

  yield* answer(goalsActions.updateGoal, 'every', function* (goal) {
    const changes = changesBetween(storedGoal(goal.id).toDomainObject(), goal);
    if (changes.length > 0) {
      const row = StoredGoal.from(goal);
      database.write(() => database.create(StoredGoal, row, 'update'));
    }
    for (const { name, taskId } of changes) {
      yield* put(goalsEvent(name, { ...(taskId && { task_id: taskId }), goal_id: goal.id }));
    }
    return goal;
  });

  for (const { operation, type, otherType, status } of entryKinds) {
    yield* answer(operation, 'every', function* (entry) {
      const { id, goal, task, taskDate } = entry;
      const links = { goal: storedGoal(goal.id), task: storedTask(task.id) };
      const day = taskDate.toString();
      const replaced = database.objects(otherType, {
        where: { task: links.task, taskDate: day },
      });
      database.write(() => {
        database.delete(replaced);
        database.create(type, { id, ...links, taskDate: day }, 'update');
      });
      for (const other of replaced) {
        yield* put(goalsActions.removeRecordedTask.success(other.toDomainObject()));
        yield* put(goalsEvent('TaskEntryDeleted', entryParameters(entry)));
      }
      yield* put(goalsEvent('TaskEntryRecorded', { ...entryParameters(entry), status }));
      return entry;
    });
  }

  yield* answer(goalsActions.removeRecordedTask, 'every', function* (entry) {
    const stored =
      database.object(StoredGoalCompletedTask, entry.id) ??
      database.object(StoredGoalFailedTask, entry.id);
    if (!stored) throw new IllegalStateError(`No Task Entry found for id: ${entry.id}`);
    database.write(() => database.delete(stored));
    yield* put(goalsEvent('TaskEntryDeleted', entryParameters(entry)));
    return entry;
  });

  yield* answer(goalsActions.loadActionedTasks, 'latest', function* ({ goal, startDate, endDate }) {
    const where = {
      goal: storedGoal(goal.id),
      taskDate: { from: startDate.toString(), before: endDate.plusDays(1).toString() },
    };
    const entriesOf = (type: typeof StoredGoalCompletedTask) =>
      readable(database.objects(type, { where }), (row) => row.toDomainObject());
    return {
      completedTasks: entriesOf(StoredGoalCompletedTask),
      failedTasks: entriesOf(StoredGoalFailedTask),
    };
  });

  yield* putAfter(goalsActions.goalsListViewed, () => goalsEvent('GoalsListed'));
  yield* putAfter(goalsActions.goalViewed, (id) => goalsEvent('GoalDisplayed', { goal_id: id }));

  yield* followGoalReminder(dependencies);
  yield* putAfter(loginSuccessActionTypes, () => goalsActions.loadGoals.request());
}
