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

async function search(page: Page, words: string) {
  await press(page, 'search library');
  await page.getByLabel('Search term').fill(words);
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
  await search(page, 'how to sleep');
  await page.getByText('Rest and sleep').waitFor();
  await picture(page, 'library-search');
  await open(page, 'Rest and sleep');
});

test('a patient finds an illness by its short name, reads its table, and calls for help', async () => {
  const { clinic, openPhone } = surroundings;
  const { page, complaints } = await openPhone();
  await signIn(page, clinic, 'library@example.org');
  await openTab(page, 'Library');
  await search(page, 'me');
  const found = page.getByRole('button').filter({ hasText: 'Living with ME' }).last();
  for (const words of ['help me sleep', 'sjogren', 'diaries', 'ME and work']) {
    await page.getByLabel('Search term').fill(words);
    if (words.startsWith('help')) await found.waitFor({ state: 'detached' });
    else await found.waitFor();
  }
  await picture(page, 'library-search-illness');
  await found.click();

  const leftOf = async (words: string) =>
    (await page.getByText(words, { exact: true }).boundingBox())?.x;
  await title(page, 'A day in a diary').waitFor();
  await picture(page, 'article-table');
  expect(await leftOf('6 pm')).toBe(await leftOf('When'));
  expect(await leftOf('Cramps, after a late lunch')).toBe(await leftOf('How it felt'));
  await page.getByRole('link', { name: 'Text the help line' }).waitFor();
  await page.getByRole('link', { name: 'A page that is gone' }).click();
  await page.getByText("Sorry, we couldn't open this link.").waitFor();
  expect(complaints).toEqual([expect.stringContaining('user/nobody/knows')]);
});

/** As after a battery that ended in the middle of a write. */
const lose = (page: Page, ending: string) =>
  page.evaluate(async (ending) => {
    const opening = indexedDB.open('files');
    await new Promise((resolve) => (opening.onsuccess = resolve));
    const transaction = opening.result.transaction('values', 'readwrite');
    const files = transaction.objectStore('values');
    const keys = files.getAllKeys();
    keys.onsuccess = () => {
      for (const key of keys.result) {
        if (typeof key === 'string' && key.endsWith(ending)) files.delete(key);
      }
    };
    await new Promise((resolve) => (transaction.oncomplete = resolve));
    opening.result.close();
  }, ending);

test('a library with damaged packages stays open, and is whole again by itself', async () => {
  const { clinic, openPhone } = surroundings;
  const { page } = await openPhone();
  await signIn(page, clinic, 'library@example.org');
  await openTab(page, 'Library');
  await page.getByText('To do at home').waitFor();
  await lose(page, 'ql-msk-general/Package.json');
  await lose(page, 'sample-library/article-welcome/Article.json');
  await lose(page, '/Section.json');

  clinic.faults.push({ path: '*package.zip', delayInMilliseconds: 2000 });
  clinic.journal.length = 0;
  await page.reload();
  await openTab(page, 'Library');
  await page.getByText('To do at home').waitFor();
  await picture(page, 'library-damaged');
  await open(page, 'Living well');
  await picture(page, 'library-damaged-package');
  await open(page, 'Welcome');
  await picture(page, 'library-damaged-article');
  await page.getByText('When you have a question').waitFor();
  await picture(page, 'library-mended');
  const archives = clinic.journal.filter(({ path }) => path.endsWith('package.zip'));
  expect(archives).toHaveLength(2);
});
