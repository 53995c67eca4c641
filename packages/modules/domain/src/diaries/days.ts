import { ChronoUnit, type LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';

import {
  getEntryDate,
  isEntryDaySlotWhen,
  isFinishedDiary,
  type Diary,
  type DiaryEntry,
} from './diary';

type Course = Pick<Diary, 'whenStarts' | 'targetDuration'>;

// After a flight west today can lie before the first day, which then counts as today.

/** The day of the finish, or today. */
export function lastDay(diary: Omit<Diary, 'entries'>, today: LocalDate): LocalDate {
  const last = isFinishedDiary(diary) ? diary.whenFinished.toLocalDate() : today;
  return last.isBefore(diary.whenStarts) ? diary.whenStarts : last;
}

/** The first day is day 1. */
export const dayNumber = ({ whenStarts }: Pick<Diary, 'whenStarts'>, day: LocalDate): number =>
  Math.max(whenStarts.until(day, ChronoUnit.DAYS), 0) + 1;

/** Both are among them. */
export const daysFrom = (first: LocalDate, last: LocalDate): readonly LocalDate[] =>
  Array.from({ length: first.until(last, ChronoUnit.DAYS) + 1 }, (_, later) =>
    first.plusDays(later),
  );

/** From the first to the last one, with and without entries. */
export const daysOf = (diary: Diary, today: LocalDate) =>
  daysFrom(diary.whenStarts, lastDay(diary, today));

/** How long the diary has been kept: "1 day", "14 days". */
export function diaryDuration(diary: Omit<Diary, 'entries'>, today: LocalDate): string {
  const days = dayNumber(diary, lastDay(diary, today));
  return days === 1 ? '1 day' : `${days} days`;
}

/** "Day 3 of 14", or "Day 3" without a target. */
export function describeDay(diary: Course, day: LocalDate): string {
  const target = diary.targetDuration ? ` of ${diary.targetDuration.days()}` : '';
  return `Day ${dayNumber(diary, day)}${target}`;
}

function relativeDay(day: LocalDate, today: LocalDate, dateFormat: string): string {
  const daysAgo = day.until(today, ChronoUnit.DAYS);
  if (daysAgo <= 0) return 'Today';
  if (daysAgo === 1) return 'Yesterday';
  return formatDate(day, daysAgo < 7 ? StandardDateFormat.LongDayName : dateFormat);
}

/** "Day 3 of 14, Yesterday". */
export const labelOfDay = (
  diary: Course,
  day: LocalDate,
  today: LocalDate,
  dateFormat: string = StandardDateFormat.ShortDateWithDay,
): string => `${describeDay(diary, day)}, ${relativeDay(day, today, dateFormat)}`;

export const isPastTarget = ({ whenStarts, targetDuration }: Course, today: LocalDate): boolean =>
  targetDuration !== undefined && !whenStarts.plus(targetDuration).isAfter(today);

export const hasEntryOn = ({ entries }: Diary, day: LocalDate): boolean =>
  // Most likely it was added last.
  entries.findLast((entry) => getEntryDate(entry).equals(day)) !== undefined;

/** Those at the same time are equal. */
export function byTime({ when: a }: DiaryEntry, { when: b }: DiaryEntry): number {
  return isEntryDaySlotWhen(a) || isEntryDaySlotWhen(b) ? 0 : a.compareTo(b);
}

/** By the date as text, in the order of the entries. Only days that have some. */
export function groupedByDay(
  entries: Diary['entries'],
): ReadonlyMap<string, readonly DiaryEntry[]> {
  const days = new Map<string, DiaryEntry[]>();
  for (const entry of entries) {
    const day = getEntryDate(entry).toString();
    const others = days.get(day);
    if (others) others.push(entry);
    else days.set(day, [entry]);
  }
  return days;
}

/** The first day and the first entry of each day come first. */
export const entriesByDay = ({ entries }: Pick<Diary, 'entries'>) =>
  groupedByDay(entries.toSorted(byTime));
