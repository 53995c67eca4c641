import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { oldestFirst, reducer } from '../kit';
import { assignmentChanged } from '../products/actions';
import { symptomTrackerActions } from './actions';

export interface SymptomTrackersState {
  readonly cbtSymptomTrackersAvailable: boolean;
  /** Running and stopped ones. */
  readonly cbtSymptomTrackers: readonly CBTSymptomTracker[];
}

const initial: SymptomTrackersState = {
  cbtSymptomTrackersAvailable: false,
  cbtSymptomTrackers: [],
};

function withChanged(
  slice: SymptomTrackersState,
  trackerId: string,
  change: (tracker: CBTSymptomTracker) => CBTSymptomTracker,
): SymptomTrackersState {
  if (!slice.cbtSymptomTrackers.some(({ id }) => id === trackerId)) {
    console.warn(`CBT Symptom Tracker for ID: ${trackerId} was not in the state.`);
    return slice;
  }
  const cbtSymptomTrackers = slice.cbtSymptomTrackers.map((tracker) =>
    tracker.id === trackerId ? change(tracker) : tracker,
  );
  return { ...slice, cbtSymptomTrackers };
}

export const cbtSymptomTrackerReducer = reducer<SymptomTrackersState>(initial, (when) => {
  when(symptomTrackerActions.loadCbtSymptomTrackers.success, (slice, cbtSymptomTrackers) => ({
    ...slice,
    cbtSymptomTrackers,
  }));
  when(symptomTrackerActions.startCbtSymptomTracker.success, (slice, tracker) => ({
    ...slice,
    cbtSymptomTrackers: [...slice.cbtSymptomTrackers, tracker],
  }));
  when(symptomTrackerActions.stopCbtSymptomTracker.success, (slice, { trackerId, whenStopped }) =>
    withChanged(slice, trackerId, (tracker) => ({ ...tracker, end: whenStopped })),
  );
  when(
    symptomTrackerActions.recordCbtSymptomObservation.success,
    (slice, { trackerId, observation }) =>
      withChanged(slice, trackerId, (tracker) => ({
        ...tracker,
        observations: oldestFirst(
          [...tracker.observations, observation],
          ({ whenObserved }) => whenObserved,
        ),
      })),
  );
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    cbtSymptomTrackersAvailable: options.mentalDuradu.cbtSymptomTrackers,
  }));
});
