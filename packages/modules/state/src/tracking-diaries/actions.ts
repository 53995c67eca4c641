import type { TrackingDiaryReport } from '@ql/domain/printing';
import type {
  TrackingDiary,
  TrackingDiaryEntry,
  TrackingDiaryEntryRevision,
  TrackingDiaryType,
  WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';

import { action, asyncAction, type Extent, type Read } from '../kit';

export const trackingDiariesActions = {
  loadActiveDiaries: asyncAction<void, readonly TrackingDiary[]>(
    '@@tracking-diary/LOAD_ACTIVE_DIARIES',
  ),
  loadEntries: asyncAction<Extent, Read<TrackingDiaryEntry>>('@@tracking-diary/LOAD_ENTRIES'),
  startDiary: asyncAction<
    { readonly trackingDiaryType: TrackingDiaryType; readonly plan?: WeeklyTrackingPlan },
    TrackingDiary
  >('@@tracking-diary/START_DIARY'),
  addEntry: asyncAction<TrackingDiaryEntry, TrackingDiaryEntry>('@@tracking-diary/ADD_ENTRY'),
  updateEntry: asyncAction<
    { readonly entryId: string; readonly revision: TrackingDiaryEntryRevision },
    TrackingDiaryEntry
  >('@@tracking-diary/UPDATE_ENTRY'),
  removeEntry: asyncAction<string, TrackingDiaryEntry>('@@tracking-diary/REMOVE_ENTRY'),
  /** Today and the introduction are opened: has somebody started a diary, or recorded something? */
  lookForDiaries: action('@@tracking-diary/LOOK_FOR_DIARIES'),
  /** The diary is absent when the platform has none of the type. One that the phone had already brings no entries. */
  retrieveNewDiary: asyncAction<
    TrackingDiaryType,
    {
      readonly type: TrackingDiaryType;
      readonly newDiary?: TrackingDiary;
      readonly entries?: readonly TrackingDiaryEntry[];
    }
  >('@@tracking-diary/RETRIEVE_NEW_DIARY'),
  retrieveDiaryUpdates: asyncAction<
    string,
    {
      readonly diary: TrackingDiary;
      readonly updatedEntries: readonly TrackingDiaryEntry[];
      readonly hasNewPlans: boolean;
    }
  >('@@tracking-diary/RETRIEVE_DIARY_UPDATES'),
  updateDiaryPlan: asyncAction<
    { readonly diaryId: string; readonly updatedPlan: WeeklyTrackingPlan },
    { readonly diary: TrackingDiary; readonly updatedPlanId: string }
  >('@@tracking-diary/UPDATE_DIARY_PLAN'),
  availabilityChanged: action<readonly TrackingDiaryType[]>(
    '@@tracking-diary/AVAILABILITY_CHANGED',
  ),
  printDiary: action<TrackingDiaryReport>('@@tracking-diary/PRINT_DIARY'),
};
