import type { InvoluntaryEvent, InvoluntaryEventType } from '@ql/domain/involuntary-events';

import { reducer } from '../kit';
import { involuntaryEventsActions } from './actions';

export interface InvoluntaryEventsState {
  readonly available: readonly InvoluntaryEventType[];
  readonly involuntaryEvents: readonly InvoluntaryEvent[];
}

const initial: InvoluntaryEventsState = { available: [], involuntaryEvents: [] };

export const involuntaryEventsReducer = reducer<InvoluntaryEventsState>(initial, (when) => {
  when(involuntaryEventsActions.loadInvoluntaryEvents.success, (slice, involuntaryEvents) => ({
    ...slice,
    involuntaryEvents,
  }));
  when(involuntaryEventsActions.recordInvoluntaryEvent.success, (slice, event) => ({
    ...slice,
    involuntaryEvents: [...slice.involuntaryEvents, event],
  }));
  when(involuntaryEventsActions.availabilityChanged, (slice, available) => ({
    ...slice,
    available,
  }));
  when(involuntaryEventsActions.reset, () => initial);
});
