import { IllegalArgumentError } from '@ql/core/errors';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { path, storedLocation, utcShortText, type PlatformClient } from '../requests';

function locationOf({ id, location }: CBTSymptomTracker) {
  if (!location) {
    throw new IllegalArgumentError(`Location not defined for CBT Symptom Tracker with ID: ${id}`);
  }
  return storedLocation(location);
}

interface SymptomObserved {
  readonly tracker: CBTSymptomTracker;
  readonly observationId: string;
}

export const symptomTrackersClient = ({ records }: PlatformClient) => ({
  recordSymptomTrackerStarted: records(
    'POST',
    (_, patient) => path`/patients/${patient}/conditions/mental-duradu/cbt-symptom-trackers`,
    ({ symptom, instructions, start }: CBTSymptomTracker) => ({
      name: symptom.name,
      situation: symptom.situation,
      instructions,
      whenStarted: utcShortText(start),
    }),
  ),

  recordSymptomTrackerStopped: records('PATCH', locationOf, ({ id, end }: CBTSymptomTracker) => {
    if (!end) {
      throw new IllegalArgumentError(`End not defined for CBT Symptom Tracker with ID: ${id}`);
    }
    return { whenStopped: utcShortText(end) };
  }),

  recordSymptomObservation: records(
    'PATCH',
    ({ tracker }) => path`${locationOf(tracker)}/observations`,
    ({ tracker, observationId }: SymptomObserved) => {
      const observation = tracker.observations.find(({ id }) => id === observationId);
      if (!observation) {
        throw new IllegalArgumentError(
          `Cannot find observation with ID ${observationId} on tracker ${tracker.id}`,
        );
      }
      const { whenObserved, intensity } = observation;
      return { whenObserved: utcShortText(whenObserved), intensity };
    },
  ),
});
