import { createSelector } from 'reselect';

import type { RootState } from '../store';

export const medicationStateSelector = (state: RootState) => state.medication;
export const userMedicationSelector = (state: RootState) => state.medication.userMedication;

export const pendingAdministrationsSelector = (state: RootState) =>
  state.medication.pendingAdministrations;

export const administrationsSelector = createSelector(
  (state: RootState) => state.medication.administrations,
  (administrations) => [...administrations.values()],
);
