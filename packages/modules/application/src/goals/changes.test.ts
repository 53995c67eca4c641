import { ZonedDateTime } from '@ql/core/dates';
import type { Goal } from '@ql/domain/goals';
import { expect, test } from 'vitest';

import { changesBetween } from './changes';

const whenCreated = ZonedDateTime.parse('2024-03-05T08:00Z');
const whenCompleted = whenCreated.plusDays(1);
const task = (id: string, changes = {}) => ({ id, title: id, whenCreated, ...changes });
const goal: Goal = { id: 'goal', title: 'Walk', whenCreated, tasks: [task('a'), task('b')] };

test.each<[names: readonly string[], amended: Partial<Goal>]>([
  [[], {}],
  [['GoalAmended', 'GoalMarkedComplete'], { title: 'Run', whenCompleted }],
  [
    ['TaskMarkedComplete', 'TaskAmended'],
    { tasks: [task('a', { whenCompleted }), task('b', { title: 'B' })] },
  ],
  [['TaskCreated'], { tasks: [task('a'), task('b'), task('c')] }],
  [['TaskCreated', 'TasksReordered'], { tasks: [task('c'), task('b'), task('a')] }],
])('an amended goal tells of %j', (names, amended) => {
  expect(changesBetween(goal, { ...goal, ...amended }).map(({ name }) => name)).toEqual(names);
});
