import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDate, LocalDateTime, Period, ZonedDateTime, ZoneId } from '@ql/core/dates';
import type { FinishedDiary } from '@ql/domain/diaries';
import { expect, test } from 'vitest';

import { fatigueHourlyDiary } from '../types/fatigue-hourly';
import { halfDaysOf, latestHalfDay } from './half-days';
import { changesOf, levelsFrom } from './hours';
import { activityLevels } from './levels';

const whenCreated = ZonedDateTime.parse('2025-03-05T08:00Z');
const container = new Container();
container.bind(COMMON_TYPES.Clock, Clock.fixed(whenCreated.toInstant(), ZoneId.UTC));
setGlobalContainer(container);

const diaryOf = (start: string, more: Partial<FinishedDiary> = {}) => ({
  id: 'diary',
  type: fatigueHourlyDiary.type,
  whenStarts: LocalDate.parse(start),
  whenCreated,
  whenLastSeen: whenCreated,
  entries: [],
  ...more,
});

const twoWeeks = { targetDuration: Period.ofWeeks(2) };

test.each([
  ['at noon sharp', diaryOf('2025-03-05', twoWeeks), '12:00', ['Day 1 of 14, Today - AM']],
  ['later', diaryOf('2025-03-05'), '12:00:01', ['Day 1, Today - AM', 'Day 1, Today - PM']],
  [
    'when it was finished in a morning',
    diaryOf('2025-02-25', { whenFinished: ZonedDateTime.parse('2025-02-27T10:00Z') }),
    '18:00',
    [
      'Day 1, Tue 25 Feb - AM',
      'Day 1, Tue 25 Feb - PM',
      'Day 2, Wed 26 Feb - AM',
      'Day 2, Wed 26 Feb - PM',
      'Day 3, Thursday - AM',
    ],
  ],
  ['after a flight west', diaryOf('2025-03-06'), '20:00', ['Day 1, Today - AM']],
])('a diary offers its half days %s', (_, diary, time, labels) => {
  const now = LocalDateTime.parse(`2025-03-05T${time}`);
  const items = halfDaysOf(diary, latestHalfDay(diary, now), now.toLocalDate());
  expect(items.map(({ label }) => label)).toEqual(labels);
});

test('every hour with a level is sent again, under its old entry', () => {
  const [busy, , rest] = activityLevels;
  const noon = LocalDateTime.parse('2025-03-05T12:00');
  const empty = diaryOf('2025-03-05');
  const { added } = changesOf(empty, noon, [busy, undefined, rest]);
  const diary = { ...empty, entries: added };
  expect(levelsFrom(noon, diary).slice(0, 4)).toEqual([busy, undefined, rest, undefined]);

  const next = changesOf(diary, noon, [rest, rest, rest]);
  expect(next.updated.map(({ id }) => id)).toEqual(added.map(({ id }) => id));
  expect(next.added.map(({ when }) => when)).toEqual([noon.plusHours(1)]);
  expect(levelsFrom(noon, { ...empty, entries: [...added, ...next.updated] })[0]).toBe(rest);
});
