import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { createSelector } from 'reselect';

import { latestFirst, type RecordKind } from '../kit';
import type { RootState } from '../store';
import { symptomTrackerActions } from './actions';

const symptomTrackersSelector = createSelector(
  (state: RootState) => state.mentalDuradu.cbtSymptomTrackers.byId,
  (trackers) => [...trackers.values()],
);

export const symptomTrackerRecords: RecordKind<RootState, CBTSymptomTracker> = {
  recordsIn: ({ mentalDuradu }) => mentalDuradu.cbtSymptomTrackers,
  load: symptomTrackerActions.loadCbtSymptomTrackers,
  listIn: symptomTrackersSelector,
};

function latestActivity({ start, observations }: CBTSymptomTracker) {
  const times = observations.map(({ whenObserved }) => whenObserved);
  return times.reduce((latest, time) => (time.isAfter(latest) ? time : latest), start);
}

/** The one that was observed last comes first. */
export const activeSymptomTrackersSelector = createSelector(symptomTrackersSelector, (trackers) =>
  latestFirst(
    trackers.filter(({ end }) => !end),
    latestActivity,
  ),
);

/** The one that ended last comes first. */
export const inactiveSymptomTrackersSelector = createSelector(symptomTrackersSelector, (trackers) =>
  latestFirst(
    trackers.filter(({ end }) => end),
    ({ start, end = start }) => end,
  ),
);

export const symptomTrackerWithIdSelector = (state: RootState, id: string) =>
  state.mentalDuradu.cbtSymptomTrackers.byId.get(id);
