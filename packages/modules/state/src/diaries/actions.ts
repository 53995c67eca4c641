import type { Period, ZonedDateTime } from '@ql/core/dates';
import type {
  Diary,
  DiaryEntry,
  DiaryType,
  FinishedDiary,
  FinishedDiaryOutline,
} from '@ql/domain/diaries';

import { action, asyncAction, type Extent, type Read } from '../kit';

export interface DiaryStart {
  /** How the view of the new diary opens, if it does. */
  readonly startNavigationActionType?: 'NAVIGATE' | 'REPLACE';
  readonly targetDuration?: Period;
}

export const diariesActions = {
  abandonDiary: asyncAction<Diary, Diary>('@@diary/ABANDON_DIARY'),
  addEntries: asyncAction<
    { readonly diaryId: string; readonly entries: readonly DiaryEntry[] },
    { readonly diaryId: string; readonly addedEntries: readonly DiaryEntry[] }
  >('@@diary/ADD_ENTRY'),
  amendDiaryTargetDuration: asyncAction<
    { readonly diary: Diary; readonly newDuration?: Period },
    Diary
  >('@@diary/AMEND_TARGET_DURATION'),
  deleteEntries: asyncAction<
    { readonly diaryId: string; readonly entryIds: readonly string[] },
    { readonly diaryId: string; readonly deletedEntryIds: readonly string[] }
  >('@@diary/DELETE_ENTRY'),
  diaryViewed: asyncAction<
    Diary,
    { readonly diary: Diary; readonly whenLastViewed: ZonedDateTime }
  >('@@diary/DIARY_VIEWED'),
  finishDiary: asyncAction<Diary, FinishedDiary>('@@diary/FINISH_DIARY'),
  loadActiveDiaries: asyncAction<void, readonly Diary[]>('@@diary/LOAD_ACTIVE_DIARIES'),
  loadFinishedDiaries: asyncAction<Extent, Read<FinishedDiaryOutline>>(
    '@@diary/LOAD_FINISHED_DIARIES',
  ),
  openFinishedDiary: asyncAction<string, FinishedDiary>('@@diary/OPEN_FINISHED_DIARY'),
  printDiary: action<Diary>('@@diary/PRINT_DIARY'),
  startDiary: asyncAction<
    DiaryStart & { readonly diaryType: DiaryType },
    DiaryStart & { readonly diary: Diary }
  >('@@diary/START_DIARY'),
  updateEntries: asyncAction<
    { readonly diaryId: string; readonly entries: readonly DiaryEntry[] },
    { readonly diaryId: string; readonly updatedEntries: readonly DiaryEntry[] }
  >('@@diary/UPDATE_ENTRY'),
};
