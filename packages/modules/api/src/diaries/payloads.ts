import type { ZonedDateTime } from '@ql/core/dates';
import {
  isEntryDaySlotWhen,
  type Diary,
  type DiaryEntry,
  type FinishedDiary,
} from '@ql/domain/diaries';

import { dateText, localDateTimeText, toJson, utcShortText } from '../requests';

const ENTRIES_VERSION = 4;

export const diaryStartedApiSerialiser = ({ id, type, whenCreated, whenStarts }: Diary) => ({
  id,
  diaryType: type.key,
  whenCreated: utcShortText(whenCreated),
  whenStarts: dateText(whenStarts),
});

interface AbandonedDiary {
  readonly id: string;
  readonly whenAbandoned: ZonedDateTime;
}

export const diaryAbandonedApiSerialiser = ({ whenAbandoned }: AbandonedDiary) =>
  utcShortText(whenAbandoned);

function entryPayload({ id, type, when, responses }: DiaryEntry) {
  return {
    id,
    type: type.key,
    when: isEntryDaySlotWhen(when)
      ? { day: dateText(when.day), slotId: when.slot.id }
      : localDateTimeText(when),
    responses: [...responses].map(([questionId, response]) => ({
      questionId,
      response: toJson(response.value),
    })),
  };
}

export const finishedDiaryApiSerialiser = ({ whenFinished, entries }: FinishedDiary) => ({
  whenFinished: utcShortText(whenFinished),
  entries: { version: ENTRIES_VERSION, entries: entries.map(entryPayload) },
});
