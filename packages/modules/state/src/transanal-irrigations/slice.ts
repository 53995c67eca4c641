import { registeredTypes } from '@ql/domain/registries';
import {
  irrigationTypeKey,
  transanalIrrigationType,
  type TransanalIrrigation,
  type TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';

import { oldestFirst, reducer } from '../kit';
import { assignmentChanged } from '../products/actions';
import { transanalIrrigationActions } from './actions';

export interface TransanalIrrigationState {
  /** At most one. */
  readonly available: readonly TransanalIrrigationType[];
  /** The earliest first. */
  readonly recorded: readonly TransanalIrrigation[];
}

const initial: TransanalIrrigationState = { available: [], recorded: [] };

const inOrder = (irrigations: readonly TransanalIrrigation[]) =>
  oldestFirst(irrigations, ({ whenIrrigated }) => whenIrrigated);

export const transanalIrrigationReducer = reducer<TransanalIrrigationState>(initial, (when) => {
  when(transanalIrrigationActions.loadTransanalIrrigations.success, (slice, irrigations) => ({
    ...slice,
    recorded: inOrder(irrigations),
  }));
  when(transanalIrrigationActions.recordTransanalIrrigation.success, (slice, irrigation) => ({
    ...slice,
    recorded: inOrder([...slice.recorded, irrigation]),
  }));
  when(assignmentChanged, (slice, { options: { pelvicDuradu, medication } }) => {
    const assigned = pelvicDuradu.transanalIrrigation ? [irrigationTypeKey(medication)] : [];
    return { ...slice, available: registeredTypes(assigned, transanalIrrigationType) };
  });
});
