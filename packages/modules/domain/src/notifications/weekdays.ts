import { DayOfWeek, Period, TemporalAdjusters, type LocalDate } from '@ql/core/dates';

/** When to remind on these days of the week. All seven need only one reminder, which is daily. */
export const weekdayReminders = (days: readonly DayOfWeek[], from: LocalDate, today: LocalDate) =>
  days.length === DayOfWeek.values().length
    ? [{ start: today, frequency: Period.ofDays(1) }]
    : days.map((day) => ({
        start: from.with(TemporalAdjusters.nextOrSame(day)),
        frequency: Period.ofWeeks(1),
      }));
