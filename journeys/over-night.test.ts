import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import {
  answerQuestions,
  comeBackInTheMorning,
  goBack,
  letNightPass,
  onThisPage,
  press,
  signIn,
} from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

/** On a Sunday, after which all is new: half day, day and week. */
async function openInTheEvening(username: string) {
  const { clinic, openPhone } = surroundings;
  const { page } = await openPhone();
  const time = new Date();
  time.setDate(time.getDate() + ((7 - time.getDay()) % 7));
  time.setHours(22, 0, 0, 0);
  clinic.clock.set(time);
  await page.clock.install({ time });
  await page.reload();
  await signIn(page, clinic, username);
  return page;
}

const spendNight = (page: Page) => comeBackInTheMorning(page, surroundings.clinic);

/** The page stays in view. */
async function spendNightAtDesk(page: Page) {
  await letNightPass(page, surroundings.clinic);
  await page.mouse.move(100, 100);
}

async function startDiary(page: Page, name: string) {
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Diaries');
  await press(page, `Start diary, ${name}`);
  await press(page, 'Continue');
}

test.each([
  ['Activity Energy Diary', 'checkbox', '7 am, High energy use', 'Previous day', spendNightAtDesk],
  ['Fatigue diary', 'radio', /^[17] [ap]m, Busy$/, 'Previous half day', spendNight],
] as const)(
  'in the morning %s is open at the new day',
  async (name, role, cell, previous, wait) => {
    const page = await openInTheEvening('diaries@example.org');
    await startDiary(page, name);
    const hour = page.getByRole(role, { name: cell }).first();
    await hour.press(' ');
    await expect.poll(() => hour.isChecked()).toBe(true);

    await wait(page);
    await page
      .getByText(/^Day 2 .*Today/)
      .first()
      .waitFor();
    await expect.poll(() => hour.isChecked()).toBe(false);
    await press(page, previous);
    await expect.poll(() => hour.isChecked()).toBe(true);
  },
);

test('in the morning what is done counts for the new day and the new week', async () => {
  const page = await openInTheEvening('everything@example.org');
  await press(page, 'Goals');
  await press(page, 'Add goal');
  await page.getByRole('textbox', { name: 'Goal name' }).fill('Walk to the park');
  await press(page, 'Add a task');
  await page.getByRole('textbox', { name: 'Task 1' }).fill('On foot');
  await press(page, 'Add goal');
  await press(page, 'Confirm add goal');
  await press(page, 'View and record progress, Walk to the park');
  await page.getByRole('button', { name: 'Complete task On foot for day 7' }).click();
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'View exercises, Your exercises');
  await page.getByRole('button', { name: /Sit to stand/ }).click();
  await page.getByText('Mark done for today').waitFor();

  await spendNight(page);
  await press(page, 'Mark done for today');
  await press(page, 'Yes, mark as done');
  await page.getByText("You've marked 1 of 2 exercises done for today").waitFor();
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.getByRole('button', { name: 'Complete task On foot for day 1' }).click();
  await page
    .getByText(/^Week 2/)
    .first()
    .waitFor();

  await page.getByRole('tab', { name: 'My health' }).click();
  await goBack(page);
  await press(page, 'Goals');
  await press(page, 'View and record progress, Walk to the park');
  await page.getByRole('combobox', { name: 'Date' }).selectOption({ index: 0 });
  await page.getByRole('button', { name: 'Completed task On foot for day 7' }).waitFor();
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.getByRole('button', { name: 'Completed task On foot for day 1' }).waitFor();
});

test('in the morning the patient is greeted so, and what was recorded in the evening is 11 hours old', async () => {
  const username = 'everything@example.org';
  // A new login would draw everything anew.
  surroundings.clinic.account(username).token.lifetimeInSeconds = 24 * 60 * 60;
  const page = await openInTheEvening(username);
  await page.getByText(/^Good evening/).waitFor();
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Key symptoms');
  await press(page, 'Record bladder symptoms, Bladder symptoms');
  await press(page, 'Next');
  await answerQuestions(page, 1, 3);
  await press(page, 'Next');
  await press(page, 'Complete');
  await page.getByText('a few seconds ago').waitFor();

  await spendNight(page);
  await page.getByText('11 hours ago').waitFor();
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.getByText(/^Good morning/).waitFor();
});

test('in the morning whoever had seen all cards begins at the first, and another card stays', async () => {
  const username = 'basfi@example.org';
  surroundings.clinic.account(username).token.lifetimeInSeconds = 3 * 24 * 60 * 60;
  const page = await openInTheEvening(username);
  const previous = page.getByRole('button', { name: 'Previous card' });
  const last = page.getByText("You've seen all of today's tasks...").and(onThisPage(page));
  while (!(await last.isVisible())) await press(page, 'Next card');
  await spendNight(page);
  await previous.waitFor({ state: 'detached' });

  await press(page, 'Next card');
  // The first 11 hours end in the evening.
  await spendNight(page);
  await spendNight(page);
  await page.waitForTimeout(500);
  expect(await previous.isVisible()).toBe(true);
});
