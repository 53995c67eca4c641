import { createSelector } from 'reselect';

import type { RootState } from '../store';

export const offeredIrrigationTypeSelector = (state: RootState) =>
  state.transanalIrrigations.available[0];

/** The latest first. */
export const transanalIrrigationsSelector = createSelector(
  (state: RootState) => state.transanalIrrigations.recorded,
  (recorded) => recorded.toReversed(),
);

export const transanalIrrigationByIdSelector = (state: RootState, id: string) =>
  state.transanalIrrigations.recorded.find((irrigation) => irrigation.id === id);
