import { phoneOfEachTest } from '@ql/application/testing';
import { getGlobalContainer } from '@ql/core/container';
import { LocalDateTime, LocalTime } from '@ql/core/dates';
import { registerDiaryType, registerEntryType } from '@ql/domain/diaries';
import { activityEnergyDiary, EnergyUseEnum, type EnergyUse } from '@ql/frontend/diaries';
import { StoredDiary } from '@ql/persistence/diaries';
import { expect, test, vi } from 'vitest';

import { startDummyDiary } from './dummy-activity-energy';
import { badDays, goodDays, type DummyDay } from './dummy-activity-energy-days';

registerDiaryType(activityEnergyDiary.type);
activityEnergyDiary.type.entryTypes.forEach(registerEntryType);

const { phone } = phoneOfEachTest('diaries@example.org');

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

test('a dummy diary takes the place of the current one, and ends now', () => {
  vi.setSystemTime(new Date('2025-03-05T10:07:00Z'));
  startDummyDiary(goodDays, getGlobalContainer());
  const good = phone().state().diaries.active?.get('ACTIVITY-ENERGY');
  expect(good?.entries).toHaveLength(713);
  expect(good?.entries.at(-1)?.when).toEqual(LocalDateTime.parse('2025-03-05T10:00'));

  vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  const startBad = () => startDummyDiary(badDays, getGlobalContainer());
  expect(startBad).toThrow('The current diary could not be finished');
  expect(
    phone()
      .database.objects(StoredDiary)
      .map(({ id }) => id),
  ).toEqual([good?.id]);

  startBad();
  expect(
    phone()
      .state()
      .diaries.completed.map(({ id }) => id),
  ).toEqual([good?.id]);
  expect(phone().database.objects(StoredDiary)).toHaveLength(1);
});
