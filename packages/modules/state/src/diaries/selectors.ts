import { diaryTypes, type FinishedDiaryOutline } from '@ql/domain/diaries';
import { createSelector } from 'reselect';

import { byPlaceAmong, latestFirst, type RecordKind } from '../kit';
import type { RootState } from '../store';
import { diariesActions } from './actions';

export const activeDiariesSelector = (state: RootState) => state.diaries.active;

/** The latest first. */
export const finishedDiaryRecords: RecordKind<RootState, FinishedDiaryOutline> = {
  recordsIn: ({ diaries }) => diaries.finished,
  load: diariesActions.loadFinishedDiaries,
  listIn: createSelector(
    ({ diaries }: RootState) => diaries.finished.byId,
    (finished) => latestFirst([...finished.values()], ({ whenFinished }) => whenFinished),
  ),
};

export const availableDiaryTypesSelector = (state: RootState) => state.diaries.available;

export const activeDiaryByIdSelector = (state: RootState, id: string) =>
  [...(state.diaries.active?.values() ?? [])].find((diary) => diary.id === id);

export const diaryByIdSelector = (state: RootState, id: string) =>
  activeDiaryByIdSelector(state, id) ?? state.diaries.opened.get(id);

/** In the order of display. */
export const orderedAvailableDiaryTypesSelector = createSelector(
  availableDiaryTypesSelector,
  (available) =>
    available?.toSorted(
      byPlaceAmong(
        diaryTypes().map(({ key }) => key),
        ({ key }) => key,
        (key) => `The diary type ${key} is not registered in app config`,
      ),
    ),
);

/** In the order of display, as long as they are known. */
export const orderedActiveDiariesSelector = createSelector(
  activeDiariesSelector,
  (active) => active && diaryTypes().flatMap(({ key }) => active.get(key) ?? []),
);

/** Those that the patient may begin: one diary of each type is open at a time. */
export const startableDiaryTypesSelector = createSelector(
  activeDiariesSelector,
  orderedAvailableDiaryTypesSelector,
  (active, available) => active && available?.filter(({ key }) => !active.has(key)),
);
