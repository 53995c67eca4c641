import { formatDate, formatTime, StandardDateFormat } from '@ql/core/formatting';
import { isEntryDaySlotWhen, type DiaryEntry } from '@ql/domain/diaries';

export const longDate = (date: Parameters<typeof formatDate>[0]) =>
  formatDate(date, StandardDateFormat.LongDateWithDayAndYear);

export const timeOf = ({ when }: DiaryEntry) =>
  isEntryDaySlotWhen(when) ? when.slot.id : formatTime(when);
