import type {
  TransanalIrrigation,
  TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';

import { oldestFirst, reducer } from '../kit';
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
  when(transanalIrrigationActions.availabilityChanged, (slice, available) => ({
    ...slice,
    available,
  }));
  when(transanalIrrigationActions.reset, () => initial);
});
