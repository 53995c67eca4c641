import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { nothingRead, oldestFirst, reducer, withRead, withRecord, type Records } from '../kit';
import { assignmentChanged } from '../products/actions';
import { symptomTrackerActions } from './actions';

export interface SymptomTrackersState {
  readonly cbtSymptomTrackersAvailable: boolean;
  /** Running and stopped ones. Until all is read they have their latest observations. */
  readonly cbtSymptomTrackers: Records<CBTSymptomTracker>;
}

const initial: SymptomTrackersState = {
  cbtSymptomTrackersAvailable: false,
  cbtSymptomTrackers: nothingRead,
};

function withOlderObservations(held: CBTSymptomTracker, read: CBTSymptomTracker) {
  const known = new Set(held.observations.map(({ id }) => id));
  const older = read.observations.filter(({ id }) => !known.has(id));
  return older.length === 0 ? held : { ...held, observations: [...older, ...held.observations] };
}

function withChanged(
  slice: SymptomTrackersState,
  trackerId: string,
  change: (tracker: CBTSymptomTracker) => CBTSymptomTracker,
): SymptomTrackersState {
  const tracker = slice.cbtSymptomTrackers.byId.get(trackerId);
  if (!tracker) {
    console.warn(`CBT Symptom Tracker for ID: ${trackerId} was not in the state.`);
    return slice;
  }
  return { ...slice, cbtSymptomTrackers: withRecord(slice.cbtSymptomTrackers, change(tracker)) };
}

export const cbtSymptomTrackerReducer = reducer<SymptomTrackersState>(initial, (when) => {
  when(symptomTrackerActions.loadCbtSymptomTrackers.success, (slice, read) => ({
    ...slice,
    cbtSymptomTrackers: withRead(slice.cbtSymptomTrackers, read, withOlderObservations),
  }));
  when(symptomTrackerActions.startCbtSymptomTracker.success, (slice, tracker) => ({
    ...slice,
    cbtSymptomTrackers: withRecord(slice.cbtSymptomTrackers, tracker),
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
