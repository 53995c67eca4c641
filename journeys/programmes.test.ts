import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { pagesRest, press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();
const USERNAME = 'everything@example.org';
const COURSE = 'Managing communication changes';
const FINISHED = "I've finished reading this";

async function openList(page: Page) {
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Programmes');
}

/** What the clinic has heard of programmes, in the order of its coming. */
const heard = () =>
  Object.entries(surroundings.clinic.account(USERNAME).patient.records)
    .filter(([path]) => path.includes('/programmes/'))
    .map(([, record]) => JSON.stringify(record));

test('a course is followed to its end, and the clinic hears of it', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, USERNAME);
  await openList(page);
  await press(page, 'Learn about programmes');
  await press(page, 'Next');
  await page.getByRole('button', { name: 'Close' }).first().click();
  await press(page, COURSE);
  expect(await page.getByText('Learn about programmes').count()).toBe(0);
  await press(page, 'Start programme');

  await press(page, 'Read now, Welcome');
  const finish = page.getByRole('button', { name: FINISHED });
  const lookOf = () =>
    finish.evaluate((button) => getComputedStyle(button.parentElement ?? button).backgroundColor);
  const plainLook = await lookOf();
  await page.getByText('is part of your programme').waitFor();
  await pagesRest(page);
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 5000);
  await expect.poll(lookOf).not.toBe(plainLook);
  // Nobody waits for what is stored.
  await finish.click();
  await page.reload();

  await openList(page);
  await page.getByRole('button', { name: new RegExp(`^${COURSE}`) }).click();
  const skip = page.getByRole('button', { name: /^skip, / });
  await skip.waitFor();
  await picture(page, 'programme');
  while (await skip.isVisible()) await press(page, (await skip.getAttribute('aria-label')) ?? '');
  await page.getByText(`Well done, you've completed the ${COURSE}.`).waitFor();
  await page.getByRole('button', { name: /Getting started$/ }).click();
  await page.getByRole('button', { name: 'Complete Welcome' }).click();
  await press(page, 'Read again, Welcome');
  await press(page, `${FINISHED} again`);
  await press(page, 'Close');
  await page.getByRole('tab', { name: 'Finished', selected: true }).waitFor();
  await page.getByText(/^Completed - /).waitFor();

  const steps = [/whenStarted/, /::welcome.*whenCompleted/, /whenSkipped/];
  await expect
    .poll(() => heard().slice(0, 3))
    .toEqual(steps.map((step) => expect.stringMatching(step)));
  expect(complaints).toEqual([]);
});

test('a course that is too much is given up with a reason, and can be started again', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, USERNAME);
  await openList(page);
  await press(page, 'Fatigue treatment');
  await press(page, 'Start programme');
  await press(page, 'more menu');
  await page.getByRole('menuitem', { name: 'Abandon programme' }).click();
  await press(page, 'Abandon');
  await page.getByText('Please choose the reason you want to abandon the programme.').waitFor();
  await press(page, 'OK');
  await page.getByRole('combobox').selectOption('Other');
  await press(page, 'Abandon');
  await page.getByText(/^Other - /).waitFor();
  await page.getByRole('tab', { name: 'Available' }).click();
  await press(page, 'Fatigue treatment');
  await press(page, 'Start programme');
  await press(page, "Read now, What's in the programme?");
  expect(complaints).toEqual([]);
});

test('a course that is open in two tabs starts, ends and goes on in both', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, USERNAME);
  const openTab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  const openCourse = () =>
    page.evaluate(() => void (location.hash = '#/programmes/MORVA-WXL-CORONAVIRUS-FATIGUE/view'));
  const start = page.getByRole('button', { name: 'Start programme' });
  await openCourse();
  await start.waitFor();
  await openList(page);
  await press(page, 'Fatigue treatment');
  await press(page, 'Start programme');
  await press(page, "Read now, What's in the programme?");

  await openTab('Today');
  await press(page, 'more menu');
  await page.getByRole('menuitem', { name: 'Abandon programme' }).click();
  await page.getByRole('combobox').selectOption('Other');
  await press(page, 'Abandon');
  await openTab('My health');
  const end = page.getByText('This programme has ended');
  await end.last().waitFor();
  await picture(page, 'programme-ended');

  await openTab('Today');
  await openCourse();
  await start.click();
  await openTab('My health');
  await end.last().waitFor({ state: 'detached' });
  expect(complaints).toEqual([]);
});
