import { isFinishedDiary, type Diary, type DiaryEntry } from '@ql/domain/diaries';

import { eventActionsOf } from '../analytics';

const event = eventActionsOf('diaries');

const describeTarget = ({ targetDuration }: Diary) => targetDuration?.toString() ?? 'NO_LIMIT';

/** Without a diary from before it has just been started. */
export const targetSet = event('SetTargetDuration', (diary: Diary, before?: Diary) => ({
  diary_type: diary.type.key,
  diary_target_duration: describeTarget(diary),
  previous_diary_target_duration: before ? describeTarget(before) : null,
}));

const parametersOf = ({ id, type }: Diary, entry: DiaryEntry) => ({
  diary_id: id,
  diary_type: type.key,
  entry_id: entry.id,
  entry_type: entry.type.key,
});

export const entryAdded = event('AddDiaryEntry', parametersOf);
export const entryUpdated = event('UpdateDiaryEntry', parametersOf);
export const entryDeleted = event('DeleteDiaryEntry', parametersOf);

export const diaryPrinted = event('PrintDiary', (diary: Diary, isMade: boolean) => ({
  diary_type: diary.type.key,
  diary_finished: String(isFinishedDiary(diary)),
  pdf_generated: String(isMade),
}));
