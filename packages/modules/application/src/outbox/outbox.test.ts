import * as samples from '@ql/api/samples';
import { startClinic, type Clinic, type Fault } from '@ql/clinic';
import { RealmBEPDayRecord } from '@ql/persistence/exercises';
import { RealmSharedFile } from '@ql/persistence/files';
import { RealmSynchronisation } from '@ql/persistence/outbox';
import { RealmCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { basicExercisesActions } from '@ql/state/exercises';
import { authenticationActions } from '@ql/state/sign-in';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { openTestPhone, type TestPhone } from '../testing';
import { recordingOf, recordingsOf } from './every-kind';

const USERNAME = 'everything@example.org';

let clinic: Clinic;
let phone: TestPhone;

beforeAll(async () => {
  clinic = await startClinic();
  await files.writeText(samples.file.pathToFile, 'photo');
});

afterAll(() => clinic.stop());

beforeEach(async ({ task }) => {
  clinic.reset();
  reporting.reports.length = 0;
  phone = await openTestPhone(clinic, task.id);
  await phone.signIn(USERNAME);
  clinic.journal.length = 0;
});

afterEach(() => phone.end());

const rows = () => phone.realm.objects(RealmSynchronisation);

test('the clinic accepts one record of every kind, in the order in which they were made', async () => {
  const recordings = recordingsOf(0);
  for (const { record } of recordings) record(phone.realm);
  const dayRecords = phone.realm.objects(RealmBEPDayRecord).map((each) => each.toDomainObject());
  phone.dispatch(basicExercisesActions.loadBEPDayRecords.success(dayRecords));
  await phone.pass(recordings.length + 1);

  expect(rows().filter(({ completed }) => !completed)).toEqual([]);
  const sent = clinic.journal.map(({ path, body }) =>
    decodeURIComponent(JSON.stringify([path, body])),
  );
  const arrived = sent.flatMap(
    (text) => recordings.find(({ minute }) => text.includes(minute)) ?? [],
  );
  expect(arrived.map(({ itemType }) => itemType)).toEqual(
    recordings.map(({ itemType }) => itemType),
  );

  const finished = clinic.journal.find(({ path }) => path.endsWith('/finish'));
  expect(finished?.body).toMatchObject({ file: { name: 'pdf-generation-failed.txt' } });
  const [tracker] = phone.realm.objects(RealmCBTSymptomTracker);
  expect(tracker?.location).toMatch(/^\/patients\/.*\/cbt-symptom-trackers\//);
  const [file] = phone.realm.objects(RealmSharedFile);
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

test.each<[Omit<Fault, 'path'>, requests: number, row: object]>([
  [{ status: 400 }, 3, { ...givenUp, ...counted(400, 3) }],
  [{ status: 404 }, 3, { ...givenUp, ...counted(404, 3) }],
  [{ status: 409 }, 1, { ...givenUp, ...counted(409, 1) }],
  [{ status: 413 }, 1, { ...givenUp, ...counted(413, 1) }],
  [{ status: 452 }, 1, { ...givenUp, ...counted(452, 1) }],
  [{ headers: { Location: null } }, 3, { ...givenUp, unknownErrorCount: 3 }],
  ...[401, 403, 422, 429, 500, 503].map(
    (status) => [{ status, times: 4 }, 5, { ...done, ...counted(status, 4) }] as const,
  ),
  [{ status: 302, times: 4 }, 5, { ...done, connectionErrorCount: 4 }],
  [{ cut: 'before', times: 4 }, 5, { ...done, connectionErrorCount: 4 }],
  [{ cut: 'after', times: 1 }, 2, { ...done, connectionErrorCount: 1 }],
  [{ cut: 'half-way', times: 1 }, 1, { ...done, connectionErrorCount: 0 }],
])('a write that meets %j is sent %i times before the next one', async (fault, requests, row) => {
  for (const round of [0, 1, 2]) recordingOf('Measurement', round).record(phone.realm);
  const sent = () => clinic.journal.filter(({ path }) => path.endsWith('/measurements')).length;
  await phone.pass(2);
  expect(sent()).toBe(1);
  clinic.faults.push({ path: '*/measurements', ...fault });
  await phone.pass(2 * requests - 1);
  clinic.faults.length = 0;
  expect(sent()).toBe(1 + requests);
  expect(rows()).toMatchObject([done, row, { lastAttempted: null }]);
  await phone.pass(1);
  expect(rows()).toMatchObject([done, row, done]);
});

test('on a full disk a dose that has arrived is neither counted as failed nor sent twice', async () => {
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
  expect(rows()).toMatchObject([{ lastAttempted: null }]);
  await phone.pass(65);
  expect(rows()).toMatchObject([{ synced: true, unknownErrorCount: 0 }]);
  expect(clinic.journal.filter(({ path }) => path.endsWith('/administrations'))).toHaveLength(1);
});

test('a send that hangs at logout leaves no trace on its row, which goes first next time', async () => {
  for (const round of [0, 1]) recordingOf('Administration', round).record(phone.realm);
  const sent = () => clinic.journal.filter(({ path }) => path.endsWith('/administrations'));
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
