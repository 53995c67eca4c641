import { ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { restoreSyncItemType, Synchronisation, SyncItemType, type SyncFailedResult } from '.';

const when = ZonedDateTime.parse('2024-03-05T09:30Z');
const item = new Synchronisation(SyncItemType.Diary_Started, 'diary', when);

const failed = (...statuses: SyncFailedResult['status'][]) =>
  statuses.reduce<Synchronisation>(
    (failing, status) => failing.addSyncResult({ attempted: when, status, message: `${status}` }),
    item,
  );

test.each<[SyncFailedResult['status'][], boolean]>([
  [['UNKNOWN', 'UNKNOWN'], false],
  [['UNKNOWN', 'UNKNOWN', 'UNKNOWN'], true],
  [[400, 400, 404, 404], false],
  [[400, 400, 400], true],
  [[404, 404, 404], true],
  [[409], true],
  [[413], true],
  [[452], true],
  [[401, 401, 401, 403, 500, 500, 500, 503, 503, 503], false],
  [['CONNECTION', 'CONNECTION', 'CONNECTION', 'CONNECTION'], false],
])('after %j it is abandoned: %s', (statuses, abandoned) => {
  expect(failed(...statuses).abandoned).toBe(abandoned);
});

test('an item that was sent keeps its failures, is never abandoned and takes no further result', () => {
  const sent = failed(409).addSyncResult({ completed: when, location: '/diaries/1' });
  expect(sent).toMatchObject({
    completed: when,
    location: '/diaries/1',
    lastErrorMessage: '409',
    abandoned: false,
  });
  expect(sent.statusCodeErrorCounts.get(409)).toBe(1);
  expect(() => sent.addSyncResult({ completed: when })).toThrow(
    'Item [Diary_Started/diary] already marked as synced, you should not be attempting to sync this again',
  );
  expect(item).toEqual(new Synchronisation(SyncItemType.Diary_Started, 'diary', when));
});

test('a kind that nobody knows keeps its stored name', () => {
  expect(restoreSyncItemType('CompletedAssessment')).toBe(SyncItemType.CompletedAssessment);
  expect(restoreSyncItemType('Horoscope').propName).toBe('Horoscope');
});
