import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { pagesRest, setTimeOfDay, signIn, tapAgain } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

async function press(page: Page, name: string | RegExp) {
  await pagesRest(page);
  await page.getByRole('button', { name }).last().click();
}

const administrations = () =>
  Object.entries(surroundings.clinic.account('arthritis@example.org').patient.records)
    .filter(([location]) => location.includes('/medication/'))
    .map(([, record]) => record);

async function addTime(page: Page, time: string) {
  await press(page, 'Add a time');
  await page.getByRole('textbox', { name: 'Pick a time' }).fill(time);
  await press(page, 'Confirm');
}

test('a medicine is found and scheduled, and its dose is recorded once', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 12);
  await signIn(page, surroundings.clinic, 'arthritis@example.org');
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Medication');
  await press(page, 'Add medication');
  for (const statement of await page.getByRole('checkbox').all()) await statement.click();
  await press(page, 'I understand');
  await page.getByLabel('Medication name').fill('nurofen');
  await press(page, /^Nurofen 200mg tablets/);

  await page.getByLabel('How often it is taken').selectOption({ label: 'taken daily' });
  await press(page, 'More');
  await addTime(page, '11:30');
  await press(page, 'Confirm medication');
  await tapAgain(page);
  await press(page, 'Confirm');
  await tapAgain(page);

  await page.getByText('Daily, 0.5 taken at 11:30 am').waitFor();
  await page.getByText("Did you take 0.5 'Nurofen 200mg tablets' at 11:30 am?").last().waitFor();
  await press(page, 'Taken');
  await tapAgain(page);
  await expect.poll(administrations, { timeout: 15_000 }).toMatchObject([{ doseQuantity: 0.5 }]);

  await page.reload();
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Medication');
  await page.getByText('11:30 am - Taken').waitFor();
  expect(await page.getByRole('button', { name: 'Taken' }).count()).toBe(0);
  expect(complaints).toEqual([]);
});
