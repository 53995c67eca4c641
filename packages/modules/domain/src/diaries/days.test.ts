import { LocalDate, Period, ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import {
  diaryDuration,
  isPastTarget,
  labelOfDay,
  lastDay,
  type Diary,
  type FinishedDiary,
} from '.';

const day = (date: string) => LocalDate.parse(`2025-03-${date}`);
const whenCreated = ZonedDateTime.parse('2025-03-01T10:00Z');

const diary: Diary = {
  id: 'diary',
  type: { key: 'BOWEL', name: '', entryTypes: [], defaultTargetDuration: Period.ofWeeks(1) },
  whenStarts: day('01'),
  whenCreated,
  whenLastSeen: whenCreated,
  entries: [],
  targetDuration: Period.ofWeeks(1),
};

test.each([
  ['01', '01', 'Day 1 of 7, Today'],
  ['01', '02', 'Day 1 of 7, Yesterday'],
  ['02', '08', 'Day 2 of 7, Sunday'],
  ['01', '08', 'Day 1 of 7, Sat, 1 Mar'],
  ['09', '09', 'Day 9 of 7, Today'],
])('the label of %s March on %s March is "%s"', (shown, today, label) => {
  expect(labelOfDay(diary, day(shown), day(today))).toBe(label);
});

test('a week is over on its eighth day, and a diary without a target never', () => {
  expect([isPastTarget(diary, day('07')), isPastTarget(diary, day('08'))]).toEqual([false, true]);
  const endless = { ...diary, targetDuration: undefined };
  expect(isPastTarget(endless, day('31'))).toBe(false);
  expect(labelOfDay(endless, day('01'), day('01'))).toBe('Day 1, Today');
});

test('a finished diary ends on the day of its own zone, wherever the patient is now', () => {
  const whenFinished = ZonedDateTime.parse('2025-03-04T01:00+09:00[Asia/Tokyo]');
  const finished: FinishedDiary = { ...diary, whenFinished };
  expect(lastDay(finished, day('20')).toString()).toBe('2025-03-04');
  expect(diaryDuration(finished, day('20'))).toBe('4 days');
  expect(diaryDuration(diary, LocalDate.parse('2025-02-28'))).toBe('1 day');
});
