import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { onThisPage, pagesRest, press, pressOnCard, signIn, tapTwice } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile(undefined, 'smooth');

const pressTwice = async (page: Page, name: string) => {
  await press(page, name, tapTwice);
  await pagesRest(page);
};

test('two taps turn one page and leave the answer, and Today keeps its place', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'basfi@example.org');
  await pressOnCard(page, 'Start');
  await pagesRest(page);
  await tapTwice(page.getByRole('radio', { name: 'No, never' }).and(onThisPage(page)));
  await pressTwice(page, 'Next');
  expect(await page.getByRole('img', { name: '2 of 5' }).count()).toBe(1);
  await press(page, 'Previous');
  expect(await page.getByRole('radio', { name: 'No, never', checked: true }).count()).toBe(1);

  await press(page, 'Close');
  await press(page, 'Ok');
  await page.getByText('LARS Score').and(onThisPage(page)).waitFor();
  await pressTwice(page, 'Later');
  await page.getByText('BASFI').and(onThisPage(page)).waitFor();
  await press(page, 'Previous card');
  await page.getByText('LARS Score').and(onThisPage(page)).waitFor();
  expect(complaints).toEqual([]);
});
