import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import type { Goal, GoalTask } from '@ql/domain/goals';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import { StoredGoalCompletedTask } from '.';

const whenCreated = ZonedDateTime.parse('2024-03-05T09:30:15.250+01:00[Europe/Paris]');
const walk: GoalTask = { id: 'walk', title: 'Walk', whenCreated };
const swim: GoalTask = { id: 'swim', title: 'Swim', whenCreated, whenCompleted: whenCreated };
const goal: Goal = { id: 'goal', title: 'Get fit', tasks: [swim, walk], whenCreated };

test('a day on which a task was done, with its goal', async () => {
  const mark = { id: 'mark', goal, task: swim, taskDate: LocalDate.parse('2024-03-06') };
  expect(await afterRestart(StoredGoalCompletedTask, mark)).toEqual(mark);
});
