import type { Fault } from '@ql/clinic';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { surroundingsOfThisFile } from './kit/phone';
import {
  enterCredentials,
  pagesRest,
  press,
  pressOnCard,
  setTimeOfDay,
  signIn,
  tapTwice,
} from './kit/patient';

const surroundings = surroundingsOfThisFile();

const questionnairesOf = (username: string) =>
  Object.entries(surroundings.clinic.account(username).patient.records)
    .filter(([location]) => location.includes('/completed-assessments/'))
    .map(([, record]) => record);

const answers: readonly (readonly [question: RegExp, answer: string])[] = [
  [/control your flatus/, 'Yes, less than once per week'],
  [/leakage of liquid stool/, 'No, never'],
  [/How often do you open your bowels/, '1-3 times per day (24 hours)'],
  [/again within one hour/, 'Yes, at least once per week'],
  [/such a strong urge/, 'Yes, less than once per week'],
];

/** Goes through the pages from the first, and leaves out the question of this number. */
async function answerQuestions(page: Page, leftOut?: number) {
  for (const [index, [question, answer]] of answers.entries()) {
    const group = page.getByRole('radiogroup', { name: question });
    if (index !== leftOut) await group.getByRole('radio', { name: answer, exact: true }).click();
    await press(page, 'Next');
  }
}

test('a patient signs in, answers a questionnaire, and the clinic has it', async () => {
  const { clinic, openPhone } = surroundings;
  const { page, complaints } = await openPhone();
  await setTimeOfDay(page, clinic, 9);
  await page.getByLabel('Email').waitFor();
  await picture(page, 'login');

  await press(page, 'Login');
  await page.getByText('No username provided').waitFor();
  await page.getByText('No password provided').waitFor();
  expect(clinic.journal.filter(({ path }) => path.includes('token'))).toEqual([]);
  await enterCredentials(page, 'lars@example.org', 'wrong');
  await page.getByText('Wrong username or password, please try again').waitFor();
  // Browsers themselves write a refused request into the console.
  complaints.length = 0;

  await enterCredentials(page, 'lars@example.org', clinic.password);
  await page.getByText('Welcome Carol').waitFor();
  await picture(page, 'welcome');
  await press(page, 'Continue');
  await page.getByText('LARS Score').waitFor();
  await picture(page, 'today');

  await pressOnCard(page, 'Start', tapTwice);
  await page.getByRole('radio').first().waitFor();
  expect(await page.getByRole('radio', { checked: true }).count()).toBe(0);
  await answerQuestions(page, 2);
  await picture(page, 'confirmation');
  await press(page, 'Go to question 3');
  await pagesRest(page);
  await page.getByRole('radio', { name: '1-3 times per day (24 hours)' }).click();
  await picture(page, 'question');
  for (const _ of [3, 4, 5]) await press(page, 'Next');
  await press(page, 'Complete', tapTwice);

  await page.getByText('26', { exact: true }).waitFor();
  await picture(page, 'thank-you');
  await expect.poll(() => questionnairesOf('lars@example.org')).toHaveLength(1);
  expect(JSON.stringify(questionnairesOf('lars@example.org'))).toContain('"LARS-SCORE":26');

  await page.reload();
  await page.getByText('Good morning Carol').waitFor();
  expect(await page.getByText('LARS Score').count()).toBe(0);
  expect(complaints).toEqual([]);
});

test.each<[string, Fault[]]>([
  ['without a network', [{ path: '*', cut: 'before' }]],
  ['just before the page is closed', []],
])('what is finished %s arrives after the next start, once', async (_, faults) => {
  const { clinic, openPhone } = surroundings;
  const arrived = () =>
    clinic.journal.filter(
      ({ path, status }) => path.endsWith('/completed-assessments') && status === 201,
    );
  const { page, context } = await openPhone();
  await signIn(page, clinic, 'lars2@example.org');
  clinic.faults.push(...faults);
  await pressOnCard(page, 'Start');
  await answerQuestions(page);
  await press(page, 'Complete');
  await page.getByText('26', { exact: true }).waitFor();
  const address = page.url();
  await page.close({ runBeforeUnload: true });

  clinic.faults.length = 0;
  const restarted = await context.newPage();
  await restarted.goto(address);
  await expect.poll(arrived).toHaveLength(1);
  await restarted.waitForTimeout(3000);
  expect(arrived()).toHaveLength(1);
});
