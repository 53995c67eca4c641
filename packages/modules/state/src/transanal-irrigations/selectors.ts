/*
 * Reads irrigations out of the root state: the type on offer, a single record by its id, and the
 * whole list in order of time. The list is memoised on the byId map, so it is sorted again only
 * after a reducer has put another map in its place.
 */
import type { TransanalIrrigation } from '@ql/domain/transanal-irrigations';
import { createSelector } from 'reselect';

import { latestFirst, type RecordKind } from '../kit';
import type { RootState } from '../store';
import { transanalIrrigationActions } from './actions';

/**
 * Undefined while no type is available.
 */
export const offeredIrrigationTypeSelector = (state: RootState) =>
  state.transanalIrrigations.available[0];

/** The latest first. */
const transanalIrrigationsSelector = createSelector(
  (state: RootState) => state.transanalIrrigations.recorded.byId,
  (recorded) =>
    latestFirst([...recorded.values()].toReversed(), ({ whenIrrigated }) => whenIrrigated),
);

export const transanalIrrigationRecords: RecordKind<RootState, TransanalIrrigation> = {
  recordsIn: ({ transanalIrrigations }) => transanalIrrigations.recorded,
  load: transanalIrrigationActions.loadTransanalIrrigations,
  listIn: transanalIrrigationsSelector,
};

export const transanalIrrigationByIdSelector = (state: RootState, id: string) =>
  state.transanalIrrigations.recorded.byId.get(id);
