import type { Page } from 'playwright-core';

import { press, tapTwice } from './patient';

async function addTime(page: Page, time: string) {
  await press(page, 'Add a time');
  await page.getByRole('textbox', { name: 'Pick a time' }).fill(time);
  await press(page, 'Confirm');
}

/** Half a tablet each day at these times, from the Today screen to the list of medicines. */
export async function scheduleMedicine(page: Page, ...times: readonly string[]) {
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
