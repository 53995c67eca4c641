import {
  whenItHappened,
  type InvoluntaryEvent,
  type InvoluntaryEventType,
} from '@ql/domain/involuntary-events';
import { createSelector } from 'reselect';

import { groupBy, keepingEqualLists, latestFirst, type RecordKind } from '../kit';
import type { RootState } from '../store';
import { involuntaryEventsActions } from './actions';

export const availableInvoluntaryEventTypesSelector = (state: RootState) =>
  state.involuntaryEvents.available;

/** The latest first. */
const involuntaryEventsSelector = createSelector(
  (state: RootState) => state.involuntaryEvents.involuntaryEvents.byId,
  (events) => latestFirst([...events.values()].toReversed(), whenItHappened),
);

export const involuntaryEventRecords: RecordKind<RootState, InvoluntaryEvent> = {
  recordsIn: (state) => state.involuntaryEvents.involuntaryEvents,
  load: involuntaryEventsActions.loadInvoluntaryEvents,
  listIn: involuntaryEventsSelector,
};

const involuntaryEventsByTypeSelector = createSelector(involuntaryEventsSelector, (events) =>
  groupBy(events, ({ type }) => type),
);

export const involuntaryEventsOfTypeSelector = createSelector(
  (state: RootState, type: InvoluntaryEventType) =>
    involuntaryEventsByTypeSelector(state).get(type),
  (events = []) => [...events],
  keepingEqualLists,
);

export const involuntaryEventByIdSelector = (state: RootState, id: string) =>
  state.involuntaryEvents.involuntaryEvents.byId.get(id);
