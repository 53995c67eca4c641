import { IllegalArgumentError } from '@ql/core/errors';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { storedLocation, utcShortText, type ApiPath } from '../requests';

export const startedSymptomTrackerPayload = (tracker: CBTSymptomTracker) => ({
  name: tracker.symptom.name,
  situation: tracker.symptom.situation,
  instructions: tracker.instructions,
  whenStarted: utcShortText(tracker.start),
});

export function stoppedSymptomTrackerPayload({ id, end }: CBTSymptomTracker) {
  if (!end) {
    throw new IllegalArgumentError(`End not defined for CBT Symptom Tracker with ID: ${id}`);
  }
  return { whenStopped: utcShortText(end) };
}

export function locationOfTracker({ id, location }: CBTSymptomTracker): ApiPath {
  if (!location) {
    throw new IllegalArgumentError(`Location not defined for CBT Symptom Tracker with ID: ${id}`);
  }
  return storedLocation(location);
}

export interface SymptomObserved {
  readonly tracker: CBTSymptomTracker;
  readonly observationId: string;
}

export function symptomObservationPayload({ tracker, observationId }: SymptomObserved) {
  const observation = tracker.observations.find(({ id }) => id === observationId);
  if (!observation) {
    throw new IllegalArgumentError(
      `Cannot find observation with ID ${observationId} on tracker ${tracker.id}`,
    );
  }
  const { whenObserved, intensity } = observation;
  return { whenObserved: utcShortText(whenObserved), intensity };
}
