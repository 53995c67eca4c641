// The texts in which times are sent. They differ only where seconds are zero.
import { DateTimeFormatter, ZoneOffset } from '@ql/core/dates';
import type { LocalDate, LocalDateTime, LocalTime, ZonedDateTime } from '@ql/core/dates';

/** 2024-03-05T08:00:00Z */
export const utcInstantText = (time: ZonedDateTime) => time.toInstant().toString();

/** 2024-03-05T08:00Z */
export const utcShortText = (time: ZonedDateTime) =>
  time.withZoneSameInstant(ZoneOffset.UTC).toString();

/** 2024-03-05T09:00+01:00 */
export const offsetText = (time: ZonedDateTime) => time.toOffsetDateTime().toString();

/** 2024-03-05T09:00 */
export const localDateTimeText = (time: LocalDateTime) => time.toString();

/** 2024-03-05T09:00:00 */
export const fullLocalDateTimeText = (time: LocalDateTime) =>
  time.format(DateTimeFormatter.ISO_LOCAL_DATE_TIME);

/** 2024-03-05 */
export const dateText = (date: LocalDate) => date.toString();

/** 09:00 */
export const timeOfDayText = (time: LocalTime) => time.format(DateTimeFormatter.ofPattern('HH:mm'));
