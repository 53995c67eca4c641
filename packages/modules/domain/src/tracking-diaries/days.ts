import { LocalDate, type LocalDateTime } from '@ql/core/dates';
import { pascalCase, toCommaSeperatedString } from '@ql/core/formatting';

import type { TrackingDiary, TrackingDiaryEntry, WeeklyTrackingPlan } from './tracking-diary';

/** "Monday, Wednesday and Friday" */
export const describePlannedDays = ({ plannedDays }: Pick<WeeklyTrackingPlan, 'plannedDays'>) =>
  toCommaSeperatedString(plannedDays.map((day) => pascalCase(day.name())));

/** The place of the first entry at that time or later. */
function placeOf(time: LocalDateTime, entries: readonly TrackingDiaryEntry[]): number {
  let [from, to] = [0, entries.length];
  while (from < to) {
    const middle = Math.floor((from + to) / 2);
    if (entries[middle]?.revisions[0].when.isBefore(time)) from = middle + 1;
    else to = middle;
  }
  return from;
}

const entriesOn = (entries: readonly TrackingDiaryEntry[], date: LocalDate) => {
  const midnight = date.atStartOfDay();
  return entries.slice(placeOf(midnight, entries), placeOf(midnight.plusDays(1), entries));
};

/** Whether somebody has recorded what became of the entry that was planned for that day. */
const isAnsweredOn = (entries: readonly TrackingDiaryEntry[], date: LocalDate) =>
  entriesOn(entries, date).some(({ type }) => type.answersPlan);

export interface DiaryDay {
  readonly date: LocalDate;
  /** Those that begin, the oldest first. */
  readonly plans: readonly WeeklyTrackingPlan[];
  readonly entries: readonly TrackingDiaryEntry[];
  /** Not once it was recorded, nor on days that have gone: by now it is recorded, or was missed. */
  readonly isPlanned: boolean;
}

/** What a diary has on one day. The entries stand in the order of their times. */
export function onDay(
  { plans }: TrackingDiary,
  entries: readonly TrackingDiaryEntry[],
  date: LocalDate,
  today: LocalDate,
): DiaryDay {
  const [current] = plans;
  return {
    date,
    plans: plans.filter(({ effectiveFrom }) => effectiveFrom.equals(date)).toReversed(),
    entries: entriesOn(entries, date),
    isPlanned:
      !date.isBefore(today) &&
      !current?.effectiveFrom.isAfter(date) &&
      current?.plannedDays.includes(date.dayOfWeek()) === true &&
      !isAnsweredOn(entries, date),
  };
}

const monthNumber = (date: LocalDate | LocalDateTime) => date.year() * 12 + date.monthValue() - 1;

const firstDayOf = (month: number) => LocalDate.of(Math.floor(month / 12), (month % 12) + 1, 1);

const TEN_YEARS = 120;

/**
 * The first days of the months from the first to the last in which something happens. A mistyped
 * year stands by itself, without the centuries between.
 */
export function monthsOf(
  { whenStarted, plans }: TrackingDiary,
  entries: readonly TrackingDiaryEntry[],
  ...others: readonly LocalDate[]
): readonly LocalDate[] {
  const dates = [
    whenStarted,
    ...plans.map(({ effectiveFrom }) => effectiveFrom),
    ...entries.map(({ revisions }) => revisions[0].when),
    ...others,
  ];
  const months = [...new Set(dates.map(monthNumber))].toSorted((a, b) => a - b);
  return months.flatMap((month, place) => {
    const gap = (months[place + 1] ?? month) - month;
    const length = gap > TEN_YEARS ? 1 : Math.max(gap, 1);
    return Array.from({ length }, (_, later) => firstDayOf(month + later));
  });
}
