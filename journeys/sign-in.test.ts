import type { BrowserContext, Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';

import { picture } from './kit/look';
import { answerQuestions, letTimePass, press, pressOnCard, signIn } from './kit/patient';
import { surroundingsOfThisFile, type Phone } from './kit/phone';

const USERNAME = 'lars@example.org';

const surroundings = surroundingsOfThisFile();

beforeEach(() => {
  surroundings.clinic.account(USERNAME).token.lifetimeInSeconds = 600;
});

/** A signed-in phone whose time can be let pass. */
async function openSignedInPhone(username = USERNAME): Promise<Phone> {
  const phone = await surroundings.openPhone();
  await phone.context.clock.install();
  await phone.page.reload();
  await signIn(phone.page, surroundings.clinic, username);
  return phone;
}

const logins = () => surroundings.clinic.journal.filter(({ path }) => path === '/api/token').length;

const received = () =>
  Object.keys(surroundings.clinic.account(USERNAME).patient.records).filter((path) =>
    path.includes('/completed-assessments/'),
  ).length;

/** The renderer ends as it does when a phone needs the memory. */
async function crash(page: Page, context: BrowserContext) {
  const address = page.url();
  await page.goto('chrome://crash').catch(() => {});
  await page.close();
  const next = await context.newPage();
  await next.goto(address);
  return next;
}

test('the login is renewed while a questionnaire is half answered: nothing moves', async () => {
  const { page } = await openSignedInPhone();
  await pressOnCard(page, 'Start');
  await answerQuestions(page, 1, 2);
  await page.getByRole('img', { name: '3 of 5' }).waitFor();
  const before = await page.locator('body').ariaSnapshot();
  while (logins() < 2) await letTimePass(page, surroundings.clinic);
  expect(await page.locator('body').ariaSnapshot()).toBe(before);
  await answerQuestions(page, 3, 5);
  await press(page, 'Complete');
  await expect.poll(received).toBe(1);
});

test('a day without a network, and a phone that gives up: the questionnaire arrives, once', async () => {
  const { page, context } = await openSignedInPhone();
  surroundings.clinic.faults.push({ path: '*', cut: 'before' });
  await page.clock.fastForward('24:00:00');
  await page.reload();
  await pressOnCard(page, 'Start');
  await answerQuestions(page, 1, 5);
  await press(page, 'Complete');
  const next = await crash(page, context);
  await next.getByRole('tab', { name: 'Today' }).waitFor();
  surroundings.clinic.faults.length = 0;
  while (received() === 0) await letTimePass(next, surroundings.clinic);
  await letTimePass(next, surroundings.clinic);
  expect(received()).toBe(1);
});

test('a password that was changed: the login comes back, and what waited arrives', async () => {
  const { page } = await openSignedInPhone();
  surroundings.clinic.faults.push({ path: '*/completed-assessments', status: 503 });
  await pressOnCard(page, 'Start');
  await answerQuestions(page, 1, 5);
  await press(page, 'Complete');
  const account = surroundings.clinic.account(USERNAME);
  account.password = 'a new password';
  while (!(await page.getByLabel('Email').isVisible()))
    await letTimePass(page, surroundings.clinic);
  expect(await page.getByLabel('Email').inputValue()).toBe(USERNAME);
  surroundings.clinic.faults.length = 0;
  await page.getByLabel('Password').fill(account.password);
  await press(page, 'Login');
  await expect.poll(received).toBe(1);
});

test('a carer who gets another patient is told, and what waits reaches the first one alone', async () => {
  const { clinic } = surroundings;
  const carer = clinic.account('carer@example.org');
  const { patient } = clinic.account(USERNAME);
  const { patient: another } = clinic.account('lars2@example.org');
  Object.assign(carer, { patient, token: { ...carer.token, lifetimeInSeconds: 600 } });
  const { page } = await openSignedInPhone(carer.userName);
  clinic.faults.push({ path: '*', cut: 'before' });
  await pressOnCard(page, 'Start');
  await answerQuestions(page, 1, 5);
  await press(page, 'Complete');

  carer.patient = another;
  clinic.faults.length = 0;
  const refusal = page.getByText('You cannot login with two different accounts');
  while (!(await refusal.isVisible())) await letTimePass(page, clinic);
  await picture(page, 'another-patient');
  expect([received(), another.records]).toEqual([0, {}]);

  carer.patient = patient;
  await page.getByLabel('Password').fill(clinic.password);
  await press(page, 'Login');
  await expect.poll(received).toBe(1);
});

test('something goes wrong at the start: the patient is told, and support gets what it needs', async () => {
  const { page, context } = await openSignedInPhone();
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  surroundings.clinic.faults.push({ path: '/api/token', status: 400 });
  await page.reload();
  const dialog = page.getByRole('alertdialog', { name: 'Oh dear' });
  await dialog.getByRole('button', { name: 'Copy to clipboard' }).click();
  expect(await page.getByLabel('Email').inputValue()).toBe(USERNAME);
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toMatch(/Person ID: Not logged in[^]*"statusCode":400/);
});
