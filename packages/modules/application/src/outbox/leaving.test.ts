import { measurement } from '@ql/api/samples';
import type { Fault } from '@ql/clinic';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { appState } from '@ql/platform/app-state/memory';
import { keyStore } from '@ql/platform/key-store';
import { measuresActions } from '@ql/state/measurements';
import { authenticationActions } from '@ql/state/sign-in';
import { afterEach, expect, test, vi } from 'vitest';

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
  clinic().faults.push({ path: '*/measurements', status: 400, times: 2 });
  record(0);
  record(1);
  await pass(2);
  expect(statuses()).toEqual([400]);
  // iPhones tell it twice.
  for (const place of ['background', 'background', 'front'] as const) {
    appState.moveTo(place);
    await settle();
  }
  expect(statuses()).toEqual([400, 400]);
  await pass(2);
  expect(statuses()).toEqual([400, 400, 201]);
  await pass(1);
  expect(statuses()).toEqual([400, 400, 201, 201]);
});

test('a token that is refused once its successor is there keeps nothing back', async () => {
  const { dispatch, passWhileAsking, state, until } = phone();
  const { jwt } = state().authentication;
  const late = { status: 401, times: 1, delayInMilliseconds: 1000 };
  clinic().faults.push({ path: '*/measurements', ...late });
  record(0);
  appState.moveTo('background');
  await until(() => statuses().length === 1);
  dispatch(authenticationActions.automaticLogin.request());
  await until(({ authentication }) => authentication.jwt !== jwt);
  await passWhileAsking(1);
  await until(hasSentAll);
  expect(statuses()).toEqual([401, 201]);
});

test('who comes back from a place without a network, and leaves again, has sent everything', async () => {
  const { pass, until } = phone();
  clinic().faults.push({ path: '*', cut: 'before' });
  await pass(20);
  record(0);
  appState.moveTo('background');
  await pass(20);
  clinic().faults.length = 0;
  appState.moveTo('front');
  appState.moveTo('background');
  await until(hasSentAll);
});

test.each<[place: string, faults: Fault[], timersMoveOnBy: number]>([
  // All timers that are due fire at once, before the network is found.
  ['without a network', [{ path: '*', cut: 'before' }], 60_000],
  ['asleep, and its timers with it', [], 0],
])(
  'whose phone was %s when the login ended, and who leaves again, has sent everything',
  async (_, faults, timersMoveOnBy) => {
    const { pass, until } = phone();
    clinic().faults.push(...faults);
    await pass(20);
    appState.moveTo('background');
    vi.setSystemTime(Date.now() + 2 * 3_600_000);
    clinic().faults.length = 0;
    vi.advanceTimersByTime(timersMoveOnBy);
    appState.moveTo('front');
    record(0);
    appState.moveTo('background');
    await until(hasSentAll);
    expect(statuses()).toEqual([201]);
  },
);

async function comeBackAfter(milliseconds: number) {
  appState.moveTo('background');
  vi.setSystemTime(Date.now() + milliseconds);
  appState.moveTo('front');
  await phone().settle();
}

test.each<[what: string, failedLogins: number, moves: readonly ('front' | 'background')[]]>([
  ['leaving tries a login that has failed at the return', 1, ['background']],
  ['a return counts once the login that leaving has begun breaks off', 2, ['background', 'front']],
])('%s', async (_, times, moves) => {
  const { until } = phone();
  clinic().faults.push({ path: '/api/token', cut: 'before', times });
  await comeBackAfter(2 * 3_600_000);
  record(0);
  for (const place of moves) appState.moveTo(place);
  await until(({ authentication }) => authentication.jwt);
  appState.moveTo('background');
  await until(hasSentAll);
});

test('a key store that fails during several quick returns signs nobody out', async () => {
  const { state, until } = phone();
  const get = vi.spyOn(keyStore, 'get').mockRejectedValue(new Error('Locked'));
  await comeBackAfter(2 * 3_600_000);
  await comeBackAfter(5000);
  await comeBackAfter(5000);
  expect([get.mock.calls.length, state().user?.preferredName]).toEqual([1, 'Alex']);
  get.mockRestore();
  await comeBackAfter(60_000);
  await until(({ authentication }) => authentication.jwt);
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
  const { database, pass, settle } = phone();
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
  await pass(2);
  expect(finished()).toMatchObject([{ body: { file: { name: 'pdf-generation-failed.txt' } } }]);
});
