import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { oldestFirst, reducer } from '../kit';
import { mentalDuraduActions } from './actions';

export interface MentalDuraduState {
  readonly cbtSymptomTrackersAvailable: boolean;
  /** Running and stopped ones. */
  readonly cbtSymptomTrackers: readonly CBTSymptomTracker[];
}

const initial: MentalDuraduState = { cbtSymptomTrackersAvailable: false, cbtSymptomTrackers: [] };

function withChanged(
  slice: MentalDuraduState,
  trackerId: string,
  change: (tracker: CBTSymptomTracker) => CBTSymptomTracker,
): MentalDuraduState {
  if (!slice.cbtSymptomTrackers.some(({ id }) => id === trackerId)) {
    console.warn(`CBT Symptom Tracker for ID: ${trackerId} was not in the state.`);
    return slice;
  }
  const cbtSymptomTrackers = slice.cbtSymptomTrackers.map((tracker) =>
    tracker.id === trackerId ? change(tracker) : tracker,
  );
  return { ...slice, cbtSymptomTrackers };
}

export const cbtSymptomTrackerReducer = reducer<MentalDuraduState>(initial, (when) => {
  when(mentalDuraduActions.loadCbtSymptomTrackers.success, (slice, cbtSymptomTrackers) => ({
    ...slice,
    cbtSymptomTrackers,
  }));
  when(mentalDuraduActions.startCbtSymptomTracker.success, (slice, tracker) => ({
    ...slice,
    cbtSymptomTrackers: [...slice.cbtSymptomTrackers, tracker],
  }));
  when(mentalDuraduActions.stopCbtSymptomTracker.success, (slice, { trackerId, whenStopped }) =>
    withChanged(slice, trackerId, (tracker) => ({ ...tracker, end: whenStopped })),
  );
  when(
    mentalDuraduActions.recordCbtSymptomObservation.success,
    (slice, { trackerId, observation }) =>
      withChanged(slice, trackerId, (tracker) => ({
        ...tracker,
        observations: oldestFirst(
          [...tracker.observations, observation],
          ({ whenObserved }) => whenObserved,
        ),
      })),
  );
  when(
    mentalDuraduActions.cbtSymptomTrackersAvailabilityChanged,
    (slice, cbtSymptomTrackersAvailable) => ({ ...slice, cbtSymptomTrackersAvailable }),
  );
  when(mentalDuraduActions.reset, () => initial);
});
