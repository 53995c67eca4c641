import { measurement } from '@ql/api/samples';
import type { Fault } from '@ql/clinic';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { appState } from '@ql/platform/app-state/memory';
import { measuresActions } from '@ql/state/measurements';
import { authenticationActions } from '@ql/state/sign-in';
import { afterEach, expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';
import { recordingOf } from '../testing/every-kind';

const USERNAME = 'everything@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

afterEach(() => appState.moveTo('front'));

const record = (round: number) => recordingOf('Measurement', round).record(phone().database);

const statuses = () =>
  clinic()
    .journal.filter(({ path }) => path.endsWith('/measurements'))
    .map(({ status }) => status);

const hasSentAll = () =>
  phone()
    .database.objects(StoredSynchronisation)
    .every(({ synced }) => synced);

// No timer runs in these tests unless time is let pass, as on an Android that nobody looks at.

test.each<[fault: Omit<Fault, 'path'> | undefined, sent: number[]]>([
  [undefined, [201, 201, 201]],
  [{ status: 401, times: 1 }, [401, 201, 201, 201]],
])('who leaves at once has sent everything, even after %j', async (fault, sent) => {
  const { dispatch, settle, until } = phone();
  await settle();
  if (fault) clinic().faults.push({ path: '*/measurements', ...fault });
  record(0);
  record(1);
  appState.moveTo('background');
  await until(hasSentAll);
  // What was pressed last is stored a moment later.
  dispatch(measuresActions.recordMeasurement.request(measurement));
  await until(hasSentAll);
  expect(statuses()).toEqual(sent);
});

test('what was refused waits for the return, and keeps its turn', async () => {
  const { pass, settle } = phone();
  clinic().faults.push({ path: '*/measurements', status: 400, times: 1 });
  record(0);
  record(1);
  appState.moveTo('background');
  await settle();
  expect(statuses()).toEqual([400]);
  appState.moveTo('front');
  await settle();
  expect(statuses()).toEqual([400, 201]);
  await pass(1);
  expect(statuses()).toEqual([400, 201, 201]);
});

test('a login that is under way when the patient leaves sends what waits', async () => {
  const { dispatch, settle, signIn, until } = phone();
  dispatch(authenticationActions.logout.request());
  await until(({ user }) => !user);
  record(0);
  await settle();
  const signingIn = signIn(USERNAME);
  appState.moveTo('background');
  await signingIn;
  await until(hasSentAll);
  expect(statuses()).toEqual([201]);
});

test('a document that fails while nobody is there is made anew, and replaced only after that', async () => {
  const { database, settle, until } = phone();
  for (const kind of ['Diary_Started', 'Diary_Finished'] as const)
    recordingOf(kind).record(database);
  const finished = () => clinic().journal.filter(({ path }) => path.endsWith('/finish'));
  appState.moveTo('background');
  await settle();
  expect(database.objects(StoredSynchronisation)).toMatchObject([
    { synced: true },
    { synced: false, connectionErrorCount: 1 },
  ]);
  expect(finished()).toEqual([]);
  appState.moveTo('front');
  await until(hasSentAll);
  expect(finished()).toMatchObject([{ body: { file: { name: 'pdf-generation-failed.txt' } } }]);
});
