import { expect, test } from 'vitest';

import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

test('a fresh installation leads to the login, without a complaint', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await page.getByLabel('Email').waitFor();
  expect(complaints).toEqual([]);
});

test('on a desk the application runs in a phone of its own', async () => {
  const { page } = await surroundings.openPhone();
  await page.setViewportSize({ width: 1280, height: 900 });
  await page.reload();
  const phone = page.frameLocator('iframe');
  await phone.getByLabel('Email').waitFor();
  expect(await page.locator('iframe').boundingBox()).toMatchObject({ x: 425, width: 430 });
});

test('a second tab tells why it cannot start', async () => {
  const { page, context } = await surroundings.openPhone();
  await page.getByLabel('Email').waitFor();
  const second = await context.newPage();
  await second.goto(page.url());
  const alert = second.getByRole('alertdialog', { name: 'Oh dear' });
  await alert.getByText('already open in another tab or window').waitFor();
  await alert.getByRole('button', { name: 'Close app' }).click();
  await second.waitForURL('about:blank');
});
