import { LocalDate, LocalDateTime, Period, ZonedDateTime } from '@ql/core/dates';
import type { FinishedDiary } from '@ql/domain/diaries';
import { expect, test } from 'vitest';

import { activityEnergyDiary } from '../types/activity-energy';
import { EnergyUseEnum } from '../types/activity-energy-entry';
import { quarterOf } from './quarters';
import { getEnergyUseCellType, getWeekRangeLabels, getWeeks } from './weeks';

const whenCreated = ZonedDateTime.parse('2025-03-05T08:00Z');

const diaryOf = (start: string, more: Partial<FinishedDiary> = {}) => ({
  id: 'diary',
  type: activityEnergyDiary.type,
  whenStarts: LocalDate.parse(start),
  whenCreated,
  whenLastSeen: whenCreated,
  entries: [],
  ...more,
});

test.each([
  [
    'finished',
    diaryOf('2025-03-05', { whenFinished: ZonedDateTime.parse('2025-03-17T20:00Z') }),
    ['5 Mar - 9 Mar 2025', '10 Mar - 16 Mar 2025', '17 Mar 2025'],
    ['Day 1 to 5', 'Day 6 to 12', 'Day 13'],
  ],
  [
    'open, with a target to come',
    diaryOf('2025-03-20', { targetDuration: Period.ofWeeks(1) }),
    ['20 Mar - 23 Mar 2025', '24 Mar - 26 Mar 2025'],
    ['Day 1 to 4', 'Day 5 to 7'],
  ],
  [
    'open, with a target in the past',
    diaryOf('2025-03-10', { targetDuration: Period.ofWeeks(1) }),
    ['10 Mar - 16 Mar 2025', '17 Mar - 21 Mar 2025'],
    ['Day 1 to 7', 'Day 8 to 12'],
  ],
  ['without a target', diaryOf('2025-03-20'), ['20 Mar - 23 Mar 2025'], ['Day 1 to 4']],
  [
    'begun further east, on a day to come',
    diaryOf('2025-03-22'),
    ['22 Mar - 23 Mar 2025'],
    ['Day 1 to 2'],
  ],
])('a diary that is %s has its weeks', (_, diary, dates, days) => {
  const weeks = getWeeks(diary, LocalDate.parse('2025-03-21'));
  const labels = weeks.map((week) => getWeekRangeLabels(week, diary));
  expect(labels.map(({ dateRangeLabel }) => dateRangeLabel)).toEqual(dates);
  expect(labels.map(({ dayRangeLabel }) => dayRangeLabel)).toEqual(days);
});

test.each([
  ['2025-03-05T09:15', undefined, 'PastEmpty'],
  ['2025-03-05T09:30', undefined, 'FutureEmpty'],
  ['2025-03-05T09:30', EnergyUseEnum.Sleep, EnergyUseEnum.Sleep],
])('at a quarter past nine, %s with %s is %s', (when, energy, type) => {
  const now = quarterOf(LocalDateTime.parse('2025-03-05T09:15:59'));
  expect(getEnergyUseCellType(quarterOf(LocalDateTime.parse(when)), now, energy)).toBe(type);
});
