import { startClinic, type Clinic, type Fault } from '@ql/clinic';
import { LocalDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { registerAssessmentType } from '@ql/domain/assessments';
import { QuarroJWT } from '@ql/domain/sign-in';
import { StoredClinic, StoredUser } from '@ql/persistence/people';
import { StoredKeyValueItem, StoredProductOptions } from '@ql/persistence/products';
import { deleteAll, replaceSingleRow } from '@ql/persistence/records';
import { StoredCredentials, StoredQuarroJWT } from '@ql/persistence/sign-in';
import { alert } from '@ql/platform/dialogs/memory';
import { keyStore } from '@ql/platform/key-store';
import { reporting } from '@ql/platform/reporting/memory';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { authenticationActions } from '@ql/state/sign-in';
import { userActions } from '@ql/state/user';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import {
  answerQuestionnaire,
  openTestPhone,
  receivedQuestionnaires,
  type TestPhone,
} from '../testing';

const CANCER = 'cancer@example.org';
const LARS = 'lars@example.org';

let clinic: Clinic;

beforeAll(async () => {
  clinic = await startClinic();
  registerAssessmentType(larsAssessmentType);
});

afterAll(() => clinic.stop());

beforeEach(() => {
  clinic.reset();
  alert.shown.length = 0;
});

const isSignedIn = ({ state }: TestPhone) => [!!state().user, !!state().authentication.jwt];

test('the first login, typed wrong, and then right but twice in a hurry', async () => {
  const phone = await openTestPhone(clinic, 'first-login');
  await phone.settle();
  expect(phone.state().authentication.error?.name).toBe('MissingCredentialsError');

  const type = (password: string) =>
    phone.dispatch(authenticationActions.manualLogin.request({ username: CANCER, password }));
  type('wrong');
  await phone.settle();
  expect(phone.state().authentication.error).toMatchObject({ statusCode: 401 });
  expect(isSignedIn(phone)).toEqual([false, false]);

  reporting.breadcrumbs.length = 0;
  type(clinic.password);
  type(clinic.password);
  await phone.settle();
  expect(isSignedIn(phone)).toEqual([true, true]);
  const answered = clinic.journal.filter(({ status }) => status === 200).map(({ path }) => path);
  const requests = ['/api/duradu', '/api/token', '/api/identity'];
  expect(answered.filter((path) => requests.includes(path))).toEqual(requests);
  const ofLogin = /^@@(?:authentication|user|app-info|common)/;
  expect(reporting.breadcrumbs.filter((type) => ofLogin.test(type))).toEqual([
    '@@authentication/MANUAL_LOGIN_REQUEST',
    '@@authentication/MANUAL_LOGIN_REQUEST',
    '@@user/SET_USER',
    '@@app-info/APP_REQUIRES_SAFETY_CHECK_BEFORE_USE',
    '@@app-info/APP_SAFE_TO_USE',
    '@@common/ASSIGNED_PRODUCTS_AND_OPTIONS_UPDATED_REQUEST',
    '@@common/ASSIGNED_PRODUCTS_AND_OPTIONS_UPDATED_SUCCESS',
    '@@authentication/MANUAL_LOGIN_SUCCESS',
    '@@common/LOAD_KEY_VALUE_ITEMS_REQUEST',
    '@@common/LOAD_KEY_VALUE_ITEMS_SUCCESS',
    '@@authentication/FIRST_SCREEN_DRAWN',
    '@@app-info/REFRESH_REQUEST',
    '@@app-info/REFRESH_SUCCESS',
  ]);
  expect(phone.database.objects(StoredCredentials)).toEqual([{ username: CANCER, password: null }]);
  expect(JSON.stringify(phone.state())).not.toContain(clinic.password);
  expect(alert.shown).toEqual([]);
  phone.end();
});

test('a phone belongs to the first account that signed in on it', async () => {
  const phone = await openTestPhone(clinic, 'two-accounts');
  await phone.signIn(CANCER);
  phone.dispatch(authenticationActions.logout.request());
  await phone.settle();
  expect(isSignedIn(phone)).toEqual([false, false]);
  expect(await keyStore.list()).toEqual([]);

  await expect(phone.signIn(LARS)).rejects.toThrow('incorrect UserID');
  expect(phone.database.objects(StoredCredentials)).toMatchObject([{ username: CANCER }]);
  expect(await keyStore.list()).toEqual([]);
  await phone.signIn(CANCER);
  phone.end();
});

/** Nobody needs them without a network. */
const damageTokenLogoAndRegistration = ({ database }: TestPhone) =>
  database.write(() => {
    replaceSingleRow(database, StoredQuarroJWT, { value: '?' });
    database.update(throwIfUndefined(database.objects(StoredClinic)[0]), { logo: '?' });
    database.update(throwIfUndefined(database.objects(StoredUser)[0]), { registrationDate: '?' });
  });

test.each(['whole', 'damaged'])(
  'days without a network: %s stored data are enough, and new records arrive in order later',
  async (data) => {
    const before = await openTestPhone(clinic, `offline-start-${data}`);
    await before.signIn(LARS);
    if (data === 'damaged') damageTokenLogoAndRegistration(before);
    before.end();
    vi.setSystemTime(Date.now() + 48 * 60 * 60 * 1000);
    clinic.faults.push({ path: '*', cut: 'before' });

    const phone = await openTestPhone(clinic, `offline-start-${data}`);
    await phone.settle();
    expect(isSignedIn(phone)).toEqual([true, data === 'whole']);
    const ids = [1, 2, 3].map(() => answerQuestionnaire(phone, larsAssessmentType));
    await phone.pass(60);
    clinic.faults.length = 0;
    await phone.pass(90);
    expect(receivedQuestionnaires(clinic, LARS)).toEqual(ids);
    phone.end();
  },
);

const atLogin = (fault: Omit<Fault, 'path'>) => () =>
  clinic.faults.push({ path: '/api/token', ...fault });

test.each<[string, boolean, (phone: TestPhone) => unknown]>([
  ['a cut line', true, atLogin({ cut: 'before' })],
  ['500', true, atLogin({ status: 500 })],
  ['a gateway that is too slow', true, atLogin({ status: 408 })],
  ['no answer at all', true, atLogin({ delayInMilliseconds: 3_600_000 })],
  [
    'a full phone',
    true,
    ({ database }) =>
      vi.spyOn(database, 'write').mockImplementation(() => {
        throw new Error('database or disk is full');
      }),
  ],
  [
    'a stored user without the clinic',
    true,
    ({ database }) => database.write(() => deleteAll(database, StoredClinic)),
  ],
  [
    'a damaged token',
    true,
    ({ database }) =>
      database.write(() => replaceSingleRow(database, StoredQuarroJWT, { value: '?' })),
  ],
  [
    'a damaged binding',
    true,
    ({ database }) =>
      database.write(() => database.set(StoredKeyValueItem, 'QUARRO_ACCOUNT_ID', { value: '?' })),
  ],
  [
    'a night between its two requests',
    true,
    () => {
      vi.spyOn(QuarroJWT.prototype, 'isExpired').mockReturnValue(true);
      clinic.faults.push({ path: '/api/identity', status: 401 });
    },
  ],
  ['a refusal', false, atLogin({ status: 401 })],
])('a start that meets %s lets the patient in: %s', async (trouble, isLetIn, cause) => {
  const before = await openTestPhone(clinic, trouble);
  await before.signIn(LARS);
  before.end();

  const phone = await openTestPhone(clinic, trouble);
  cause(phone);
  await phone.until(({ authentication }) => authentication.authenticating);
  await phone.passWhileAsking(10);
  await phone.until(({ authentication }) => authentication.initialAuthenticationCheckPerformed);
  expect(isSignedIn(phone)).toEqual([isLetIn, isLetIn]);

  clinic.faults.length = 0;
  vi.restoreAllMocks();
  await phone.pass(65);
  expect(!!phone.state().authentication.jwt?.whenReceived).toBe(isLetIn);
  phone.end();
});

test.each<[string, Omit<Fault, 'path'>]>([
  ['breaks', { cut: 'half-way' }],
  ['stays silent', { delayInMilliseconds: 3_600_000 }],
])('a login by hand whose line %s ends as one without a network', async (line, fault) => {
  const phone = await openTestPhone(clinic, line);
  await phone.settle();
  atLogin(fault)();
  const typed = { username: LARS, password: clinic.password };
  phone.dispatch(authenticationActions.manualLogin.request(typed));
  await phone.passWhileAsking(60);
  const error = await phone.until(({ authentication }) => authentication.error);
  expect(error.name).toBe('OfflineError');
  phone.end();
});

test('whoever opens the application without a network can sign in as soon as there is one', async () => {
  clinic.faults.push({ path: '*', cut: 'before' });
  const phone = await openTestPhone(clinic, 'late-network');
  clinic.journal.length = 0;
  await expect(phone.signIn(LARS)).rejects.toThrow('Not online');
  expect(clinic.journal.map(({ path }) => path)).not.toContain('/api/token');
  clinic.faults.length = 0;
  await phone.signIn(LARS);
  phone.end();
});

test('a look for the network that hangs since before it came says nothing any more', async () => {
  clinic.faults.push({ path: '*', cut: 'before' });
  const phone = await openTestPhone(clinic, 'late-look');
  await phone.settle();
  clinic.faults.splice(0, 1, { path: '*', times: 1, delayInMilliseconds: 3_600_000 });
  await phone.passWhileAsking(20);
  await phone.until(() => clinic.faults.length === 0);
  const typed = { username: LARS, password: clinic.password };
  phone.dispatch(authenticationActions.manualLogin.request(typed));
  await phone.until(({ authentication }) => authentication.jwt);
  await phone.passWhileAsking(20);
  expect(phone.state().network.isConnected).toBe(true);
  phone.end();
});

test('a login whose own look for the network hangs goes on when another one finds it', async () => {
  clinic.faults.push({ path: '*', cut: 'before' });
  const phone = await openTestPhone(clinic, 'hanging-login');
  await phone.pass(15);
  clinic.faults.splice(0, 1, { path: '*', times: 1, delayInMilliseconds: 3_600_000 });
  const typed = { username: LARS, password: clinic.password };
  phone.dispatch(authenticationActions.manualLogin.request(typed));
  await phone.until(() => clinic.faults.length === 0);
  await phone.passWhileAsking(5);
  await phone.until(({ network }) => network.isConnected);
  await phone.passWhileAsking(5);
  await phone.until(({ authentication }) => authentication.jwt);
  phone.end();
});

test('without stored products there is nothing to show but the login', async () => {
  const before = await openTestPhone(clinic, 'no-products');
  await before.signIn(LARS);
  before.database.write(() => deleteAll(before.database, StoredProductOptions));
  before.end();
  clinic.faults.push({ path: '*', cut: 'before' });

  const phone = await openTestPhone(clinic, 'no-products');
  await phone.settle();
  expect(isSignedIn(phone)).toEqual([false, false]);
  expect(phone.state().authentication).toMatchObject({
    initialAuthenticationCheckPerformed: true,
    lastSuccessfulUsername: LARS,
  });
  phone.end();
});

test('a notice that is acknowledged while the login is renewed stays acknowledged', async () => {
  const phone = await openTestPhone(clinic, 'notice');
  await phone.signIn(CANCER);
  vi.spyOn(keyStore, 'set').mockImplementation(
    () => new Promise((resolve) => setTimeout(resolve, 3000)),
  );
  phone.dispatch(authenticationActions.automaticLogin.request());
  await phone.pass(1);
  expect(phone.state().authentication.authenticating).toBe(true);
  phone.dispatch(userActions.acknowledgeSafetyNotice.request(LocalDateTime.now()));
  await phone.pass(5);
  expect(phone.state().authentication.authenticating).toBe(false);
  expect(phone.state().user?.acknowledgements.whenSafetyNoticeWasAcknowledged).toBeDefined();
  expect(phone.state().appInfo.safeToUse).toBe(true);
  phone.end();
});

test('somebody whom the clinic lists nowhere is reported, and can sign in all the same', async () => {
  clinic.account('carer@example.org').patient.carers = [];
  const phone = await openTestPhone(clinic, 'unlisted');
  await phone.signIn('carer@example.org');
  expect(reporting.reports.map(({ error }) => error.message)).toContain('Unhandled user type');
  expect(reporting.scope).toMatchObject({ user: { clinicName: 'Riverside Clinic' } });
  expect(reporting.scope.user).not.toHaveProperty('type');
  phone.end();
});
