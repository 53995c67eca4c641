import { DayOfWeek, TemporalAdjusters, type LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { dayNumber, isFinishedDiary, lastDay, type Diary } from '@ql/domain/diaries';

import type { EnergyUse } from '../types/activity-energy-entry';

export interface WeekRange {
  readonly startDay: LocalDate;
  /** In the same week, which ends on Sunday. */
  readonly endDay: LocalDate;
}

const sundayOf = (day: LocalDate) => day.with(TemporalAdjusters.nextOrSame(DayOfWeek.SUNDAY));

const earlier = (a: LocalDate, b: LocalDate) => (b.isBefore(a) ? b : a);

/** Up to the end of the target, or of the current week. */
function lastChartedDay(diary: Diary, today: LocalDate): LocalDate {
  const last = lastDay(diary, today);
  if (isFinishedDiary(diary)) return last;
  if (!diary.targetDuration) return sundayOf(last);
  const target = diary.whenStarts.plus(diary.targetDuration).minusDays(1);
  return target.isAfter(last) ? target : last;
}

/** The weeks of a diary, the oldest first. */
export function getWeeks(diary: Diary, today: LocalDate): readonly WeekRange[] {
  const last = lastChartedDay(diary, today);
  const weeks: WeekRange[] = [];
  for (let startDay = diary.whenStarts; !startDay.isAfter(last);) {
    const sunday = sundayOf(startDay);
    weeks.push({ startDay, endDay: earlier(sunday, last) });
    startDay = sunday.plusDays(1);
  }
  return weeks;
}

/** "Day 6 to 12" and "10 Mar - 16 Mar 2025". */
export function getWeekRangeLabels({ startDay, endDay }: WeekRange, diary: Diary) {
  const first = `Day ${dayNumber(diary, startDay)}`;
  const lastDate = formatDate(endDay, StandardDateFormat.ShortDateWithYear);
  if (startDay.equals(endDay)) return { dayRangeLabel: first, dateRangeLabel: lastDate };
  return {
    dayRangeLabel: `${first} to ${dayNumber(diary, endDay)}`,
    dateRangeLabel: `${formatDate(startDay, StandardDateFormat.ShortDate)} - ${lastDate}`,
  };
}

export type EnergyUseCellType = 'FutureEmpty' | 'PastEmpty' | EnergyUse;

/** The quarter of an hour in progress is past. */
export function getEnergyUseCellType(
  quarter: number,
  now: number,
  energy: EnergyUse | undefined,
): EnergyUseCellType {
  return energy ?? (quarter > now ? 'FutureEmpty' : 'PastEmpty');
}
