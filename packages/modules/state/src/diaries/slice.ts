import { IllegalStateError } from '@ql/core/errors';
import {
  diaryType,
  type Diary,
  type DiaryEntry,
  type DiaryType,
  type FinishedDiary,
  type FinishedDiaryOutline,
} from '@ql/domain/diaries';
import { registeredTypes } from '@ql/domain/registries';

import {
  mapBy,
  nothingRead,
  reducer,
  withEntry,
  without,
  withoutEntry,
  withRead,
  withRecord,
  type Records,
} from '../kit';
import { assignmentChanged } from '../products/actions';
import { diariesActions } from './actions';

export interface DiariesState {
  /** One for each type, by the type's key. Absent until they are loaded. */
  readonly active?: ReadonlyMap<string, Diary>;
  readonly finished: Records<FinishedDiaryOutline>;
  /** The finished ones that the patient has seen since the login, by their ids. */
  readonly opened: ReadonlyMap<string, FinishedDiary>;
  /** Absent until the clinic's products are known. */
  readonly available?: readonly DiaryType[];
}

const initial: DiariesState = { finished: nothingRead, opened: new Map() };

const typeKeyOf = ({ type }: Diary) => type.key;

const withActive = (slice: DiariesState, diary: Diary): DiariesState => ({
  ...slice,
  active: withEntry(slice.active ?? new Map(), typeKeyOf(diary), diary),
});

const withoutActive = (slice: DiariesState, diary: Diary): DiariesState => ({
  ...slice,
  active: withoutEntry(slice.active ?? new Map(), typeKeyOf(diary)),
});

const activeById = ({ active }: DiariesState, id: string) =>
  [...(active?.values() ?? [])].find((diary) => diary.id === id);

function withChangedEntries(
  slice: DiariesState,
  diaryId: string,
  change: (entries: readonly DiaryEntry[]) => readonly DiaryEntry[],
): DiariesState {
  const diary = activeById(slice, diaryId);
  if (!diary) throw new IllegalStateError(`Diary with id ${diaryId} cannot be found`);
  return withActive(slice, { ...diary, entries: change(diary.entries) });
}

export const diariesReducer = reducer<DiariesState>(initial, (when) => {
  when(diariesActions.loadActiveDiaries.success, (slice, diaries) => ({
    ...slice,
    active: mapBy(diaries, typeKeyOf),
  }));
  when(diariesActions.loadFinishedDiaries.success, (slice, read) => ({
    ...slice,
    finished: withRead(slice.finished, read),
  }));
  when(diariesActions.openFinishedDiary.success, (slice, diary) => ({
    ...slice,
    opened: withEntry(slice.opened, diary.id, diary),
  }));
  when(diariesActions.startDiary.success, (slice, { diary }) => {
    if (slice.active) return withActive(slice, diary);
    throw new IllegalStateError('Expected active diaries to be populated already');
  });
  // Of what a screen has sent only the change counts: the rest may be old.
  when(diariesActions.amendDiaryTargetDuration.success, (slice, { id, targetDuration }) => {
    const diary = activeById(slice, id);
    return diary ? withActive(slice, { ...diary, targetDuration }) : slice;
  });
  when(diariesActions.finishDiary.success, (slice, diary) => ({
    ...withoutActive(slice, diary),
    finished: withRecord(slice.finished, diary),
    opened: withEntry(slice.opened, diary.id, diary),
  }));
  when(diariesActions.abandonDiary.success, withoutActive);
  when(diariesActions.addEntries.success, (slice, { diaryId, addedEntries }) =>
    withChangedEntries(slice, diaryId, (entries) => [...entries, ...addedEntries]),
  );
  when(diariesActions.updateEntries.success, (slice, { diaryId, updatedEntries }) => {
    const updated = mapBy(updatedEntries, ({ id }) => id);
    return withChangedEntries(slice, diaryId, (entries) =>
      entries.map((entry) => updated.get(entry.id) ?? entry),
    );
  });
  when(diariesActions.deleteEntries.success, (slice, { diaryId, deletedEntryIds }) =>
    withChangedEntries(slice, diaryId, (entries) =>
      without(entries, ({ id }) => deletedEntryIds.includes(id)),
    ),
  );
  when(diariesActions.diaryViewed.success, (slice, { diary: { id, whenLastSeen } }) => {
    const diary = activeById(slice, id);
    if (diary) return withActive(slice, { ...diary, whenLastSeen });
    const finished = slice.opened.get(id);
    if (!finished) return slice;
    return { ...slice, opened: withEntry(slice.opened, id, { ...finished, whenLastSeen }) };
  });
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    available: registeredTypes(options.diaries, diaryType),
  }));
});
