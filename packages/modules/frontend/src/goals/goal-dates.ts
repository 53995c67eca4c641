import { boundClock } from '@ql/core/container';
import { LocalDate, type ZonedDateTime } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';

/** For the middle of a sentence. */
export function describeDay(when: ZonedDateTime): string {
  const day = when.toLocalDate();
  const today = LocalDate.now(boundClock());
  if (day.equals(today)) return 'today';
  if (day.equals(today.minusDays(1))) return 'yesterday';
  return formatDate(day, StandardDateFormat.LongDateWithYear);
}
