import { readFile } from 'node:fs/promises';

import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, letTimePass, pagesRest, press, setTimeOfDay, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();
const USERNAME = 'diaries@example.org';

async function answer(page: Page, choice: string, place = 0) {
  await pagesRest(page);
  await page.getByRole('radio', { name: choice, exact: true }).nth(place).click();
}

const timesOf = (page: Page) => page.getByText(/^\d\d:\d\d$/).allTextContents();

/** Between the buttons that add an entry and the one that finishes. */
async function isInView(text: Locator) {
  const box = await text.boundingBox();
  return !!box && box.y > 220 && box.y + box.height < 710;
}

async function openDiaries(page: Page) {
  const { clinic } = surroundings;
  await signIn(page, clinic, USERNAME);
  await setTimeOfDay(page, clinic, 14);
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Diaries');
}

test('a patient keeps a bowel diary, and the clinic gets it', async () => {
  const { page } = await surroundings.openPhone();
  await openDiaries(page);
  await press(page, 'Find out more');
  await page.getByText('Diaries work in much the same way').last().waitFor();
  await press(page, 'Close');
  const heading = page.getByRole('button', { name: /^Keep a diary/ });
  expect(await heading.getAttribute('aria-expanded')).toBe('false');
  await press(page, 'Start diary, Bowel diary');

  await press(page, 'Continue');
  await page.getByText('Day 1 of 14, Today').first().waitFor();

  await press(page, 'Bowel movement');
  await press(page, 'Add entry');
  const incomplete = page.getByRole('alertdialog');
  expect(await incomplete.textContent()).toContain(
    'Please select the Stool Type.\nPlease answer the Urge question.\n',
  );
  await incomplete.getByRole('button', { name: 'OK' }).click();
  await answer(page, 'Sausage-shaped but lumpy');
  await answer(page, 'Yes', 0);
  await answer(page, 'Severe');
  await answer(page, 'No', 2);
  await picture(page, 'diary-entry-form');
  await press(page, 'Add entry');
  await press(page, 'Food and drink');
  await page.getByRole('textbox').fill('Soup');
  await press(page, 'Add entry');
  const soup = page.getByText('Soup');
  await expect.poll(() => isInView(soup)).toBe(true);

  await page.getByRole('button', { name: 'Amend, Food and drink' }).click();
  await page.getByRole('textbox').fill('Cold soup');
  await page.getByRole('button', { name: /Today at 14:/ }).click();
  const time = page.getByRole('textbox', { name: 'Pick a date and time' });
  await time.fill((await time.getAttribute('min'))?.replace('00:00', '08:05') ?? '');
  await press(page, 'Confirm');
  await press(page, 'Amend entry');
  await expect.poll(() => timesOf(page)).toEqual(['08:05', expect.stringMatching(/^14:/)]);
  await expect.poll(() => isInView(soup)).toBe(true);
  await picture(page, 'diary');
  await page.getByRole('button', { name: 'Amend, Food and drink' }).click();
  await press(page, 'Delete entry');
  await press(page, 'Yes, delete');
  await expect.poll(() => timesOf(page)).toHaveLength(1);

  await press(page, 'Finish diary and share with clinic');
  await press(page, 'Finish and share');
  await page.getByText('All done').waitFor();
  expect(await page.getByRole('button', { name: /^Amend/ }).count()).toBe(0);
  const printed = page.waitForEvent('download');
  await press(page, 'more menu');
  await page.getByRole('menuitem', { name: 'Print diary' }).click();
  const download = await printed;
  expect(download.suggestedFilename()).toMatch(/^Iris Lowe's Bowel diary from .*\.pdf$/);
  expect(await readFile(await download.path(), 'latin1')).toMatch(
    /^%PDF-.*MediaBox \[0 0 595 842\]/s,
  );
  await goBack(page);
  await press(page, 'View history');
  await page.getByRole('button', { name: /^Bowel diary Started/ }).waitFor();
  const { records } = surroundings.clinic.account(USERNAME).patient;
  await expect
    .poll(() => Object.entries(records).find(([path]) => path.includes('/finish'))?.[1])
    .toMatchObject({ file: { name: download.suggestedFilename(), type: 'application/pdf' } });
});

test('a form left open over night keeps its text, and the prompt to finish waits for it', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await openDiaries(page);
  await press(page, 'Start diary, Thought diary');
  await page.getByRole('combobox').selectOption('1 day');
  await press(page, 'Continue');
  await press(page, 'Add entry');
  await page.getByRole('textbox').first().fill('I could not sleep');

  const evening = await page.evaluate(() => Date.now());
  surroundings.clinic.clock.set(new Date(evening + 20 * 60 * 60_000));
  await page.clock.fastForward('20:00:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.waitForTimeout(500);
  expect(await page.getByRole('textbox').first().inputValue()).toBe('I could not sleep');
  await press(page, 'Add entry');
  await page.getByText("It's time to finish and share your diary").waitFor();
  await picture(page, 'diary-past-target');
  await press(page, 'I understand');
  await page.getByText('I could not sleep').waitFor();

  // The same diary lies open in two tabs, and goes from both.
  await page.getByRole('tab', { name: 'Today' }).click();
  await press(page, 'Thought diary');
  await page.getByText('I could not sleep').last().waitFor();
  surroundings.clinic.account(USERNAME).password = 'a new password';
  while (!(await page.getByLabel('Email').isVisible()))
    await letTimePass(page, surroundings.clinic);
  expect(complaints.filter((text) => !text.includes('401'))).toEqual([]);
});
