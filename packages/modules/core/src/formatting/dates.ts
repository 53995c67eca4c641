import { boundClock } from '../container';
import {
  ChronoUnit,
  LocalDate,
  LocalDateTime,
  ZonedDateTime,
  formatterWithNames,
  type DateTimeFormatter,
  type LocalTime,
} from '../dates';
import { relativePhrase } from './relative-phrase';

export const StandardDateFormat = {
  RelativeToNow: 'RelativeToNow',
  RelativeToNowWithoutAffix: 'RelativeToNowWithoutAffix',
  ShortDate: 'd MMM',
  ShortDateWithYear: 'd MMM yyyy',
  ShortDateWithDay: 'eee, d MMM',
  LongDate: 'd MMMM',
  LongDateWithDay: 'eeee, d MMMM',
  LongDateWithYear: 'd MMMM yyyy',
  LongDateWithDayAndYear: 'eeee, d MMMM yyyy',
  ShortMonthName: 'MMM',
  ShortMonthWithYear: 'MMM yyyy',
  LongMonthWithYear: 'MMMM yyyy',
  ShortDayName: 'eee',
  LongDayName: 'eeee',
} as const;

export type ZonedToLocalConversionMethod = 'IgnoreTimezone' | 'SameInstant';

const formatters = new Map<string, DateTimeFormatter>();

function formatterOf(pattern: string): DateTimeFormatter {
  const formatter = formatters.get(pattern) ?? formatterWithNames(pattern);
  formatters.set(pattern, formatter);
  return formatter;
}

function millisecondsFromNow(value: LocalDate | LocalDateTime | ZonedDateTime): number {
  const clock = boundClock();
  if (value instanceof ZonedDateTime) {
    return ChronoUnit.MILLIS.between(clock.instant(), value.toInstant());
  }
  if (value instanceof LocalDate) {
    const today = LocalDate.now(clock).atStartOfDay(clock.zone());
    return ChronoUnit.MILLIS.between(today, value.atStartOfDay(clock.zone()));
  }
  return ChronoUnit.MILLIS.between(clock.instant(), value.atZone(clock.zone()).toInstant());
}

export function formatDate(
  value: LocalDate | LocalDateTime | ZonedDateTime,
  format: string = StandardDateFormat.LongDate,
): string {
  switch (format) {
    case StandardDateFormat.RelativeToNow:
      return relativePhrase(millisecondsFromNow(value), { affix: true });
    case StandardDateFormat.RelativeToNowWithoutAffix:
      return relativePhrase(millisecondsFromNow(value), { affix: false });
    default:
      return value.format(formatterOf(format));
  }
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Without the date library: for "am" it would load the names of all months and days. */
export function formatTime(
  time: LocalTime | LocalDateTime | ZonedDateTime,
  pattern: 'h:mm a' | 'HH:mm' | 'h:mm' | 'h a' | 'ha' = 'h:mm a',
): string {
  const hour = time.hour();
  const parts: Readonly<Record<string, string>> = {
    HH: twoDigits(hour),
    h: String(hour % 12 || 12),
    mm: twoDigits(time.minute()),
    a: hour < 12 ? 'am' : 'pm',
  };
  return pattern.replace(/HH|h|mm|a/g, (part) => parts[part] ?? '');
}

export function formatDateTime(
  value: LocalDateTime | ZonedDateTime,
  dateFormat: string = StandardDateFormat.LongDate,
  timeFirst = true,
): string {
  const date = formatDate(value, dateFormat);
  const time = formatTime(value);
  return timeFirst ? `${time}, ${date}` : `${date}, ${time}`;
}

export function convertToLocalDateTime(
  value: ZonedDateTime,
  method: ZonedToLocalConversionMethod,
): LocalDateTime {
  return method === 'IgnoreTimezone'
    ? value.toLocalDateTime()
    : value.withZoneSameInstant(boundClock().zone()).toLocalDateTime();
}
