import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';

import { means } from './kit/means';
import { next, onThisPage, pagesRest, press, pressOnCard, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';
import { touch } from './kit/touch';

const surroundings = surroundingsOfThisFile();

const USERNAME = 'basfi@example.org';

async function openToday() {
  const phone = await surroundings.openPhone();
  await signIn(phone.page, surroundings.clinic, USERNAME);
  return phone;
}

const slider = (page: Page) => page.getByRole('slider').and(onThisPage(page));

const received = () =>
  Object.entries(surroundings.clinic.account(USERNAME).patient.records)
    .filter(([path]) => path.includes('/completed-assessments/'))
    .map(([, record]) => record);

const expected = {
  scores: { BASFI: 9 },
  responses: {
    PUTTING_ON_SOCKS_OR_TIGHTS: 0,
    BENDING_FORWARD_FROM_WAIST_TO_PICK_UP_PEN_FROM_FLOOR: 10,
    REACHING_UP_TO_HIGH_SHELF: 10,
    GETTING_UP_OUT_OF_AN_ARMLESS_CHAIR: 10,
    GETTING_UP_FROM_FLOOR_WHILE_LYING_ON_YOUR_BACK: 10,
    STANDING_UNSUPPORTED_FOR_TEN_MINUTES: 10,
    CLIMBING_TWELVE_TO_FIFTEEN_STEPS: 10,
    LOOKING_OVER_YOUR_SHOULDER: 10,
    DOING_PHYSICALLY_DEMANDING_ACTIVITIES: 10,
    DOING_A_FULL_DAYS_ACTIVITIES: 10,
  },
};

beforeEach(() => {
  surroundings.clinic.account(USERNAME).patient.options = { 'ASSESSMENT:BASFI': {} };
});

test('a questionnaire by touch: the question that was left out is named, and leads there', async () => {
  const { page, complaints } = await openToday();
  await pressOnCard(page, 'Start');
  await slider(page).waitFor();
  // The thumb lies there already.
  await touch(page, [195, 540]);
  await next(page);
  for (let question = 2; question <= 10; question++) {
    await pagesRest(page);
    if (question !== 3) await means.touch.slide(slider(page));
    await next(page);
  }
  await press(page, 'Go to question 3');
  await pagesRest(page);
  await means.touch.slide(slider(page));
  for (let question = 3; question <= 10; question++) await next(page);
  await press(page, 'Complete');
  await page.getByText('9', { exact: true }).waitFor();
  await expect.poll(received).toMatchObject([expected]);
  expect(complaints).toEqual([]);
});

/** Walks on until this is where the keys go. */
async function tabTo(page: Page, name: string) {
  const focused = page.getByRole('button', { name }).and(page.locator(':focus'));
  do await page.keyboard.press('Tab');
  while ((await focused.count()) === 0);
}

test('a questionnaire by keyboard alone', async () => {
  const { page, complaints } = await openToday();
  const { keyboard } = page;
  while (!(await page.getByText('BASFI').and(onThisPage(page)).isVisible())) {
    await tabTo(page, 'Next card');
    await keyboard.press('Enter');
  }
  await tabTo(page, 'Start');
  await keyboard.press('Enter');
  await slider(page).waitFor();
  for (let question = 1; question <= 10; question++) {
    await keyboard.press('Tab');
    // The thumb lies at the lowest point already.
    await keyboard.press(question === 1 ? 'Home' : 'End');
    await tabTo(page, 'Next');
    await keyboard.press('Enter');
  }
  await tabTo(page, 'Complete');
  await keyboard.press('Enter');
  await expect.poll(received).toMatchObject([expected]);
  expect(complaints).toEqual([]);
});

test('a questionnaire is left only by who is sure of it', async () => {
  const { page, complaints } = await openToday();
  await pressOnCard(page, 'Start');
  await pagesRest(page);
  await means.mouse.slide(slider(page));
  await page.getByRole('button', { name: 'Close' }).dblclick();
  expect(await page.getByRole('alertdialog').count()).toBe(1);
  await press(page, 'Cancel');
  expect(await slider(page).inputValue()).toBe('10');
  await press(page, 'Close');
  await press(page, 'Ok');
  await page.getByText('You should complete this').and(onThisPage(page)).waitFor();
  expect(await page.getByText('Questionnaire complete').count()).toBe(0);
  expect(complaints).toEqual([]);
});

test('the end of a long questionnaire leads back to its middle', async () => {
  surroundings.clinic.account(USERNAME).patient.options = { 'ASSESSMENT:ICIQ-B': {} };
  const { page } = await openToday();
  await page.goto(`${page.url()}#/assessments/ICIQ-B/start`);
  for (let question = 1; question <= 45; question++) await next(page);
  await press(page, 'Go to question 20');
  await page.getByRole('img', { name: '20 of 45' }).waitFor();
  await pagesRest(page);
});
