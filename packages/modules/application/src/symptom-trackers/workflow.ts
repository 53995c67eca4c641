import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import type { CBTSymptomObservation } from '@ql/domain/symptom-trackers';
import { recordForPlatform } from '@ql/persistence/outbox';
import {
  StoredCBTSymptomObservation,
  StoredCBTSymptomTracker,
} from '@ql/persistence/symptom-trackers';
import { random } from '@ql/platform/random';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { symptomTrackerActions } from '@ql/state/symptom-trackers';

import type { SagaDependencies } from '../start-up';
import { answer, answerForNewRecords, answerForRecords, inStretches, putAfter } from '../workflows';

/** As many observations as a strip shows at first. */
const LATEST = 30;

const PORTION = 200;

const unknownTracker = (id: string) =>
  new IllegalStateError(`No Symptom Tracker found for ID ${id}`);

/** Keeps the symptoms that the patient follows, and tells the clinic of every change. */
export function* symptomTrackersSaga({
  database,
  clock,
}: Pick<SagaDependencies, 'database' | 'clock'>) {
  const restored = (rows: StoredCBTSymptomTracker['observations']) =>
    readable(rows, (row) => StoredCBTSymptomObservation.restore(row, undefined));
  const trackers = () =>
    readable(database.objects(StoredCBTSymptomTracker, { without: 'observations' }), (row) => ({
      tracker: row.toDomainObject(),
      observed: (count: number) => database.items(row, 'observations', count),
    }));

  yield* answerForRecords(
    symptomTrackerActions.loadCbtSymptomTrackers,
    () =>
      trackers().map(({ tracker, observed }) => {
        const [latest = []] = observed(LATEST);
        return { ...tracker, observations: restored(latest) };
      }),
    function* () {
      const whole = trackers().map((one) => ({
        ...one,
        observations: new Array<CBTSymptomObservation>(),
      }));
      function* portions() {
        for (const { observed, observations } of whole) {
          for (const rows of observed(PORTION)) yield { observations, rows };
        }
      }
      yield* inStretches(clock, portions(), ({ observations, rows }) =>
        observations.unshift(...restored(rows)),
      );
      return whole.map(({ tracker, observations }) => ({ ...tracker, observations }));
    },
  );
  yield* putAfter(loginSuccessActionTypes, () =>
    symptomTrackerActions.loadCbtSymptomTrackers.request('latest'),
  );

  yield* answerForNewRecords(
    { database, clock },
    {
      type: StoredCBTSymptomTracker,
      itemType: SyncItemType.CBTSymptomTracker_Start,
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
    const [stored] = database.objects(StoredCBTSymptomTracker, {
      where: { id: trackerId },
      without: 'observations',
    });
    if (!stored) throw unknownTracker(trackerId);
    if (stored.toDomainObject().end) {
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
