import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const card = (page: Page) => page.getByText('Review your goal progress');

test('a patient sets a goal, is reminded of it, and records how it went', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await press(page, 'Goals');
  await press(page, 'Add goal');
  await press(page, 'Add a task');
  await page.getByText('Please enter a goal name').waitFor();
  await page.getByRole('textbox', { name: 'Goal name' }).fill('Walk to the park');
  await page.getByRole('textbox', { name: 'Task 1' }).fill('20 minutes on foot');
  await picture(page, 'goal-form');
  await press(page, 'Add goal');
  await press(page, 'Confirm add goal');

  await press(page, 'Reminders');
  await page
    .getByRole('combobox', { name: 'Reminders' })
    .selectOption('Remind me about goals daily');
  await press(page, 'Select reminder time');
  await page.getByRole('textbox', { name: 'Pick a time' }).fill('09:05');
  await press(page, 'Confirm');
  await press(page, 'Set goal reminders');
  await page.reload();

  await card(page).waitFor();
  await press(page, 'Goals');
  await press(page, 'View and record progress, Walk to the park');
  await page.getByRole('button', { name: /^Complete task 20 minutes on foot/ }).click();
  await page.getByRole('button', { name: /^Completed task 20 minutes on foot/ }).waitFor();
  await picture(page, 'goal-progress');
  await page.setViewportSize({ width: 320, height: 640 });
  const task = await page.getByRole('heading', { name: '20 minutes on foot' }).boundingBox();
  const completed = await page.getByRole('checkbox', { name: 'completed' }).boundingBox();
  expect(completed?.x).toBeGreaterThan((task?.x ?? 0) + (task?.width ?? 320));
  await page.evaluate(() => {
    document.documentElement.style.fontSize = '200%';
  });
  await press(page, 'Mark goal as completed');
  const agree = page
    .getByRole('alertdialog')
    .getByRole('button', { name: 'Mark goal as completed' });
  // The buttons stay in view while the question scrolls, but not when they leave no room for it.
  for (const [height, isSeen] of [
    [640, true],
    [300, false],
  ] as const) {
    await page.setViewportSize({ width: 320, height });
    await expect
      .poll(() => agree.evaluate((button) => button.getBoundingClientRect().bottom < innerHeight))
      .toBe(isSeen);
  }
  await agree.click();
  await page.getByText('Completed today.').waitFor();
  expect(await card(page).count()).toBe(0);
});
