import { boundClock } from '@ql/core/container';
import { LocalDate, type LocalDateTime } from '@ql/core/dates';
import { formatDate, formatTime } from '@ql/core/formatting';

import { DeprecatedDateFormat } from '../widgets/date-formats';

function dayLabel(date: LocalDate): string {
  const today = LocalDate.now(boundClock());
  if (date.equals(today)) return 'Today';
  if (date.equals(today.minusDays(1))) return 'Yesterday';
  return formatDate(
    date,
    date.year() === today.year()
      ? DeprecatedDateFormat.LongDateWithLeadingZeroForDay
      : DeprecatedDateFormat.ShortDateWithYearAndLeadingZeroForDay,
  );
}

/** "Today at 09:05" */
export const dateSelectLabel = (moment: LocalDateTime) =>
  `${dayLabel(moment.toLocalDate())} at ${formatTime(moment, DeprecatedDateFormat.TwentyFourHourTime)}`;

export const longDate = (date: LocalDate) =>
  formatDate(date, DeprecatedDateFormat.LongDateWithYearAndLeadingZeroForDay);
