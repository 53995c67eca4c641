import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { StoredCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { random } from '@ql/platform/random';
import { hasFailed } from '@ql/state/failures';
import { symptomTrackerActions, symptomTrackerRecords } from '@ql/state/symptom-trackers';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

const { clinic, phone, restart } = phoneOfEachTest('everything@example.org');

const now = () => ZonedDateTime.now(boundClock());

function start(situation: string): string {
  const tracker = { name: 'Worry', situation, whenStarted: now() };
  phone().dispatch(symptomTrackerActions.startCbtSymptomTracker.request(tracker));
  return throwIfUndefined(symptomTrackerRecords.listIn(phone().state()).at(-1)).id;
}

const observe = (trackerId: string, intensity: number) =>
  phone().dispatch(
    symptomTrackerActions.recordCbtSymptomObservation.request({
      trackerId,
      observation: { id: random.uuid(), whenObserved: now(), intensity },
    }),
  );

const stop = (trackerId: string) =>
  phone().dispatch(
    symptomTrackerActions.stopCbtSymptomTracker.request({ trackerId, whenStopped: now() }),
  );

test('what happens to trackers without a network reaches the clinic later, in order', async () => {
  clinic().faults.push({ path: '*', cut: 'before' });
  const first = start('At work');
  observe(first, 7);
  await phone().pass(60);
  stop(first);
  const { end } = throwIfUndefined(phone().database.object(StoredCBTSymptomTracker, first));
  await phone().pass(60);
  stop(first);
  expect(hasFailed(symptomTrackerActions.stopCbtSymptomTracker)(phone().state())).toBe(true);
  expect(phone().database.object(StoredCBTSymptomTracker, first)?.end).toBe(end);
  observe(start('At home'), 0);
  observe('unknown', 3);
  expect(hasFailed(symptomTrackerActions.recordCbtSymptomObservation)(phone().state())).toBe(true);

  clinic().faults.length = 0;
  await phone().pass(70);
  const sent = clinic().journal.filter(
    ({ path, status }) => path.includes('/cbt-symptom-trackers') && status && status < 300,
  );
  expect(sent.map(({ body }) => body)).toMatchObject([
    { name: 'Worry', situation: 'At work' },
    { intensity: 7 },
    { whenStopped: expect.any(String) },
    { situation: 'At home' },
    { intensity: 0 },
  ]);
});

test('of a long list a login reads the latest observations, and all of them once they are shown', async () => {
  const trackerId = start('At work');
  for (let count = 0; count < 40; count++) observe(trackerId, count % 11);
  await restart();
  const observed = () =>
    symptomTrackerRecords
      .listIn(phone().state())
      .flatMap(({ observations }) => observations.map(({ intensity }) => intensity));
  const all = Array.from({ length: 40 }, (_, count) => count % 11);
  expect(observed()).toEqual(all.slice(10));
  observe(trackerId, 5);
  phone().dispatch(symptomTrackerActions.loadCbtSymptomTrackers.request('all'));
  expect(observed()).toEqual([...all, 5]);
});
