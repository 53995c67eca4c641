import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, press, pressOnCard, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const USERNAME = 'everything@example.org';

const surroundings = surroundingsOfThisFile();

test('the introduction that was skipped, and the way from the terms to the website of the carers', async () => {
  const { page, context, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, USERNAME);
  await press(page, 'My account');

  await press(page, 'App support');
  await press(page, 'Introductory information');
  await page.getByRole('heading', { name: 'Connected care' }).waitFor();
  await press(page, 'Close');

  await press(page, 'Legal');
  await press(page, 'Terms and conditions');
  await page.getByRole('link', { name: 'our privacy policy' }).click();
  await page.getByRole('heading', { name: 'YOUR LEGAL RIGHTS' }).waitFor();
  await goBack(page);
  await page.getByRole('link', { name: 'our privacy policy' }).waitFor();
  await goBack(page);
  await press(page, 'Third party licences');
  await page.getByText('@babel/runtime').waitFor();
  await goBack(page);

  await press(page, 'Delete my account');
  const request = page.getByRole('button', { name: 'Request account deletion' });
  // What a press opens comes into view.
  await expect.poll(async () => (await request.boundingBox())?.y).toBeLessThan(740);

  await press(page, 'Patient and carers');
  const website = context.waitForEvent('page');
  await press(page, 'Manage');
  await (await website).getByRole('heading', { name: 'Carers' }).waitFor();
  expect(complaints).toEqual([]);
});

test('a new product is news until its section is closed', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, USERNAME);
  const { products } = surroundings.clinic.account(USERNAME).patient;
  products.push({ id: 'ql-sleep', name: 'Sleeping better', hidden: false });
  await page.reload();
  await pressOnCard(page, "What's new?");
  const badge = page.getByText('New', { exact: true });
  await badge.waitFor();
  const heading = page.getByRole('button', { name: 'My clinic', exact: true });
  // It stands right under the header.
  await expect.poll(async () => (await heading.boundingBox())?.y).toBeCloseTo(64, 0);
  await heading.click();
  await heading.click();
  await page.getByText('Sleeping better').waitFor();
  expect(await badge.count()).toBe(0);
});

test('the licences come once there is a network', async () => {
  const { page, context } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, USERNAME);
  await press(page, 'My account');
  await press(page, 'Legal');
  await context.setOffline(true);
  await press(page, 'Third party licences');
  await page.getByRole('heading', { name: "You're offline" }).waitFor();
  await picture(page, 'licences-offline');
  await context.setOffline(false);
  await press(page, 'Try again');
  await page.getByText('@babel/runtime').waitFor();
});
