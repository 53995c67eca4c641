import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, onThisPage, pagesRest, press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
const title = (page: Page, name: string) => page.getByRole('heading', { name }).last();

/** Tiles are named after all that stands on them. */
async function open(page: Page, tile: string) {
  await pagesRest(page);
  await page.getByRole('button').filter({ hasText: tile }).last().click();
  await title(page, tile).waitFor();
}

const titles = (page: Page, pattern: RegExp) =>
  page.getByText(pattern).and(onThisPage(page)).allInnerTexts();

test('a patient gets the library at the second try, keeps two pages, and finds them without a network', async () => {
  const { clinic, openPhone } = surroundings;
  const archives = { path: '*package.zip' };
  clinic.faults.push(
    { ...archives, status: 500, times: 2 },
    { ...archives, delayInMilliseconds: 500 },
  );
  const { page, complaints } = await openPhone();
  await signIn(page, clinic, 'library@example.org');
  await openTab(page, 'Library');
  await title(page, 'Whoops').waitFor();
  await picture(page, 'library-failed');
  complaints.length = 0;
  await press(page, 'Try again');
  await page.getByText('2 topics remaining').waitFor();
  await page.getByText('To do at home').waitFor();
  expect(await titles(page, /^(Living well|Exercises)$/)).toEqual(['Exercises', 'Living well']);
  await picture(page, 'library');

  await open(page, 'Living well');
  await page.getByText('4 articles').waitFor();
  await open(page, 'Everyday life');
  await picture(page, 'library-collection');
  await open(page, 'Breathing calmly');
  await press(page, 'add bookmark');
  await goBack(page);
  await open(page, 'Decline press ups');
  await press(page, 'add bookmark');
  await page.getByRole('button', { name: 'remove bookmark' }).last().waitFor();
  expect(complaints).toEqual([]);

  clinic.packageVersions['sample-library'] = 2;
  await page.reload();
  await openTab(page, 'Library');
  await press(page, 'bookmarked articles');
  await page.getByText('Article no longer available').waitFor();
  await expect
    .poll(() => titles(page, /^(Breathing calmly|Decline press ups)$/))
    .toEqual(['Decline press ups', 'Breathing calmly']);
  await picture(page, 'library-bookmarks');

  clinic.faults.splice(0, 1, { path: '*', cut: 'before' });
  await page.reload();
  await openTab(page, 'Library');
  await press(page, 'bookmarked articles');
  await open(page, 'Decline press ups');
  await goBack(page);
  await goBack(page);
  await press(page, 'search library');
  await page.getByLabel('Search term').fill('how to sleep');
  await page.getByText('Rest and sleep').waitFor();
  await picture(page, 'library-search');
  await open(page, 'Rest and sleep');
});
