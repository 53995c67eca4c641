import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { goalsActions } from '.';

const whenCreated = ZonedDateTime.parse('2024-03-05T08:00Z');
const goalOf = (id: string, title = id) => ({ id, title, tasks: [], whenCreated });

const entryOf = (taskId: string, id: string) => ({
  id,
  goal: goalOf('goal'),
  task: { id: taskId, title: taskId, whenCreated },
  taskDate: LocalDate.parse('2024-03-05'),
});

const idsOf = (entries: ReadonlyMap<string, readonly { readonly id: string }[]>) =>
  Object.fromEntries([...entries].map(([task, ofTask]) => [task, ofTask.map(({ id }) => id)]));

test('a changed goal keeps its place', () => {
  const store = createReduxStore();
  store.dispatch(goalsActions.loadGoals.success([goalOf('walk'), goalOf('sleep')]));
  store.dispatch(goalsActions.updateGoal.success(goalOf('walk', 'Walk far')));
  store.dispatch(goalsActions.addGoal.success(goalOf('read')));
  const { goals } = store.getState().goals;
  expect([...goals.values()].map(({ title }) => title)).toEqual(['Walk far', 'sleep', 'read']);
});

test('a loaded week replaces the entries of the tasks that it names, done and not done by itself', () => {
  const store = createReduxStore();
  const load = (completed: string[][], failed: string[][]) =>
    store.dispatch(
      goalsActions.loadActionedTasks.success({
        completedTasks: completed.map(([task = '', id = '']) => entryOf(task, id)),
        failedTasks: failed.map(([task = '', id = '']) => entryOf(task, id)),
      }),
    );
  load(
    [
      ['A', '1'],
      ['B', '2'],
    ],
    [['A', '3']],
  );
  load(
    [
      ['A', '4'],
      ['A', '5'],
    ],
    [],
  );
  store.dispatch(goalsActions.recordFailedTask.success(entryOf('A', '6')));
  expect(idsOf(store.getState().goals.completed)).toEqual({ A: ['4', '5'], B: ['2'] });
  expect(idsOf(store.getState().goals.failed)).toEqual({ A: ['3', '6'] });

  store.dispatch(goalsActions.removeRecordedTask.success(entryOf('A', '4')));
  expect(idsOf(store.getState().goals.completed)).toEqual({ A: ['5'], B: ['2'] });
});
