import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';

import { outsideWindow } from './kit/look';
import { serveDevelopmentBuild, surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile(serveDevelopmentBuild);

let page: Page;
let complaints: readonly string[];

beforeEach(async () => {
  ({ page, complaints } = await surroundings.openPhone('/gallery'));
  await page.getByText('Colours', { exact: true }).waitFor();
});

type Role = Parameters<Page['getByRole']>[0];

const control = (role: Role, name: string) => page.getByRole(role, { name, exact: true });

async function press(...keys: readonly string[]) {
  for (const key of keys) await page.keyboard.press(key);
}

const hasFocus = (role: Role, name: string) =>
  control(role, name).and(page.locator(':focus')).waitFor();

test('a field, a day, a date and a menu obey the keyboard', async () => {
  await control('textbox', 'Email').press('a');
  expect(await control('textbox', 'Email').inputValue()).toBe('a');

  expect(await control('button', 'Next day').isDisabled()).toBe(true);
  await control('combobox', 'Day').press('ArrowUp');
  expect(await control('button', 'Next day').isDisabled()).toBe(false);

  await control('button', 'Choose a date').press('Enter');
  await control('alertdialog', 'Pick a date').waitFor();
  await page.keyboard.type('03052024');
  await press('Enter');
  await page.getByText('chosen: 05/03/2024').waitFor();

  await control('button', 'more menu').press('Enter');
  await hasFocus('menuitem', 'Print diary');
  await press('Tab', 'Enter');
  await page.getByText('chosen: abandon').waitFor();
  await hasFocus('button', 'more menu');
});

test('a dialog over an open modal takes its own keys', async () => {
  await control('button', 'Write a note').press('Enter');
  await hasFocus('textbox', 'Note');
  await press('Tab', 'Enter');
  await hasFocus('button', 'Stay');
  await press('Escape');
  await hasFocus('button', 'Close');
  await press('Enter', 'Tab');
  await hasFocus('button', 'Leave');
  await press('Enter');
  await hasFocus('button', 'Write a note');
});

test('a chart is resized, zoomed, and keeps nothing of the last one', async () => {
  const example = page.getByText(/^VeskEChart/).locator('..');
  const chart = example.locator('svg');
  const band = chart.locator('path[fill="#6cb418"]');
  await page.setViewportSize({ width: 500, height: 844 });
  await expect.poll(() => chart.getAttribute('width')).toBe('438');
  await expect.poll(() => band.count()).toBe(1);
  await chart.hover();
  await page.mouse.wheel(0, -100);
  await example.getByText(/zoomed to: \d+ days/).waitFor();
  await control('button', 'Toggle the band').press('Enter');
  await band.waitFor({ state: 'detached' });
});

test.each([
  ['gallery', '100%'],
  ['gallery-large-text', '200%'],
])('%s: nothing is wider than the window', async (name, fontSize) => {
  await page.addStyleTag({ content: `html { font-size: ${fontSize} }` });
  const height = await page.evaluate(() =>
    Math.max(...Array.from(document.querySelectorAll('div'), ({ scrollHeight }) => scrollHeight)),
  );
  await page.setViewportSize({ width: 390, height });
  await page.screenshot({ path: `journeys/pictures/${name}.png` });
  expect(await outsideWindow(page.locator('#root'))).toEqual([]);
  expect(complaints).toEqual([]);
});
