import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import { SyncItemType } from '@ql/domain/outbox';
import { recordForPlatform } from '@ql/persistence/outbox';
import {
  StoredCBTSymptomObservation,
  StoredCBTSymptomTracker,
} from '@ql/persistence/symptom-trackers';
import { random } from '@ql/platform/random';
import { symptomTrackerActions } from '@ql/state/symptom-trackers';

import type { SagaDependencies } from '../start-up';
import { answer, keepRecords } from '../workflows';

const unknownTracker = (id: string) =>
  new IllegalStateError(`No Symptom Tracker found for ID ${id}`);

/** Keeps the symptoms that the patient follows, and tells the clinic of every change. */
export function* symptomTrackersSaga({
  database,
  clock,
}: Pick<SagaDependencies, 'database' | 'clock'>) {
  yield* keepRecords(
    { database, clock },
    {
      type: StoredCBTSymptomTracker,
      itemType: SyncItemType.CBTSymptomTracker_Start,
      load: symptomTrackerActions.loadCbtSymptomTrackers,
      record: symptomTrackerActions.startCbtSymptomTracker,
      make: ({ whenStarted, instructions, ...symptom }) => ({
        id: random.uuid(),
        symptom,
        instructions,
        start: whenStarted,
        observations: [],
      }),
    },
  );

  yield* answer(symptomTrackerActions.stopCbtSymptomTracker, 'every', function* (stopped) {
    const { trackerId, whenStopped } = stopped;
    const stored = database.object(StoredCBTSymptomTracker, trackerId);
    if (!stored) throw unknownTracker(trackerId);
    if (stored.end) {
      throw new IllegalArgumentError(`Symptom Tracker for ID ${trackerId} has already ended`);
    }
    recordForPlatform(database, clock, (queue) => {
      database.set(StoredCBTSymptomTracker, trackerId, { end: whenStopped.toString() });
      queue(SyncItemType.CBTSymptomTracker_Stop, trackerId);
    });
    return stopped;
  });

  yield* answer(symptomTrackerActions.recordCbtSymptomObservation, 'every', function* (observed) {
    const { trackerId, observation } = observed;
    recordForPlatform(database, clock, (queue) => {
      const row = StoredCBTSymptomObservation.from(observation);
      const isKept = database.append(StoredCBTSymptomTracker, trackerId, 'observations', [row]);
      if (!isKept) throw unknownTracker(trackerId);
      queue(SyncItemType.CBTSymptomObservation, observation.id);
    });
    return observed;
  });
}
