import { ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import { StoredCBTSymptomTracker } from '.';

test('a tracker with its observations', async () => {
  const when = ZonedDateTime.parse('2024-03-05T09:30Z');
  const tracker = {
    id: 'tracker',
    start: when,
    end: when,
    observations: [
      { id: 'b', whenObserved: when, intensity: 7 },
      { id: 'a', whenObserved: when, intensity: 0 },
    ],
    symptom: { name: 'Worry', situation: 'Before sleep' },
    location: '/trackers/1',
  };
  expect(await afterRestart(StoredCBTSymptomTracker, tracker)).toEqual(tracker);
});
