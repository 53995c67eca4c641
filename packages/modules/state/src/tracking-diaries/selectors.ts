import type { TrackingDiaryEntry } from '@ql/domain/tracking-diaries';
import { createSelector } from 'reselect';

import { oldestFirst, type RecordKind } from '../kit';
import type { RootState } from '../store';
import { userSelector } from '../user';
import { trackingDiariesActions } from './actions';

export const activeTrackingDiariesSelector = (state: RootState) => state.trackingDiaries.active;

/** The oldest first, without the removed ones. */
export const trackingEntryRecords: RecordKind<RootState, TrackingDiaryEntry> = {
  recordsIn: ({ trackingDiaries }) => trackingDiaries.entries,
  load: trackingDiariesActions.loadEntries,
  listIn: createSelector(
    ({ trackingDiaries }: RootState) => trackingDiaries.entries.byId,
    (entries) => oldestFirst([...entries.values()], ({ revisions: [{ when }] }) => when),
  ),
};

export const activeTrackingDiaryByTypeSelector = (state: RootState, typeKey: string) =>
  state.trackingDiaries.active?.get(typeKey);
export const activeTrackingDiaryByIdSelector = (state: RootState, id: string) =>
  [...(state.trackingDiaries.active?.values() ?? [])].find((diary) => diary.id === id);

export const unstartedDiaryTypesSelector = (state: RootState) => state.trackingDiaries.unstarted;

/** Somebody may have started one on another phone since the platform was asked. */
export const missingDiaryTypesSelector = ({ trackingDiaries }: RootState) =>
  trackingDiaries.available.filter(({ key }) => !trackingDiaries.active?.has(key));

export const isLookingForDiariesSelector = (state: RootState) =>
  state.trackingDiaries.retrievingNewDiaryTaskCount > 0;

/** Who may have given an injection, the user first. */
export const administeredByOptionsSelector = createSelector(userSelector, (user) => {
  const people = user ? [user, user.patient, ...user.carers] : [];
  return [...new Set(people.map(({ identity }) => identity.name))];
});
