import type { LocalDate, LocalDateTime } from '@ql/core/dates';
import { isFinishedDiary, labelOfDay, type Diary } from '@ql/domain/diaries';

export const HOURS = 12;

/** At noon sharp it is still morning. */
function halfDayOf(time: LocalDateTime): LocalDateTime {
  const midnight = time.toLocalDate().atStartOfDay();
  const noon = midnight.plusHours(HOURS);
  return time.isAfter(noon) ? noon : midnight;
}

/** That of the finish, or the current one. After a flight west the first day may be to come. */
export function latestHalfDay(diary: Diary, now: LocalDateTime): LocalDateTime {
  const first = diary.whenStarts.atStartOfDay();
  const last = halfDayOf(isFinishedDiary(diary) ? diary.whenFinished.toLocalDateTime() : now);
  return last.isBefore(first) ? first : last;
}

/** "Day 3 of 14, Yesterday - PM". */
function labelOf(diary: Diary, start: LocalDateTime, today: LocalDate): string {
  const day = labelOfDay(diary, start.toLocalDate(), today, 'eee dd MMM');
  return `${day} - ${start.hour() < HOURS ? 'AM' : 'PM'}`;
}

/** By their beginnings as text, up to the last one. */
export function halfDaysOf(diary: Diary, last: LocalDateTime, today: LocalDate) {
  const items: { readonly label: string; readonly value: string }[] = [];
  for (
    let start = diary.whenStarts.atStartOfDay();
    !start.isAfter(last);
    start = start.plusHours(HOURS)
  ) {
    items.push({ label: labelOf(diary, start, today), value: start.toString() });
  }
  return items;
}
