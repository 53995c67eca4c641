import { boundClock } from '@ql/core/container';
import { LocalDate, type LocalDateTime } from '@ql/core/dates';
import { formatDate, formatTime } from '@ql/core/formatting';

function dayLabel(date: LocalDate, today: LocalDate): string {
  if (date.equals(today)) return 'Today';
  if (date.equals(today.minusDays(1))) return 'Yesterday';
  return formatDate(date, date.year() === today.year() ? 'dd MMMM' : 'dd MMM yyyy');
}

/** "Today at 09:05" */
export const dateSelectLabel = (moment: LocalDateTime, today = LocalDate.now(boundClock())) =>
  `${dayLabel(moment.toLocalDate(), today)} at ${formatTime(moment, 'HH:mm')}`;

export const longDate = (date: LocalDate) => formatDate(date, 'dd MMMM yyyy');
