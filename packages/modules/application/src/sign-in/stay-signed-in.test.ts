import { startClinic, type Clinic, type Fault } from '@ql/clinic';
import { registerAssessmentType } from '@ql/domain/assessments';
import { alert } from '@ql/platform/dialogs/memory';
import { keyStore } from '@ql/platform/key-store';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { messageActions } from '@ql/state/messages';
import { syncSummaryStatusSelector } from '@ql/state/outbox';
import { authenticationActions } from '@ql/state/sign-in';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import {
  answerQuestionnaire,
  openTestPhone,
  receivedQuestionnaires,
  type TestPhone,
} from '../testing';

const USERNAME = 'lars@example.org';
const TEN_MINUTES = 600;

let clinic: Clinic;
let phone: TestPhone;

beforeAll(async () => {
  clinic = await startClinic();
  registerAssessmentType(larsAssessmentType);
});

afterAll(() => clinic.stop());

beforeEach(async ({ task }) => {
  clinic.reset();
  clinic.account(USERNAME).token.lifetimeInSeconds = TEN_MINUTES;
  alert.shown.length = 0;
  phone = await openTestPhone(clinic, task.id);
  await phone.signIn(USERNAME);
});

afterEach(() => phone.end());

const logins = () => clinic.journal.filter(({ path }) => path === '/api/token');
const received = () => receivedQuestionnaires(clinic, USERNAME).length;

async function secondsUntilNextLogin() {
  const count = logins().length;
  let seconds = 0;
  while (logins().length === count && seconds < TEN_MINUTES) {
    await phone.pass(1);
    seconds += 1;
  }
  return seconds;
}

/** At once, instead of in nine minutes. */
async function renew() {
  phone.dispatch(authenticationActions.automaticLogin.request());
  await phone.settle();
}

const brokenIdentity: Fault = { path: '/api/identity', body: { embedded: null } };

test.each<[string, Fault[], { sendsMeanwhile: boolean; asksAgainAfter: number }]>([
  ['a new token', [], { sendsMeanwhile: true, asksAgainAfter: 540 }],
  ['500', [{ path: '/api/token', status: 500 }], { sendsMeanwhile: false, asksAgainAfter: 60 }],
  [
    'a cut connection',
    [{ path: '/api/token', cut: 'after' }],
    { sendsMeanwhile: false, asksAgainAfter: 60 },
  ],
  ['a broken identity document', [brokenIdentity], { sendsMeanwhile: false, asksAgainAfter: 60 }],
  ['503', [{ path: '/api/token', status: 503 }], { sendsMeanwhile: true, asksAgainAfter: 60 }],
  ['429', [{ path: '/api/token', status: 429 }], { sendsMeanwhile: false, asksAgainAfter: 120 }],
])('a renewal that meets %s leaves the patient signed in', async (_, faults, expected) => {
  clinic.faults.push(...faults);
  await renew();
  await phone.pass(1);
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.pass(4);
  expect(received()).toBe(expected.sendsMeanwhile ? 1 : 0);
  expect(syncSummaryStatusSelector(phone.state()) === 'UpToDate').toBe(expected.sendsMeanwhile);
  clinic.faults.length = 0;
  expect(5 + (await secondsUntilNextLogin())).toBe(expected.asksAgainAfter);
  await phone.pass(5);
  expect(received()).toBe(1);
  expect(phone.state().user).toMatchObject({ preferredName: 'Carol' });
  expect(alert.shown).toEqual([]);
});

test.each<[string, () => unknown]>([
  ['a changed password', () => (clinic.account(USERNAME).password = 'another')],
  [
    "somebody else's token",
    () => (clinic.account(USERNAME).token.claims = { username: 'somebody.else@example.org' }),
  ],
  [
    'no stored password for the second time',
    async () => {
      await keyStore.delete('credentialsPassword');
      await renew();
    },
  ],
  [
    'a password that can not be read for the second time',
    async () => {
      const spoilt = () => Promise.reject(new Error('Decryption failed'));
      vi.spyOn(keyStore, 'get').mockImplementation(spoilt);
      await renew();
    },
  ],
])('a renewal that meets %s leads back to the login, and records wait', async (_, change) => {
  answerQuestionnaire(phone, larsAssessmentType);
  await change();
  await renew();
  await phone.pass(5);
  const { user, authentication } = phone.state();
  expect([user, authentication.lastSuccessfulUsername]).toEqual([null, USERNAME]);
  expect([received(), alert.shown]).toEqual([0, []]);

  clinic.account(USERNAME).token.claims = {};
  await phone.signIn(USERNAME, clinic.account(USERNAME).password);
  await phone.pass(5);
  expect(received()).toBe(1);
});

