import { whenItHappened, type InvoluntaryEventType } from '@ql/domain/involuntary-events';
import { createSelector } from 'reselect';

import { groupBy, keepingEqualLists, latestFirst } from '../kit';
import type { RootState } from '../store';

export const availableInvoluntaryEventTypesSelector = (state: RootState) =>
  state.involuntaryEvents.available;

/** The latest first. */
export const involuntaryEventsSelector = createSelector(
  (state: RootState) => state.involuntaryEvents.involuntaryEvents,
  (events) => latestFirst(events.toReversed(), whenItHappened),
);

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
  state.involuntaryEvents.involuntaryEvents.find((event) => event.id === id);
