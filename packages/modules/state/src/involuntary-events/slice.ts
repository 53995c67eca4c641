import {
  involuntaryEventType,
  type InvoluntaryEvent,
  type InvoluntaryEventType,
} from '@ql/domain/involuntary-events';
import { registeredTypes } from '@ql/domain/registries';

import { reducer } from '../kit';
import { assignmentChanged } from '../products/actions';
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
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    available: registeredTypes(options.involuntaryEvents, involuntaryEventType),
  }));
});