const refused = () => clinic.journal.filter(({ status }) => status === 401);

test.each([-61, 24 * 60])(
  'a clinic whose clock is %i minutes ahead gets all records, with one login in nine minutes',
  async (minutes) => {
    clinic.clock.set(new Date(Date.now() + minutes * 60_000));
    await renew();
    for (const count of [1, 2, 3]) {
      answerQuestionnaire(phone, larsAssessmentType);
      await phone.pass(5);
      expect(received()).toBe(count);
      await phone.pass(TEN_MINUTES - 60);
    }
    expect(logins()).toHaveLength(2 + 3);
    expect(refused()).toEqual([]);
  },
);

/** By a day; the clinic's clock goes on. */
function setPhoneBack() {
  const now = clinic.clock.now();
  vi.setSystemTime(Date.now() - 24 * 60 * 60 * 1000);
  clinic.clock.set(now);
}

test("a token that ends early, since the phone's clock was set back, costs one refusal", async () => {
  await phone.pass(TEN_MINUTES / 2);
  setPhoneBack();
  await phone.pass(TEN_MINUTES / 2);
  answerQuestionnaire(phone, larsAssessmentType);
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.pass(8);
  expect([refused().length, logins().length, received()]).toEqual([1, 2, 2]);
});

test('whoever only reads gets a new token after such a refusal, too', async () => {
  await phone.pass(TEN_MINUTES / 2);
  setPhoneBack();
  await phone.pass(TEN_MINUTES / 2);
  const sender = { staffMember: { personId: 'kim', name: 'Kim' } };
  const message = { id: 'news', sender, whenSent: '2025-03-05T10:00:00Z', subject: 'Results' };
  clinic.account(USERNAME).patient.messages.push(message);
  phone.dispatch(messageActions.refresh.request());
  await phone.pass(3);
  expect([refused().length, logins().length]).toEqual([1, 2]);
  expect([...phone.state().message.messages.keys()]).toEqual(['news']);
});

test('a platform that refuses every token is asked once a minute', async () => {
  clinic.faults.push({ path: '*/completed-assessments', status: 401 });
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.pass(5 * 60);
  expect(refused().length).toBeLessThanOrEqual(6);
  expect(logins().length).toBeLessThanOrEqual(6);
  clinic.faults.length = 0;
  await phone.pass(65);
  expect(received()).toBe(1);
});

test('a changed password leads back to the login on a full phone, too', async () => {
  const { password } = clinic.account(USERNAME);
  clinic.account(USERNAME).password = 'another';
  vi.spyOn(phone.database, 'write').mockImplementation(() => {
    throw new Error('database or disk is full');
  });
  await renew();
  expect(phone.state().user).toBeNull();

  vi.restoreAllMocks();
  clinic.account(USERNAME).password = password;
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.signIn(USERNAME);
  await phone.pass(5);
  expect(received()).toBe(1);
});

test('a login by hand while somebody is signed in keeps nothing back', async () => {
  phone.dispatch(
    authenticationActions.manualLogin.request({ username: USERNAME, password: clinic.password }),
  );
  await phone.settle();
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.pass(5);
  expect(received()).toBe(1);
});

test('without a network the renewal waits until it is back', async () => {
  clinic.faults.push({ path: '*', cut: 'before' });
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.pass(TEN_MINUTES + 60);
  expect(logins()).toHaveLength(1);
  expect(phone.state().user).toMatchObject({ preferredName: 'Carol' });

  clinic.faults.length = 0;
  // The monitor looks every 20 seconds, the renewal every 60.
  expect(await secondsUntilNextLogin()).toBeLessThanOrEqual(80);
  await phone.pass(5);
  expect(received()).toBe(1);
});

test('a key store that fails signs nobody out, and keeps nobody signed in', async () => {
  const get = vi.spyOn(keyStore, 'get');
  for (const fail of [
    () => get.mockRejectedValueOnce(new Error('Locked')),
    () => get.mockResolvedValueOnce(undefined),
  ]) {
    fail();
    await renew();
    expect(phone.state().user).toMatchObject({ preferredName: 'Carol' });
    expect(await secondsUntilNextLogin()).toBe(60);
  }

  vi.spyOn(keyStore, 'delete').mockRejectedValueOnce(new Error('Locked'));
  phone.dispatch(authenticationActions.logout.request());
  await phone.settle();
  expect(phone.state().user).toBeNull();
});
