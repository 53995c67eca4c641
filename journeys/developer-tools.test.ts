import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { goBack, pagesRest, press, pressOnCard, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

async function openTools(page: Page) {
  await press(page, 'My account');
  await press(page, '👩‍💻 Development Tools 👨‍💻');
}

/** What stands on the page, in fields too. */
const textOf = (page: Page) =>
  page.evaluate(() =>
    [
      document.body.innerText,
      ...Array.from(document.querySelectorAll('textarea'), (t) => t.value),
    ].join('\n'),
  );

test('what testers can read holds no secret', async () => {
  const { clinic } = surroundings;
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, clinic, 'everything@example.org');
  await openTools(page);
  const viewers = {
    '🔒 Device security': ['👀 Show contents of secure storage 👀'],
    '⚙️ Config': [
      '🔥 Show remote configuration 🔥',
      '♻️ Show config state ♻️',
      '👷🏻 Show Vesk build configuration 👷🏻',
    ],
    '🔔 Notifications': ['🛜 Show OneSignal device state 🛜'],
    '♻️ State': ['♻️ Show state ♻️'],
  };
  for (const [section, names] of Object.entries(viewers)) {
    await pagesRest(page);
    await page.getByRole('button', { name: section }).click();
    for (const name of names) await press(page, name);
  }
  for (const part of [
    '"externalUserIdHash": "[hash]"',
    '"jwt": "[token]"',
    '"credentialsPassword": "present"',
    '"apiUrl"',
  ]) {
    await expect.poll(() => textOf(page)).toContain(part);
  }
  let told = await textOf(page);
  await press(page, '📡 Network log 📡');
  await page.getByText('/api/token').first().waitFor();
  told += await textOf(page);
  for (const secret of [clinic.password, 'eyJ', 'hash-of-']) expect(told).not.toContain(secret);
  expect(complaints).toEqual([]);
});

test('a rooted device, sample cards, and a fresh installation', async () => {
  const { page } = await surroundings.openPhone();
  const address = page.url();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await openTools(page);
  await page.getByRole('button', { name: '🔒 Device security' }).click();
  await press(page, '🔒️ Mark device as rooted 🔒');
  await page.getByRole('button', { name: '🗂️ Today cards' }).click();
  await press(page, '⭐ Add highlighted today cards ⭐');
  await goBack(page);
  await goBack(page);
  const warning = page.getByText('You appear to be using an insecure device');
  await warning.waitFor({ state: 'attached' });
  await pressOnCard(page, 'Start now');
  await expect.poll(() => page.getByText('Clinic request').count()).toBe(7);

  await openTools(page);
  await page.getByRole('button', { name: '🔒 Device security' }).click();
  await press(page, '🔓️ Mark device as not rooted 🔓');
  await warning.waitFor({ state: 'detached' });
  await press(page, '☠️ Delete all data ☠️');
  await page.waitForURL('about:blank');
  await page.goto(address);
  await signIn(page, surroundings.clinic, 'lars@example.org');
});
