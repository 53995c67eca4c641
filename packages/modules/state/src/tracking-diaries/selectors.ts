import { createSelector } from 'reselect';

import type { RootState } from '../store';
import { userSelector } from '../user';

export const activeTrackingDiariesSelector = (state: RootState) => state.trackingDiaries.active;
export const trackingDiaryEntriesSelector = (state: RootState) => state.trackingDiaries.entries;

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
