import { ZonedDateTime } from '@ql/core/dates';
import { expect, test, vi } from 'vitest';

import { createReduxStore } from '../store';
import { activeSymptomTrackersSelector, symptomTrackerActions } from '.';

const on = (day: number) => ZonedDateTime.parse(`2024-03-0${day}T08:00Z`);

const trackerOf = (id: string, day: number) => ({
  id,
  start: on(day),
  observations: [],
  symptom: { name: 'Itch', situation: 'At night' },
});

test('observations stand oldest first, and make their tracker the most recent', () => {
  const store = createReduxStore();
  store.dispatch(
    symptomTrackerActions.loadCbtSymptomTrackers.success({
      extent: 'latest',
      records: [trackerOf('a', 1), trackerOf('b', 2)],
    }),
  );
  const observe = (trackerId: string, day: number) =>
    store.dispatch(
      symptomTrackerActions.recordCbtSymptomObservation.success({
        trackerId,
        observation: { id: `${day}`, whenObserved: on(day), intensity: 5 },
      }),
    );
  observe('a', 5);
  observe('a', 3);
  const [latest] = activeSymptomTrackersSelector(store.getState());
  expect(latest?.id).toBe('a');
  expect(latest?.observations.map(({ id }) => id)).toEqual(['3', '5']);

  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const before = store.getState();
  observe('gone', 4);
  expect(warn).toHaveBeenCalledOnce();
  expect(store.getState()).toBe(before);
});
