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

/** Those of which nobody can say yet whether a diary is kept. */
export const unknownDiaryTypesSelector = ({ trackingDiaries }: RootState) => {
  const { available, active, unstarted } = trackingDiaries;
  return available.filter((type) => !active?.has(type.key) && !unstarted.includes(type));
};

export const isLookingForDiariesSelector = (state: RootState) =>
  state.trackingDiaries.retrievingNewDiaryTaskCount > 0;

/** Who may have given an injection, the user first. */
export const administeredByOptionsSelector = createSelector(userSelector, (user) => {
  const people = user ? [user, user.patient, ...user.carers] : [];
  return [...new Set(people.map(({ identity }) => identity.name))];
});
