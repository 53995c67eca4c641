import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { device } from '@ql/platform/device/memory';
import { appInfoActions } from '@ql/state/app-info';
import { commonActions } from '@ql/state/products';
import { authenticationActions } from '@ql/state/sign-in';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { registerHelp } from '../information-cards';
import { commonFrontendSaga } from '../products';
import { applicationInfoFrontendSaga } from '../support';
import { todayCardReducer, type TodayCardModel } from '../today';
import { userFrontendSaga } from '.';

const USERNAME = 'discharged@example.org';

let clinic: Clinic;
let phone: TestPhone;
let cards: readonly TodayCardModel[] = [];

beforeAll(async () => {
  clinic = await startClinic();
  registerHelp({ id: 'AppIntro', cardFactory: () => [] });
  phone = await openTestPhone(clinic, 'cards', {
    support: { run: applicationInfoFrontendSaga },
    products: { run: commonFrontendSaga },
    user: { run: userFrontendSaga },
  });
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  await phone.signIn(USERNAME);
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

const titles = () => cards.map(({ title }) => title);

async function renewLogin() {
  phone.dispatch(authenticationActions.automaticLogin.request());
  await phone.settle();
}

async function press(label: string) {
  cards
    .flatMap(({ buttons = [] }) => buttons)
    .find((button) => button.label === label)
    ?.action();
  await phone.settle();
}

test('a patient whom the clinic takes back is told, until they have understood', async () => {
  expect(titles()).toEqual(['Welcome to Quenlow']);
  delete clinic.account(USERNAME).patient.whenDischarged;
  await renewLogin();
  expect(titles()).toEqual(['Welcome to Quenlow', "You've been readmitted"]);
  await press('I understand');
  await renewLogin();
  expect(titles()).toEqual(['Welcome to Quenlow']);

  clinic.account(USERNAME).patient.whenDischarged = '2025-06-01T12:00:00Z';
  await renewLogin();
  delete clinic.account(USERNAME).patient.whenDischarged;
  await renewLogin();
  expect(titles()).toContain("You've been readmitted");
  clinic.account(USERNAME).patient.whenDischarged = '2025-07-01T12:00:00Z';
  await renewLogin();
  expect(titles()).toEqual(['Welcome to Quenlow']);
});

test('new products stay news until they have been seen', async () => {
  const { products } = clinic.account(USERNAME).patient;
  products.push(
    { id: 'ql-new', name: 'Sleep', hidden: false },
    { id: 'ql-hidden', name: 'Registry', hidden: true },
  );
  await renewLogin();
  await renewLogin();
  expect(cards.at(-1)?.body).toBe('Your clinic has given you access to <b>Sleep</b>');
  phone.dispatch(commonActions.clearNewProducts.request());
  await renewLogin();
  expect(titles()).toEqual(['Welcome to Quenlow']);
});

test('a phone without its protections is a risk that the patient should know of', async () => {
  const refresh = async (isRooted: boolean) => {
    device.isRooted = async () => isRooted;
    phone.dispatch(appInfoActions.refresh.request());
    await phone.settle();
  };
  await refresh(true);
  expect(cards[1]).toMatchObject({
    title: 'You appear to be using an insecure device',
    body: expect.stringContaining('secure on a rooted device.'),
  });
  await refresh(false);
  expect(titles()).toEqual(['Welcome to Quenlow']);
});
