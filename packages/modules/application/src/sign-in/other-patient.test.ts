import { startClinic, type Clinic } from '@ql/clinic';
import { registerAssessmentType } from '@ql/domain/assessments';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { authenticationActions } from '@ql/state/sign-in';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import {
  answerQuestionnaire,
  openTestPhone,
  receivedQuestionnaires,
  type TestPhone,
} from '../testing';

const ALEX = 'everything@example.org';
const ROBIN = 'managed@example.org';
const CARER = 'carer@example.org';

let clinic: Clinic;

beforeAll(async () => {
  clinic = await startClinic();
  registerAssessmentType(larsAssessmentType);
});

afterAll(() => clinic.stop());

beforeEach(() => clinic.reset());

const patientOf = (username: string) => clinic.account(username).patient;

/** A phone on which this account has recorded three questionnaires that could not be sent. */
async function phoneWithRecords(name: string, username: string) {
  const phone = await openTestPhone(clinic, name);
  await phone.signIn(username);
  await phone.pass(5);
  clinic.faults.push({ path: '*', cut: 'before' });
  const ids = [1, 2, 3].map(() => answerQuestionnaire(phone, larsAssessmentType));
  return { phone, ids };
}

async function restart(phone: TestPhone, name: string) {
  phone.end();
  const next = await openTestPhone(clinic, name);
  await next.settle();
  return next;
}

const becomesCarerOf = (username: string) => (account: string) =>
  Object.assign(clinic.account(account), { type: 'CARER', patient: patientOf(username) });

const becomesPatient = (account: string) => {
  const { person } = clinic.account(account);
  const patient = { ...structuredClone(patientOf(ROBIN)), ...person, records: {} };
  Object.assign(clinic.account(account), { type: 'PATIENT', patient });
};

type Way = (phone: TestPhone, name: string) => Promise<TestPhone>;

const atTheStart: Way = restart;

const atRenewal: Way = async (phone) => {
  phone.dispatch(authenticationActions.automaticLogin.request());
  await phone.settle();
  return phone;
};

const afterLogout: Way = async (phone) => {
  phone.dispatch(authenticationActions.logout.request());
  await phone.settle();
  await phone.signIn(CARER).catch(() => {});
  return phone;
};

test.each<[string, string, (account: string) => void, Way]>([
  ['a carer gets another patient at the start', CARER, becomesCarerOf(ROBIN), atTheStart],
  ['a carer gets another patient while signed in', CARER, becomesCarerOf(ROBIN), atRenewal],
  ['a carer gets another patient after a logout', CARER, becomesCarerOf(ROBIN), afterLogout],
  ['a carer becomes a patient after a logout', CARER, becomesPatient, afterLogout],
  ['a patient becomes a carer', ALEX, becomesCarerOf(ROBIN), atTheStart],
])('%s: what waits reaches nobody else', async (name, username, change, login) => {
  const before = await phoneWithRecords(name, username);
  const { type, patient } = clinic.account(username);
  change(username);
  clinic.faults.length = 0;
  let phone = await login(before.phone, name);
  await phone.pass(60);
  expect(phone.state().user).toBeNull();
  expect(phone.state().authentication.error?.name).toBe('IncorrectUserError');

  // Without a network nobody may go on recording what would never arrive.
  clinic.faults.push({ path: '*', cut: 'before' });
  phone = await restart(phone, name);
  expect(phone.state().user).toBeNull();
  clinic.faults.length = 0;
  expect(patientOf(username).records).toEqual({});

  Object.assign(clinic.account(username), { type, patient });
  await phone.pass(60);
  await phone.signIn(username);
  await phone.pass(15);
  expect(receivedQuestionnaires(clinic, username)).toEqual(before.ids);
  phone.end();
});

test("a patient's own person may get another id, and keeps the records", async () => {
  const { phone, ids } = await phoneWithRecords('another-id', ALEX);
  const { person, patient } = clinic.account(ALEX);
  person.personId = 'another-id';
  patient.personId = 'another-id';
  clinic.faults.length = 0;
  const next = await restart(phone, 'another-id');
  await next.pass(15);
  expect(receivedQuestionnaires(clinic, ALEX)).toEqual(ids);
  next.end();
});
