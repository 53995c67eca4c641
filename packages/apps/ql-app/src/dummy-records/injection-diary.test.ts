import { phoneOfEachTest } from '@ql/application/testing';
import { boundClock } from '@ql/core/container';
import { DayOfWeek, Period } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { injectionDiary } from '@ql/frontend/tracking-diaries';
import { StoredNotificationSchedule } from '@ql/persistence/notifications';
import { StoredTrackingDiary, StoredTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';
import { expect, test } from 'vitest';

import { storeDummyInjectionDiary } from './injection-diary';

registerTrackingDiaryType(injectionDiary.type);
injectionDiary.type.entryTypes.forEach(registerTrackingDiaryEntryType);

const { phone } = phoneOfEachTest('injections@example.org');

test('sample entries take the place of those before, with the reminders of their newest plan', () => {
  const { database } = phone();
  const fill = (injectionsPerWeek: number) =>
    storeDummyInjectionDiary(injectionsPerWeek, database, boundClock(), {
      personId: 'eden',
      name: 'Eden',
    });
  fill(3);
  const before = database.objects(StoredTrackingDiaryEntry);
  fill(7);
  expect(() => fill(8)).toThrow(IllegalArgumentError);

  const [diary, ...others] = database.objects(StoredTrackingDiary);
  expect(others).toEqual([]);
  expect(diary?.plans.length).toBeGreaterThan(10);
  expect(diary?.plans[0]?.plannedDays).toHaveLength(DayOfWeek.values().length);
  expect(database.objects(StoredNotificationSchedule)).toMatchObject([
    { frequency: Period.ofDays(1).toString() },
  ]);
  const ids = new Set(before.map(({ id }) => id));
  const entries = database.objects(StoredTrackingDiaryEntry);
  expect(entries.length).toBeGreaterThan(5 * 365);
  expect(entries.some(({ id }) => ids.has(id))).toBe(false);
});
