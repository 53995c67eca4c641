import type { Fault } from '@ql/clinic';
import { Clock } from '@ql/core/dates';
import { restoreSyncItemType, SyncItemType } from '@ql/domain/outbox';
import { StoredSharedFile } from '@ql/persistence/files';
import { recordForPlatform, StoredSynchronisation } from '@ql/persistence/outbox';
import { StoredCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { reporting } from '@ql/platform/reporting/memory';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test, vi } from 'vitest';

import { phoneOfEachTest } from '../testing';
import { recordingOf, recordingsOf } from '../testing/every-kind';

const USERNAME = 'everything@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

const rows = () => phone().database.objects(StoredSynchronisation);
const requestsTo = (end: string) => clinic().journal.filter(({ path }) => path.endsWith(end));

test('the clinic accepts one record of every kind, in the order in which they were made', async () => {
  const { database, pass } = phone();
  const recordings = recordingsOf(0);
  for (const { record } of recordings) record(database);
  await pass(recordings.length + 1);

  expect(rows().filter(({ completed }) => !completed)).toEqual([]);
  const arrived = clinic().journal.flatMap(({ path, body }) => {
    const text = decodeURIComponent(JSON.stringify([path, body]));
    return recordings.find(({ minute }) => text.includes(minute))?.itemType ?? [];
  });
  expect(arrived).toEqual(recordings.map(({ itemType }) => itemType));

  expect(requestsTo('/finish')).toMatchObject([
    { body: { file: { name: 'pdf-generation-failed.txt' } } },
  ]);
  const [tracker] = database.objects(StoredCBTSymptomTracker);
  expect(tracker?.location).toMatch(/^\/patients\/.*\/cbt-symptom-trackers\//);
  const [file] = database.objects(StoredSharedFile);
  expect(file?.contentUrl).toBe(clinic().address('files', `/shared/${file?.id}`));
});

const counted = (statusCode: number, count: number) => ({
  statusCodeErrorCounts: [{ statusCode, count }],
  lastErrorMessage: `HttpCommunicationError: Not accepted (${statusCode})`,
});
const givenUp = { synced: false, abandoned: true, completed: null, location: null };
const done = {
  synced: true,
  abandoned: false,
  location: expect.stringContaining('/measurements/'),
};

type FaultRow = [fault: Omit<Fault, 'path'>, requests: number, row: object];

test.each<FaultRow>([
  [{ status: 400 }, 3, { ...givenUp, ...counted(400, 3) }],
  [{ status: 404 }, 3, { ...givenUp, ...counted(404, 3) }],
  [{ status: 409 }, 1, { ...givenUp, ...counted(409, 1) }],
  [{ status: 413 }, 1, { ...givenUp, ...counted(413, 1) }],
  [{ status: 452 }, 1, { ...givenUp, ...counted(452, 1) }],
  [{ headers: { Location: null } }, 3, { ...givenUp, unknownErrorCount: 3 }],
  ...[403, 422, 429, 500, 503].map((status): FaultRow => [
    { status, times: 4 },
    5,
    { ...done, ...counted(status, 4) },
  ]),
  [{ status: 302, times: 4 }, 5, { ...done, connectionErrorCount: 4 }],
  [{ cut: 'before', times: 4 }, 5, { ...done, connectionErrorCount: 4 }],
  [{ cut: 'after', times: 1 }, 2, { ...done, connectionErrorCount: 1 }],
  [{ cut: 'half-way', times: 1 }, 1, { ...done, connectionErrorCount: 0 }],
])('a write that meets %j is sent %i times before the next one', async (fault, requests, row) => {
  const { database, pass } = phone();
  for (const round of [0, 1, 2]) recordingOf('Measurement', round).record(database);
  await pass(2);
  clinic().faults.push({ path: '*/measurements', ...fault });
  await pass(2 * requests - 1);
  clinic().faults.length = 0;
  expect(requestsTo('/measurements')).toHaveLength(1 + requests);
  expect(rows()).toMatchObject([done, row, { lastAttempted: null }]);
  await pass(1);
  expect(rows()).toMatchObject([done, row, done]);
});

test('on a full disk a dose that has arrived is neither counted as failed nor sent twice', async () => {
  const { database, dispatch, state, pass, settle } = phone();
  const full = new Error('database or disk is full');
  recordingOf('Administration').record(database);
  const write = vi.spyOn(database, 'write').mockImplementation(() => {
    throw full;
  });
  await pass(60);
  expect(reporting.reports.filter(({ error }) => error === full)).toHaveLength(1);

  // The login can't be renewed either, and sending stops for a while.
  dispatch(authenticationActions.automaticLogin.request());
  await settle();
  expect(state().authentication.error).toBe(full);
  write.mockRestore();
  expect(rows()).toMatchObject([{ lastAttempted: null }]);
  await pass(65);
  expect(rows()).toMatchObject([{ synced: true, unknownErrorCount: 0 }]);
  expect(requestsTo('/administrations')).toHaveLength(1);
});

test('a send that hangs at logout leaves no trace on its row, which goes first next time', async () => {
  const { database, dispatch, pass, passWhileAsking, settle, until, signIn } = phone();
  for (const round of [0, 1]) recordingOf('Administration', round).record(database);
  const sent = () => requestsTo('/administrations');
  clinic().faults.push({ path: '*/administrations', times: 1, delayInMilliseconds: 10_000 });
  await passWhileAsking(2);
  await until(() => sent().length === 1);
  dispatch(authenticationActions.logout.request());
  await until(({ user }) => !user);
  await passWhileAsking(10);
  await settle();
  expect(sent()).toHaveLength(1);
  expect(rows()).toMatchObject([{ lastAttempted: null }, { lastAttempted: null }]);

  await signIn(USERNAME);
  await pass(1);
  expect(rows()).toMatchObject([{ synced: true }, { synced: false }]);
  dispatch(authenticationActions.logout.request());
  await settle();
  await signIn(USERNAME);
  await pass(1);
  expect(rows()).toMatchObject([{ synced: true }, { synced: true }]);
});

test('what cannot be sent is given up after three attempts, reported, and passed over', async () => {
  const { database, pass } = phone();
  recordForPlatform(database, Clock.systemUTC(), (queue) => {
    queue(SyncItemType.CompletedAssessment, 'deleted');
    queue(restoreSyncItemType('Horoscope'), 'unknown');
  });
  recordingOf('Flare').record(database);
  await pass(13);
  expect(rows()).toMatchObject([
    {
      abandoned: true,
      lastErrorMessage:
        'IllegalStateError: Completed Assessment [deleted] not found for Synchronisation [1]',
    },
    { abandoned: true, lastErrorMessage: 'IllegalStateError: Unhandled SyncItemType Horoscope' },
    { synced: true },
  ]);
  const abandoned = reporting.reports.filter(
    ({ error }) => error.message === 'Synchronisation abandoned for item',
  );
  expect(abandoned).toHaveLength(2);
});

test('a file has arrived even if the platform does not tell where to get it', async () => {
  const { database, pass } = phone();
  recordingOf('SharedFile').record(database);
  clinic().faults.push({ path: '*/shared-file', body: '<html>' });
  await pass(3);
  expect(rows()).toMatchObject([{ synced: true }]);
  expect(database.objects(StoredSharedFile, { where: { contentUrl: null } })).toHaveLength(1);
  expect(reporting.reports.map(({ error }) => error.message)).toEqual([
    'No content href in response after uploading SharedFile',
  ]);
});
