import { LocalTime } from '@ql/core/dates';
import { EnergyUseEnum, type EnergyUse } from '@ql/frontend/diaries';
import { expect, test } from 'vitest';

import { badDays, goodDays, type DummyDay } from './activity-energy-days';

const { Sleep, Rest, Low, High } = EnergyUseEnum;

const startsOf = (day: DummyDay) =>
  Object.keys(day).map((time) => LocalTime.parse(time).toSecondOfDay() / 3600);

function hoursOf(day: DummyDay, energy: EnergyUse): number {
  const starts = [...startsOf(day), 24];
  return Object.values(day).reduce(
    (sum, [one], row) => sum + (one === energy ? (starts[row + 1] ?? 0) - (starts[row] ?? 0) : 0),
    0,
  );
}

test.each([
  {
    kind: 'good',
    days: goodDays,
    rows: [20, 30],
    hours: new Map([
      [Sleep, [10.5, 12.25]],
      [High, [2, 3.25]],
      [Low, [4, 6.75]],
      [Rest, [2.75, 5.5]],
    ]),
    labels: 40,
  },
  {
    kind: 'bad',
    days: badDays,
    rows: [12, 21],
    hours: new Map([
      [Sleep, [8.75, 17]],
      [High, [2.25, 5]],
      [Low, [2, 10.75]],
      [Rest, [0.5, 4.75]],
    ]),
    labels: 9,
  },
])('the $kind days keep to their totals', ({ days, rows, hours, labels }) => {
  const range = (values: readonly number[]) => [Math.min(...values), Math.max(...values)];
  expect(days).toHaveLength(8);
  expect(range(days.map((day) => Object.keys(day).length))).toEqual(rows);
  for (const [energy, expected] of hours) {
    expect(range(days.map((day) => hoursOf(day, energy)))).toEqual(expected);
  }
  for (const starts of days.map(startsOf)) {
    expect(starts[0]).toBe(0);
    expect(starts).toEqual([...new Set(starts)].toSorted((a, b) => a - b));
  }
  const names = days.flatMap((day) => Object.values(day).flatMap(([, label]) => label ?? []));
  expect(new Set(names).size).toBe(labels);
});
