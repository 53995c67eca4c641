import type { LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat, withCapital } from '@ql/core/formatting';

/** For the middle of a sentence: "yesterday", "Mon, 3 Mar". */
export function nameOfDay(day: LocalDate, today: LocalDate): string {
  const near = ['yesterday', 'today', 'tomorrow'][day.toEpochDay() - today.toEpochDay() + 1];
  if (near) return near;
  const { ShortDateWithDay } = StandardDateFormat;
  return formatDate(
    day,
    day.year() === today.year() ? ShortDateWithDay : `${ShortDateWithDay} yyyy`,
  );
}

export const labelOfDay = (day: LocalDate, today: LocalDate) => withCapital(nameOfDay(day, today));
