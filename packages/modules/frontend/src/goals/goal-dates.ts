import type { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';

/** For the middle of a sentence. */
export function describeDay(when: ZonedDateTime, today: LocalDate): string {
  const day = when.toLocalDate();
  if (day.equals(today)) return 'today';
  if (day.equals(today.minusDays(1))) return 'yesterday';
  return formatDate(day, StandardDateFormat.LongDateWithYear);
}
