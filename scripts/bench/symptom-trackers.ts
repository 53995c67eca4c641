import { symptomTrackersSaga } from '@ql/application/symptom-trackers';
import { Clock, ZonedDateTime } from '@ql/core/dates';
import { openAt } from '@ql/persistence/database';
import { latestSchemaObjects } from '@ql/persistence/schema';
import { StoredCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { openEngine } from '@ql/platform/database';
import { symptomTrackerActions } from '@ql/state/symptom-trackers';
import type { Action } from 'redux';
import { runSaga, stdChannel } from 'redux-saga';

import type { Benchmarks } from '../bench';

const first = ZonedDateTime.parse('2016-01-01T08:00Z');

const observation = (id: number) => ({
  id: String(id),
  whenObserved: first.plusDays(id),
  intensity: id % 11,
});

/** Stores ten more each time. */
async function observing(count: number) {
  const version = { schemaVersion: 0, schema: latestSchemaObjects };
  const database = openAt(await openEngine(`${count} observations`), [version], 0);
  const tracker = {
    id: 'worry',
    symptom: { name: 'Worry', situation: 'At work' },
    start: first,
    observations: Array.from({ length: count }, (_, id) => observation(id)),
  };
  database.write(() =>
    database.create(StoredCBTSymptomTracker, StoredCBTSymptomTracker.from(tracker)),
  );
  const channel = stdChannel();
  runSaga({ channel, dispatch: (action: Action) => channel.put(action) }, symptomTrackersSaga, {
    database,
    clock: Clock.systemUTC(),
  });
  let next = count;
  return () => {
    for (const end = next + 10; next < end; next++) {
      const observed = { trackerId: tracker.id, observation: observation(next) };
      channel.put(symptomTrackerActions.recordCbtSymptomObservation.request(observed));
    }
  };
}

export const benchmarks: Benchmarks = {
  'storing observations in a symptom tracker that has 3,650': {
    against: 'in one that has ten',
    atMost: 3,
    prepare: async () => ({ measured: await observing(3650), baseline: await observing(10) }),
  },
};
