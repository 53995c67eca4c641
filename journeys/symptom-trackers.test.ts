import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { means } from './kit/means';
import { press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a symptom is followed by keyboard, stopped, and followed again', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  const touch = (name: string) => means.keyboard.press(button(page, name));
  await touch('Additional symptoms');
  await touch('Track a symptom');
  await touch('Done');
  await page.getByText('Please enter a symptom.\nPlease enter a situation.').waitFor();
  await touch('OK');
  await page.getByPlaceholder('Symptom').fill('Worry');
  await page.getByPlaceholder('Situation').fill('At work');
  await touch('Done');

  for (const [key, value] of [
    ['End', 10],
    ['ArrowUp', 1],
  ] as const) {
    await touch('Record, Worry - At work');
    await page.getByRole('slider').press(key);
    await touch('Done');
    await page.getByRole('img', { name: `Intensity ${value},` }).waitFor();
    await button(page, 'Record, Worry - At work').and(page.locator(':focus')).waitFor();
  }
  await picture(page, 'symptom-tracker');
  await touch('Stop tracking, Worry - At work');
  await press(page, 'Stop tracking');
  await page.getByRole('img', { name: /^END/ }).waitFor();
  await touch('Track again, Worry - At work');
  await touch('Done');
  await button(page, 'Record, Worry - At work').waitFor();
  expect(complaints).toEqual([]);
});
