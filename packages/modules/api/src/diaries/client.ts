import type { ZonedDateTime } from '@ql/core/dates';
import {
  isEntryDaySlotWhen,
  type Diary,
  type DiaryEntry,
  type FinishedDiary,
} from '@ql/domain/diaries';

import {
  dateText,
  localDateTimeText,
  path,
  toJson,
  utcShortText,
  type FileToUpload,
  type PlatformClient,
} from '../requests';

interface AbandonedDiary {
  readonly id: string;
  readonly whenAbandoned: ZonedDateTime;
}

interface FinishedDiaryWithFile {
  readonly finishedDiary: FinishedDiary;
  readonly file: FileToUpload;
}

const ENTRIES_VERSION = 4;

const entryPayload = ({ id, type, when, responses }: DiaryEntry) => ({
  id,
  type: type.key,
  when: isEntryDaySlotWhen(when)
    ? { day: dateText(when.day), slotId: when.slot.id }
    : localDateTimeText(when),
  responses: [...responses].map(([questionId, response]) => ({
    questionId,
    response: toJson(response.value),
  })),
});

export const diariesClient = ({ records, uploads }: PlatformClient) => ({
  recordStartedDiary: records(
    'POST',
    (_, patient) => path`/patients/${patient}/diaries`,
    ({ id, type, whenCreated, whenStarts }: Diary) => ({
      id,
      diaryType: type.key,
      whenCreated: utcShortText(whenCreated),
      whenStarts: dateText(whenStarts),
    }),
  ),

  recordAbandonedDiary: records(
    'POST',
    ({ id }, patient) => path`/patients/${patient}/diaries/${id}/abandon`,
    ({ whenAbandoned }: AbandonedDiary) => utcShortText(whenAbandoned),
  ),

  recordFinishedDiary: uploads(({ finishedDiary, file }: FinishedDiaryWithFile, patient) => ({
    path: path`/patients/${patient}/diaries/${finishedDiary.id}/finish`,
    file,
    data: {
      whenFinished: utcShortText(finishedDiary.whenFinished),
      entries: { version: ENTRIES_VERSION, entries: finishedDiary.entries.map(entryPayload) },
    },
    deleteFileAfter: true,
  })),
});
