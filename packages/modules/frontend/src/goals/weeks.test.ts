import { LocalDate, ZonedDateTime, mondayOf } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { daysOfWeek, weeksSince } from './weeks';

const date = (text: string) => LocalDate.parse(text);

test.each([
  ['2026-01-07', '2026-01-07', ['Week 1, Jan 5 to 11']],
  ['2026-01-11', '2026-01-12', ['Week 1, Jan 5 to 11', 'Week 2, Jan 12 to 18']],
  ['2026-01-26', '2026-01-30', ['Week 1, Jan 26 to Feb 1']],
  ['2025-12-29', '2026-01-01', ['Week 1, Dec 29 to Jan 4 2026']],
  ['2026-01-12', '2026-01-11', ['Week 1, Jan 12 to 18']],
])('a goal of %s on %s', (created, today, labels) => {
  expect(weeksSince(date(created), date(today)).map(({ label }) => label)).toEqual(labels);
});

test('progress can be recorded from the creation of the goal until today', () => {
  const whenCreated = ZonedDateTime.parse('2026-01-06T09:00Z');
  const task = { id: 'task', title: 'Walk', whenCreated };
  const goal = { id: 'goal', title: 'Walk', whenCreated, tasks: [task] };
  const entryOn = (day: string) => ({ id: day, goal, task, taskDate: date(day) });
  const entries = { completed: [entryOn('2026-01-07')], failed: [entryOn('2026-01-08')] };
  const today = date('2026-01-09');
  const week = daysOfWeek(mondayOf(today), entries, whenCreated.toLocalDate(), today);
  expect(week.map(({ state }) => state)).toEqual([
    'unavailable',
    'unset',
    'completed',
    'failed',
    'unset',
    'unavailable',
    'unavailable',
  ]);
});
