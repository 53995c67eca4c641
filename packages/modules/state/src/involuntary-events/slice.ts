import {
  involuntaryEventType,
  type InvoluntaryEvent,
  type InvoluntaryEventType,
} from '@ql/domain/involuntary-events';
import { registeredTypes } from '@ql/domain/registries';

import { nothingRead, reducer, withRead, withRecord, type Records } from '../kit';
import { assignmentChanged } from '../products/actions';
import { involuntaryEventsActions } from './actions';

export interface InvoluntaryEventsState {
  readonly available: readonly InvoluntaryEventType[];
  readonly involuntaryEvents: Records<InvoluntaryEvent>;
}

const initial: InvoluntaryEventsState = { available: [], involuntaryEvents: nothingRead };

export const involuntaryEventsReducer = reducer<InvoluntaryEventsState>(initial, (when) => {
  when(involuntaryEventsActions.loadInvoluntaryEvents.success, (slice, read) => ({
    ...slice,
    involuntaryEvents: withRead(slice.involuntaryEvents, read),
  }));
  when(involuntaryEventsActions.recordInvoluntaryEvent.success, (slice, event) => ({
    ...slice,
    involuntaryEvents: withRecord(slice.involuntaryEvents, event),
  }));
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    available: registeredTypes(options.involuntaryEvents, involuntaryEventType),
  }));
});
