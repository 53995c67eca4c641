import type { Clinic, Fault } from '@ql/clinic';
import { Clock } from '@ql/core/dates';
import { restoreSyncItemType, SyncItemType } from '@ql/domain/outbox';
import { RealmBEPDayRecord } from '@ql/persistence/exercises';
import { RealmSharedFile } from '@ql/persistence/files';
import { recordForPlatform, RealmSynchronisation } from '@ql/persistence/outbox';
import { RealmCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { reporting } from '@ql/platform/reporting/memory';
import { basicExercisesActions } from '@ql/state/exercises';
import { synchronisationActions } from '@ql/state/outbox';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, vi } from 'vitest';

import { recordingOf, recordingsOf } from './every-kind';
import { test, USERNAME } from './test-with-phone';

const requestsTo = ({ journal }: Clinic, end: string) =>
  journal.filter(({ path }) => path.endsWith(end));

test('the clinic accepts one record of every kind, in the order in which they were made', async ({
  clinic,
  phone,
}) => {
  const { realm } = phone;
  const recordings = recordingsOf(0);
  for (const { record } of recordings) record(realm);
  const dayRecords = realm.objects(RealmBEPDayRecord).map((row) => row.toDomainObject());
  phone.dispatch(basicExercisesActions.loadBEPDayRecords.success(dayRecords));
  await phone.pass(recordings.length + 1);

  const rows = realm.objects(RealmSynchronisation);
  expect(rows.filter(({ completed }) => !completed)).toEqual([]);
  const arrived = clinic.journal.flatMap(({ path, body }) => {
    const text = decodeURIComponent(JSON.stringify([path, body]));
    return recordings.find(({ minute }) => text.includes(minute))?.itemType ?? [];
  });
  expect(arrived).toEqual(recordings.map(({ itemType }) => itemType));

  expect(requestsTo(clinic, '/finish')).toMatchObject([
    { body: { file: { name: 'pdf-generation-failed.txt' } } },
  ]);
  const [tracker] = realm.objects(RealmCBTSymptomTracker);
  expect(tracker?.location).toMatch(/^\/patients\/.*\/cbt-symptom-trackers\//);
  const [file] = realm.objects(RealmSharedFile);
  expect(file?.contentUrl).toBe(clinic.address('files', `/shared/${file?.id}`));
});

const counted = (statusCode: number, count: number) => ({
  statusCodeErrorCounts: [{ statusCode, count }],
  lastErrorMessage: expect.stringMatching(
    `^HttpCommunicationError: POST /patients/.* answered ${statusCode} \\(${statusCode}\\)$`,
  ),
});
const givenUp = { synced: false, abandoned: true, completed: null, location: null };
const done = {
  synced: true,
  abandoned: false,
  location: expect.stringContaining('/measurements/'),
};

type FaultRow = [fault: Omit<Fault, 'path'>, requests: number, row: object];

test.for<FaultRow>([
  [{ status: 400 }, 3, { ...givenUp, ...counted(400, 3) }],
  [{ status: 404 }, 3, { ...givenUp, ...counted(404, 3) }],
  [{ status: 409 }, 1, { ...givenUp, ...counted(409, 1) }],
  [{ status: 413 }, 1, { ...givenUp, ...counted(413, 1) }],
  [{ status: 452 }, 1, { ...givenUp, ...counted(452, 1) }],
  [{ headers: { Location: null } }, 3, { ...givenUp, unknownErrorCount: 3 }],
  ...[401, 403, 422, 429, 500, 503].map((status): FaultRow => [
    { status, times: 4 },
    5,
    { ...done, ...counted(status, 4) },
  ]),
  [{ status: 302, times: 4 }, 5, { ...done, connectionErrorCount: 4 }],
  [{ cut: 'before', times: 4 }, 5, { ...done, connectionErrorCount: 4 }],
  [{ cut: 'after', times: 1 }, 2, { ...done, connectionErrorCount: 1 }],
  [{ cut: 'half-way', times: 1 }, 1, { ...done, connectionErrorCount: 0 }],
])(
  'a write that meets %j is sent %i times before the next one',
  async ([fault, requests, row], { clinic, phone }) => {
    for (const round of [0, 1, 2]) recordingOf('Measurement', round).record(phone.realm);
    const rows = () => phone.realm.objects(RealmSynchronisation);
    await phone.pass(2);
    clinic.faults.push({ path: '*/measurements', ...fault });
    await phone.pass(2 * requests - 1);
    clinic.faults.length = 0;
    expect(requestsTo(clinic, '/measurements')).toHaveLength(1 + requests);
    expect(rows()).toMatchObject([done, row, { lastAttempted: null }]);
    await phone.pass(1);
    expect(rows()).toMatchObject([done, row, done]);
  },
);

test('on a full disk a dose that has arrived is neither counted as failed nor sent twice', async ({
  clinic,
  phone,
}) => {
  const full = new Error('database or disk is full');
  recordingOf('Administration').record(phone.realm);
  const write = vi.spyOn(phone.realm, 'write').mockImplementation(() => {
    throw full;
  });
  await phone.pass(60);
  expect(reporting.reports.filter(({ error }) => error === full)).toHaveLength(1);

  // The login can't be renewed either, and sending stops for a while.
  phone.dispatch(authenticationActions.automaticLogin.request());
  await phone.settle();
  expect(phone.state().authentication.error).toBe(full);
  write.mockRestore();
  expect(phone.realm.objects(RealmSynchronisation)).toMatchObject([{ lastAttempted: null }]);
  await phone.pass(65);
  expect(phone.realm.objects(RealmSynchronisation)).toMatchObject([
    { synced: true, unknownErrorCount: 0 },
  ]);
  expect(requestsTo(clinic, '/administrations')).toHaveLength(1);
});

test('a send that hangs at logout leaves no trace on its row, which goes first next time', async ({
  clinic,
  phone,
}) => {
  for (const round of [0, 1]) recordingOf('Administration', round).record(phone.realm);
  const rows = () => phone.realm.objects(RealmSynchronisation);
  const sent = () => requestsTo(clinic, '/administrations');
  clinic.faults.push({ path: '*/administrations', times: 1, delayInMilliseconds: 10_000 });
  await phone.passWhileAsking(2);
  await phone.until(() => sent().length === 1);
  phone.dispatch(authenticationActions.logout.request());
  await phone.until(({ user }) => !user);
  await phone.passWhileAsking(10);
  await phone.settle();
  expect(sent()).toMatchObject([{ status: 201 }]);
  expect(rows()).toMatchObject([{ lastAttempted: null }, { lastAttempted: null }]);

  await phone.signIn(USERNAME);
  await phone.pass(1);
  expect(rows()).toMatchObject([{ synced: true }, { synced: false }]);
  phone.dispatch(authenticationActions.logout.request());
  await phone.settle();
  await phone.signIn(USERNAME);
  await phone.pass(1);
  expect(rows()).toMatchObject([{ synced: true }, { synced: true }]);
});

test('what cannot be sent is given up after three attempts, reported, and passed over', async ({
  phone,
}) => {
  const { realm } = phone;
  recordForPlatform(realm, Clock.systemUTC(), (queue) => {
    queue(SyncItemType.CompletedAssessment, 'deleted');
    queue(restoreSyncItemType('Horoscope'), 'unknown');
  });
  recordingOf('Flare').record(realm);
  await phone.pass(13);
  expect(realm.objects(RealmSynchronisation)).toMatchObject([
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

test('a file has arrived even if the platform does not tell where to get it', async ({
  clinic,
  phone,
}) => {
  recordingOf('SharedFile').record(phone.realm);
  clinic.faults.push({ path: '*/shared-file', body: '<html>' });
  await phone.pass(3);
  expect(phone.realm.objects(RealmSynchronisation)).toMatchObject([{ synced: true }]);
  expect(phone.realm.objects(RealmSharedFile)).toMatchObject([{ contentUrl: null }]);
  expect(reporting.reports.map(({ error }) => error.message)).toEqual([
    'No content href in response after uploading SharedFile',
  ]);
});

test('the state of an item is told on request, unless it is just being sent', async ({
  clinic,
  phone,
}) => {
  const { request } = synchronisationActions.updateSyncItemStatus;
  recordingOf('Flare').record(phone.realm);
  clinic.faults.push({ path: '*/flares', times: 1, delayInMilliseconds: 1000 });
  const statusOf = (localId: string) => phone.state().synchronisation.itemStatus.get(localId);
  await phone.passWhileAsking(2);
  phone.dispatch(request('Flare-0'));
  expect(statusOf('Flare-0')).toBe('Syncing');
  await phone.until(() => requestsTo(clinic, '/flares').length === 1);
  await phone.passWhileAsking(1);
  await phone.settle();
  phone.dispatch(synchronisationActions.reset());
  phone.dispatch(request('Flare-0'));
  expect(statusOf('Flare-0')).toBe('Completed');
});
