import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';

import { serveDevelopmentBuild, surroundingsOfThisFile, type Phone } from './kit/phone';

const surroundings = surroundingsOfThisFile(serveDevelopmentBuild);

let phone: Phone;
let page: Page;

beforeAll(async () => {
  phone = await surroundings.openPhone('/gallery');
  ({ page } = phone);
  await page.getByText('Colours', { exact: true }).waitFor();
});

type Role = Parameters<Page['getByRole']>[0];

const pressKey = (role: Role, name: string, key = 'Enter') =>
  page.getByRole(role, { name, exact: true }).press(key);
const focused = (role: Role, name: string) =>
  page.getByRole(role, { name, exact: true }).and(page.locator(':focus')).waitFor();

const w = () => page.evaluate(() => document.activeElement?.outerHTML.slice(0, 300));
test('a dialog over an open modal', async () => {
  await pressKey('button', 'Write a note');
  await focused('textbox', 'Note');
  await page.keyboard.type('Hello');
  await page.keyboard.press('Tab');
  await focused('button', 'Close');
  await page.screenshot({ path: '/tmp/g6/modal.png' });
  await page.keyboard.press('Enter');
  await focused('button', 'Stay');
  await page.screenshot({ path: '/tmp/g6/alert.png' });
  await page.keyboard.press('Escape');
  await focused('button', 'Close');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await focused('button', 'Leave');
  await page.keyboard.press('Enter');
  await page.getByRole('textbox', { name: 'Note' }).waitFor({ state: 'detached' });
  console.log(await w());
});
test('a menu', async () => {
  await pressKey('button', 'more menu');
  await page.getByRole('menu').waitFor();
  await page.waitForTimeout(500);
  console.log(await w());
  await page.screenshot({ path: '/tmp/g6/menu.png' });
  await page.keyboard.press('Tab');
  console.log(await w());
  await page.keyboard.press('Enter');
  await page.getByText('chosen: abandon').waitFor();
  console.log(await w());
});
test('date', async () => {
  await pressKey('button', 'Choose a date');
  await page.getByRole('alertdialog').waitFor();
  console.log(await w());
  await page.screenshot({ path: '/tmp/g6/date.png' });
  await page.keyboard.type('03052024');
  await page.keyboard.press('Enter');
  console.log(await page.getByText('DateTimePicker, chosen').textContent());
  console.log(await w());
});
test('day', async () => {
  await page.getByRole('combobox', { name: 'Day' }).focus();
  await page.screenshot({ path: '/tmp/g6/day.png' });
  await page.keyboard.press('ArrowUp');
  console.log(await page.getByRole('combobox', { name: 'Day' }).locator('xpath=..').textContent());
  });
test('chart', async () => {
  const chart = page.getByText(/^VeskEChart/).locator('xpath=..').locator('svg');
  console.log((await chart.boundingBox()));
  await page.setViewportSize({ width: 500, height: 844 });
  await page.waitForTimeout(300);
  console.log((await chart.boundingBox()));
  await chart.hover();
  await page.mouse.wheel(0, -300);
  await page.waitForTimeout(300);
  console.log(await page.getByText(/^VeskEChart/).textContent(), await chart.evaluate((e) => e.outerHTML.match(/fill="#6cb418"/g)?.length));
  await pressKey('button', 'Toggle the band');
  await page.waitForTimeout(300);
  console.log(await page.getByText(/^VeskEChart/).textContent(), await chart.evaluate((e) => e.outerHTML.match(/fill="#6cb418"/g)?.length));
  console.log(phone.complaints);
  expect(1).toBe(2);
});
