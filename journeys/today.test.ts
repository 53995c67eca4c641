import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import {
  answerQuestions,
  enterCredentials,
  goBack,
  letTimePass,
  moveToOneOClock,
  onThisPage,
  press,
  pressOnCard,
  signIn,
} from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';
import { touch } from './kit/touch';

const surroundings = surroundingsOfThisFile();

const card = (page: Page, title: string) =>
  page.getByText(title, { exact: true }).and(onThisPage(page));

const previousArrow = (page: Page) => page.getByRole('button', { name: 'Previous card' });

async function openPhoneAtOne() {
  const phone = await surroundings.openPhone();
  await moveToOneOClock(phone.page);
  return phone;
}

test('cards are turned by button, arrow and swipe, and the neighbour of a finished one takes its place', async () => {
  const { page, complaints } = await openPhoneAtOne();
  await signIn(page, surroundings.clinic, 'basfi@example.org');
  await page.getByRole('heading', { name: 'Good afternoon Nora' }).waitFor();
  await page.getByText('Take a look through the cards below to get started.').waitFor();

  while (!(await card(page, 'LARS Score').isVisible())) await press(page, 'Next card');
  await press(page, 'Later');
  await card(page, 'BASFI').waitFor();
  await press(page, 'Later');
  await press(page, "See what's left");
  await previousArrow(page).waitFor({ state: 'detached' });
  await touch(page, [340, 420], [40, 420]);
  await previousArrow(page).waitFor();
  await touch(page, [40, 420], [340, 420]);
  await previousArrow(page).waitFor({ state: 'detached' });

  await pressOnCard(page, 'Start');
  await answerQuestions(page, 1, 5);
  await press(page, 'Complete');
  await page.getByText('Questionnaire complete').waitFor();
  await goBack(page);
  await card(page, 'BASFI').waitFor();
  expect(complaints).toEqual([]);
});

test.each([
  ['empty@example.org', "You're all done for today"],
  ['arthritis@example.org', 'Do you want to open the library now?'],
])('%s has nothing to do and reads: %s', async (username, text) => {
  surroundings.clinic.account(username).patient.options = {};
  const { page, complaints } = await openPhoneAtOne();
  await signIn(page, surroundings.clinic, username);
  await pressOnCard(page, 'No thanks');
  await press(page, 'Okay');
  await card(page, text).waitFor();
  await page.getByText('You’ve got nothing else scheduled for today').waitFor();
  expect(await page.getByRole('button', { name: /(Next|Previous) card/ }).count()).toBe(0);
  expect(complaints).toEqual([]);
});

test('who is signed out and comes back finds each card once', async () => {
  const { clinic, openPhone } = surroundings;
  const account = clinic.account('basfi@example.org');
  account.token.lifetimeInSeconds = 60;
  const { page, context } = await openPhone();
  await context.clock.install();
  await page.reload();
  await signIn(page, clinic, account.userName);
  const cards = () => page.getByText(/^(LARS Score|BASFI)$/).allInnerTexts();
  await expect.poll(cards).toHaveLength(2);

  account.password = 'a new password';
  while (!(await page.getByLabel('Email').isVisible())) await letTimePass(page, clinic);
  await enterCredentials(page, account.userName, account.password);
  await press(page, 'Continue');
  await page.getByRole('tab', { name: 'Today' }).waitFor();
  await expect.poll(cards).toHaveLength(2);
});
