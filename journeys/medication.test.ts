import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { onThisPage, press, pressOnCard, setTimeOfDay, signIn, tapTwice } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const administrations = () =>
  Object.entries(surroundings.clinic.account('arthritis@example.org').patient.records)
    .filter(([location]) => location.includes('/medication/'))
    .map(([, record]) => record);

async function addTime(page: Page, time: string) {
  await press(page, 'Add a time');
  await page.getByRole('textbox', { name: 'Pick a time' }).fill(time);
  await press(page, 'Confirm');
}

/** Half a tablet each day at these times, from the Today screen to the list of medicines. */
async function schedule(page: Page, ...times: readonly string[]) {
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Medication');
  await press(page, 'Add medication');
  for (const statement of await page.getByRole('checkbox').all()) await statement.click();
  await press(page, 'I understand');
  await page.getByLabel('Medication name').fill('tumblewick');
  await press(page, /^Tumblewick 5mg tablets/);
  await page.getByLabel('How often it is taken').selectOption({ label: 'taken daily' });
  await press(page, 'More');
  for (const time of times) await addTime(page, time);
  await press(page, 'Confirm medication', tapTwice);
  await press(page, 'Confirm', tapTwice);
}

test('a medicine is found and scheduled, and each dose is recorded once', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 12);
  await signIn(page, surroundings.clinic, 'arthritis@example.org');
  await schedule(page, '11:00', '11:30');
  await page.getByText('Daily, 0.5 taken at 11:00 am and 11:30 am').waitFor();

  await page.getByRole('tab', { name: 'Today' }).click();
  // At the second tap the card of the next dose lies under the finger.
  await pressOnCard(page, 'Taken', tapTwice);
  await page.getByRole('tab', { name: 'My health' }).click();
  const question = "Did you take 0.5 'Tumblewick 5mg tablets' at 11:30 am?";
  await page.getByText(question).and(onThisPage(page)).waitFor();
  await press(page, 'Taken', tapTwice);
  const dose = { doseQuantity: 0.5 };
  await expect.poll(administrations).toMatchObject([dose, dose]);

  await page.reload();
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Medication');
  await page.getByText('11:30 am - Taken').waitFor();
  expect(await page.getByRole('button', { name: 'Taken' }).count()).toBe(0);
  expect(complaints).toEqual([]);
});

test('whoever leaves the list open in the evening is asked for the next dose in the morning', async () => {
  const { page, context } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 21);
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await schedule(page, '08:00', '20:00');
  await press(page, 'Taken');
  await press(page, 'Taken');
  const sumUp = page.getByText('All done for today').and(onThisPage(page));
  await sumUp.waitFor();

  await context.setOffline(true);
  await page.clock.setSystemTime(new Date(new Date().setHours(24 + 6, 30, 0, 0)));
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  const dose = page.getByText('Due at 8:00 am').and(onThisPage(page));
  await dose.waitFor();
  const taken = page.getByRole('button', { name: 'Taken' }).and(onThisPage(page));
  expect(await taken.count()).toBe(0);
  await page.clock.runFor(31 * 60_000);
  await taken.waitFor();
  await picture(page, 'medicines-morning');
});
