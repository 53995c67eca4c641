import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import type { Goal } from '@ql/domain/goals';
import { analytics } from '@ql/platform/analytics/memory';
import { goalsActions } from '@ql/state/goals';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

const { phone } = phoneOfEachTest('everything@example.org');

const whenCreated = ZonedDateTime.parse('2024-03-05T08:00Z');
const task = (id: string) => ({ id, title: id, whenCreated });
const goal: Goal = { id: 'goal', title: 'Walk', whenCreated, tasks: [task('a'), task('b')] };
const day = LocalDate.parse('2024-03-05');
const entry = (id: string, taskDate = day) => ({ id, goal, task: task('a'), taskDate });

test('a goal outlives a restart, its progress too, and is gone once deleted', async () => {
  const { dispatch, state, settle } = phone();
  const signInAgain = async () => {
    dispatch(authenticationActions.logout.request());
    await settle();
    expect(state().goals.goals.size).toBe(0);
    await phone().signIn('everything@example.org');
  };
  const amended = { ...goal, title: 'Run', tasks: [task('b'), task('a')] };
  dispatch(goalsActions.addGoal.request(goal));
  dispatch(goalsActions.updateGoal.request({ ...goal, title: 'Lost', tasks: [task('a')] }));
  expect(state().goals.goals.get('goal')?.title).toBe('Walk');
  dispatch(goalsActions.updateGoal.request(amended));
  dispatch(goalsActions.recordCompletedTask.request(entry('outside', day.plusDays(8))));
  dispatch(goalsActions.recordCompletedTask.request(entry('first')));
  dispatch(goalsActions.recordFailedTask.request(entry('second')));

  await signInAgain();
  expect(state().goals.available).toBe(true);
  expect(state().goals.goals.get('goal')).toEqual(amended);
  const week = { goal, startDate: day, endDate: day.plusWeeks(1) };
  dispatch(goalsActions.loadActionedTasks.request(week));
  expect(state().goals.completed.get('a')).toBeUndefined();
  expect(state().goals.failed.get('a')).toMatchObject([{ id: 'second' }]);

  dispatch(goalsActions.deleteGoal.request(goal));
  await signInAgain();
  expect(state().goals.goals.size).toBe(0);
  expect(JSON.stringify(analytics.events)).not.toContain('Walk');
});
