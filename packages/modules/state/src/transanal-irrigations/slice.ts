/*
 * Keeps the irrigation type on offer beside the irrigations that were loaded or recorded. Loading
 * and recording replace only the records, and a changed assignment replaces only the offer, so
 * past irrigations remain when the type is no longer assigned.
 */
import { registeredTypes } from '@ql/domain/registries';
import {
  irrigationTypeKey,
  transanalIrrigationType,
  type TransanalIrrigation,
  type TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';

import { nothingRead, reducer, withRead, withRecord, type Records } from '../kit';
import { assignmentChanged } from '../products/actions';
import { transanalIrrigationActions } from './actions';

export interface TransanalIrrigationState {
  /** At most one. */
  readonly available: readonly TransanalIrrigationType[];
  readonly recorded: Records<TransanalIrrigation>;
}

const initial: TransanalIrrigationState = { available: [], recorded: nothingRead };

export const transanalIrrigationReducer = reducer<TransanalIrrigationState>(initial, (when) => {
  when(transanalIrrigationActions.loadTransanalIrrigations.success, (slice, read) => ({
    ...slice,
    recorded: withRead(slice.recorded, read),
  }));
  when(transanalIrrigationActions.recordTransanalIrrigation.success, (slice, irrigation) => ({
    ...slice,
    recorded: withRecord(slice.recorded, irrigation),
  }));
  // Builds the offer anew from the assignment: one key, derived from the medication, when
  // transanal irrigation is among the options, and otherwise an empty list, which withdraws an
  // earlier offer.
  when(assignmentChanged, (slice, { options: { pelvicDuradu, medication } }) => {
    const assigned = pelvicDuradu.transanalIrrigation ? [irrigationTypeKey(medication)] : [];
    return { ...slice, available: registeredTypes(assigned, transanalIrrigationType) };
  });
});
