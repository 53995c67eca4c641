import { answeredDoses, schedulesOf } from '@ql/domain/medication';
import { createSelector } from 'reselect';

import type { RootState } from '../store';

export const medicationStateSelector = (state: RootState) => state.medication;
export const userMedicationSelector = (state: RootState) => state.medication.userMedication;

/** A schedule goes on, and can be ended, when the clinic has withdrawn the feature. */
export const hasMedicationSelector = ({ medication: { available, userMedication } }: RootState) =>
  available || schedulesOf(userMedication).some(({ endDate }) => !endDate);

export const pendingAdministrationsSelector = (state: RootState) =>
  state.medication.pendingAdministrations;

export const administrationsSelector = createSelector(
  (state: RootState) => state.medication.administrations,
  (administrations) => [...administrations.values()],
);

/** Tells of a dose whether it has been answered, as far as records are loaded. */
export const answeredDosesSelector = createSelector(
  [administrationsSelector, userMedicationSelector],
  (administrations, userMedication) => answeredDoses(administrations, schedulesOf(userMedication)),
);
