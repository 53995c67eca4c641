import type { Browser, BrowserContext, Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';

import { databaseCases } from '../packages/modules/persistence/src/database/cases';
import { launchBrowser } from './kit/browser';
import { servePage } from './kit/page';

let browser: Browser;
let site: Awaited<ReturnType<typeof servePage>>;

async function openPage(context?: BrowserContext): Promise<Page> {
  const page = await (context ?? (await browser.newContext())).newPage();
  await page.goto(site.address);
  return page;
}

beforeAll(async () => {
  site = await servePage('journeys/database-page.ts');
  browser = await launchBrowser();
});

afterAll(async () => {
  await browser.close();
  site.server.close();
});

describe('in a page', () => {
  let page: Page;

  beforeAll(async () => {
    page = await openPage();
  });

  test.each(Object.keys(databaseCases))('%s', (title) =>
    page.evaluate(
      (name) => window.tools.databaseCases[name]?.(() => window.tools.openEngine(name)),
      title,
    ),
  );
});

async function readNotes(page: Page): Promise<string[]> {
  return page.evaluate(async () => {
    const database = await window.tools.openNotes();
    return database.objects<{ text: string }>('Note').map(({ text }) => text.slice(0, 9));
  });
}

test('what was committed outlives a reload and a crash of the page', async () => {
  const page = await openPage();
  const loaded = page.waitForEvent('load');
  await page.evaluate(async () => {
    const database = await window.tools.openNotes();
    database.write(() => database.create('Note', { text: 'reload' }));
    location.reload();
  });
  await loaded;
  expect(await readNotes(page)).toEqual(['reload']);

  await page.evaluate(async () => {
    const database = await window.tools.openNotes();
    database.write(() => database.create('Note', { text: 'crash' }));
  });
  const crashed = page.waitForEvent('crash');
  page.goto('chrome://crash').catch(() => undefined);
  await crashed;
  expect(await readNotes(await openPage(page.context()))).toEqual(['reload', 'crash']);
});

test('an image of the database takes the place of the transactions in it', async () => {
  const page = await openPage();
  const loaded = page.waitForEvent('load');
  await page.evaluate(async () => {
    const database = await window.tools.openNotes();
    const add = (text: string) => database.write(() => database.create('Note', { text }));
    add('long text'.repeat(4000));
    add('meanwhile');
    await window.tools.databaseSaved();
    add('after');
    location.reload();
  });
  await loaded;
  expect(await readNotes(page)).toEqual(['long text', 'meanwhile', 'after']);
  expect(await page.evaluate(() => localStorage.length)).toBe(2);

  await page.evaluate(() => window.tools.deleteDatabase('notes'));
  expect(await readNotes(page)).toEqual([]);
});

test('data that are cleared while a page is at work leave nothing in the way of a new start', async () => {
  const page = await openPage();
  const database = await page.evaluateHandle(() => window.tools.openNotes());
  const add = (text: string) =>
    database.evaluate((opened, text) => opened.write(() => opened.create('Note', { text })), text);
  await add('before');
  const session = await page.context().newCDPSession(page);
  const { address: origin } = site;
  await session.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await add('meanwhile');
  await page.reload();
  expect(await readNotes(page)).toEqual([]);
});

test('a journal that fills the room of the browser refuses nothing after a reload', async () => {
  const page = await openPage();
  const loaded = page.waitForEvent('load');
  const writing = page.evaluate(async () => {
    const database = await window.tools.openNotes();
    try {
      while (true) database.write(() => database.create('Note', { text: 'x'.repeat(500_000) }));
    } finally {
      location.reload();
    }
  });
  await expect(writing).rejects.toThrow('exceeded the quota');
  await loaded;
  await page.evaluate(async () => {
    const database = await window.tools.openNotes();
    database.write(() => database.create('Note', { text: 'y'.repeat(1_500_000) }));
  });
});

test('a transaction that is too long for the browser is rolled back', async () => {
  const page = await openPage();
  const writing = page.evaluate(async () => {
    const database = await window.tools.openNotes();
    database.write(() => database.create('Note', { text: 'x'.repeat(6_000_000) }));
  });
  await expect(writing).rejects.toThrow('exceeded the quota');
  expect(await readNotes(page)).toEqual([]);
});

test('a second tab is told why it cannot open the database', async () => {
  const first = await openPage();
  await readNotes(first);
  const second = await openPage(first.context());
  await expect(readNotes(second)).rejects.toThrow('already open in another tab or window');
  await first.close();
  expect(await readNotes(second)).toEqual([]);
});

test('secrets outlive a reload', async () => {
  const page = await openPage();
  await page.evaluate(() => window.tools.keyStore.set('password', 'sesame'));
  await page.reload();
  const found = await page.evaluate(async () => {
    const { keyStore } = window.tools;
    const value = await keyStore.get('password');
    const names = await keyStore.list();
    await keyStore.delete('password');
    return { value, names, afterwards: await keyStore.get('password') };
  });
  expect(found).toEqual({ value: 'sesame', names: ['password'], afterwards: undefined });
});
