import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { createSelector } from 'reselect';

import { latestFirst } from '../kit';
import type { RootState } from '../store';

export const symptomTrackersSelector = (state: RootState) => state.mentalDuradu.cbtSymptomTrackers;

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
  symptomTrackersSelector(state).find((tracker) => tracker.id === id);
