import { StoredSynchronisation } from '@ql/persistence/outbox';
import { files, StorageError } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { messageActions } from '@ql/state/messages';
import { syncSummaryStatusSelector } from '@ql/state/outbox';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test, vi } from 'vitest';

import { phoneOfEachTest } from '../testing';
import { recordingOf } from '../testing/every-kind';

const SILENCE = { delayInMilliseconds: 3_600_000 };

const { clinic, phone } = phoneOfEachTest('everything@example.org');

const rows = () => phone().database.objects(StoredSynchronisation);
const requestsTo = (end: string) => clinic().journal.filter(({ path }) => path.endsWith(end));

/** Lets time pass while requests hang. */
async function secondsUntil(isSo: () => boolean): Promise<number> {
  let seconds = 0;
  for (; !isSo() && seconds < 1000; seconds++) {
    await phone().passWhileAsking(1);
    await new Promise((resolve) => setImmediate(resolve));
  }
  return seconds;
}

test('a report that nobody answers holds up nothing, and a record only for five minutes', async () => {
  const { database } = phone();
  clinic().faults.push({ path: '*/synchronisation', ...SILENCE });
  recordingOf('Administration').record(database);
  await secondsUntil(() => requestsTo('/synchronisation').length === 2);

  clinic().faults.push({ path: '*/flares', times: 1, ...SILENCE });
  recordingOf('Flare').record(database);
  await secondsUntil(() => requestsTo('/flares').length === 1);
  const seconds = await secondsUntil(() => rows().every(({ synced }) => synced));
  expect(seconds).toBeGreaterThanOrEqual(300);
  expect(seconds).toBeLessThan(330);
  expect(requestsTo('/flares').map(({ status }) => status)).toEqual([undefined, 201]);
});

test('a phone that is full for a while loses no file, and reports it once', async () => {
  const { database, pass } = phone();
  const refusals = [vi.spyOn(files, 'writeText'), vi.spyOn(files, 'copyFile')];
  for (const refusal of refusals) refusal.mockRejectedValue(new StorageError('Full'));
  const kinds = ['ThermalImage', 'Diary_Started', 'Diary_Finished', 'Message_Send'] as const;
  for (const kind of kinds) recordingOf(kind).record(database);
  await pass(20);
  expect(rows()).toMatchObject([
    { synced: false, abandoned: false, unknownErrorCount: 0 },
    {},
    {},
    {},
  ]);
  expect(syncSummaryStatusSelector(phone().state())).toBe('Syncing');
  expect(reporting.reports.map(({ error }) => error.message)).toEqual(['Full']);
  vi.restoreAllMocks();
  await pass(10);
  expect(rows().filter(({ synced }) => !synced)).toEqual([]);
});

test('what can not be read of the database for a moment, or is lost, keeps no later record back', async () => {
  const { database } = phone();
  vi.spyOn(database, 'objects').mockImplementationOnce(() => {
    throw new Error('out of memory');
  });
  await secondsUntil(() => reporting.reports.length > 0);
  clinic().faults.push({ path: '*/administrations', times: 1, delayInMilliseconds: 5000 });
  recordingOf('Administration').record(database);
  await secondsUntil(() => requestsTo('/administrations').length === 1);
  // Mended, the table lacks the rows of the damaged page; later ones get their numbers again.
  database.write(() => database.delete(rows()));
  for (const round of [0, 1]) recordingOf('Flare', round).record(database);
  await secondsUntil(() => rows().every(({ synced }) => synced));
  expect(requestsTo('/flares')).toHaveLength(2);
});

test('what is being sent arrives once, even if the login can not be renewed meanwhile', async () => {
  const { database, dispatch, pass, until } = phone();
  clinic().faults.push({ path: '*/administrations', times: 1, delayInMilliseconds: 10_000 });
  clinic().faults.push({ path: '/api/token', status: 500, times: 1 });
  recordingOf('Administration').record(database);
  await secondsUntil(() => requestsTo('/administrations').length === 1);
  dispatch(authenticationActions.automaticLogin.request());
  await until(({ authentication }) => authentication.error);
  await secondsUntil(() => rows().every(({ synced }) => synced));
  await pass(65);
  expect(requestsTo('/administrations').map(({ status }) => status)).toEqual([201]);
});

test('a record that waits is never hidden by an earlier one of the same diary', async () => {
  const { database, pass, state } = phone();
  recordingOf('Diary_Started').record(database);
  await pass(3);
  expect(syncSummaryStatusSelector(state())).toBe('UpToDate');
  clinic().faults.push({ path: '*', cut: 'before' });
  await pass(30);
  recordingOf('Diary_Finished').record(database);
  await pass(2);
  expect(syncSummaryStatusSelector(state())).toBe('Offline');
});

test('a message that was refused stays so, although the clinic hears that it was opened', async () => {
  const { dispatch, pass, state, until } = phone();
  clinic().faults.push({ path: '*/messages', method: 'POST', status: 409 });
  const message = { subject: 'My knee', body: 'It hurts', draftAttachedFiles: [] };
  dispatch(messageActions.send.request(message));
  const id = await until(({ message: { lastSentMessageId } }) => lastSentMessageId);
  await pass(3);
  dispatch(messageActions.recordOpened.request(id));
  await pass(3);
  expect(requestsTo(`${id}/read`).map(({ status }) => status)).toEqual([201]);
  expect(syncSummaryStatusSelector(state())).toBe('FailuresWithinLast24Hours');
  vi.setSystemTime(Date.now() + 25 * 3_600_000);
  expect(syncSummaryStatusSelector(state())).toBe('UpToDate');
});
