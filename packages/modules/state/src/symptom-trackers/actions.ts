import type { ZonedDateTime } from '@ql/core/dates';
import type { CBTSymptomObservation, CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { asyncAction, type Extent, type Read } from '../kit';

interface Observed {
  readonly trackerId: string;
  readonly observation: CBTSymptomObservation;
}

interface Stopped {
  readonly trackerId: string;
  readonly whenStopped: ZonedDateTime;
}

interface NewTracker {
  readonly instructions?: string;
  readonly name: string;
  readonly situation: string;
  readonly whenStarted: ZonedDateTime;
}

export const symptomTrackerActions = {
  loadCbtSymptomTrackers: asyncAction<Extent, Read<CBTSymptomTracker>>(
    '@@mental-duradu/LOAD_CBT_SYMPTOM_TRACKERS',
  ),
  recordCbtSymptomObservation: asyncAction<Observed, Observed>(
    '@@mental-duradu/RECORD_CBT_SYMPTOM_OBSERVATION',
  ),
  stopCbtSymptomTracker: asyncAction<Stopped, Stopped>('@@mental-duradu/STOP_CBT_SYMPTOM_TRACKER'),
  startCbtSymptomTracker: asyncAction<NewTracker, CBTSymptomTracker>(
    '@@mental-duradu/START_CBT_SYMPTOM_TRACKER',
  ),
};
