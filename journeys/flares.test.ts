import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { finishJointAssessment } from './kit/joint-assessment';
import { picture } from './kit/look';
import {
  goBack,
  onThisPage,
  pagesRest,
  press,
  setTimeOfDay,
  signIn,
  tapTwice,
} from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const USERNAME = 'arthritis@example.org';

const received = () =>
  surroundings.clinic.journal
    .filter(({ method }) => method === 'POST' || method === 'PATCH')
    .flatMap(({ path }) => /completed-assessments|administrations|episodes.?/.exec(path) ?? []);

async function chooseMedicine(page: Page) {
  await pagesRest(page);
  await page.getByLabel('Medication name').fill('tumblewick');
  await page.getByRole('button', { name: /^Tumblewick 5mg tablets/ }).click();
}

async function confirmDose(page: Page) {
  await press(page, 'More');
  await press(page, 'Confirm medication');
  await press(page, 'Confirm');
}

async function assessJoints(page: Page) {
  await press(page, 'Take a joint assessment');
  await page.getByRole('checkbox', { name: 'Right Knee' }).and(onThisPage(page)).click();
  await finishJointAssessment(page);
  await goBack(page);
}

test('a patient reports a flare with all that belongs to it', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 9);
  await signIn(page, surroundings.clinic, USERNAME);
  await press(page, 'Medication');
  await press(page, 'Add medication');
  for (const statement of await page.getByRole('checkbox').all()) await statement.click();
  await press(page, 'I understand');
  await chooseMedicine(page);
  await page.getByLabel('How often it is taken').selectOption({ label: 'taken as required' });
  await confirmDose(page);
  await goBack(page);

  await press(page, 'Report flare');
  await press(page, 'Report a flare');
  // Until now, however long the form has been open.
  await page.clock.fastForward('30:00');
  await press(page, 'Select when flare started...');
  await press(page, 'Confirm');
  await page.getByText(/^Flare started today at 09:[345]/).click();
  const yesterday = new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);
  await page.getByRole('textbox', { name: 'Pick a date and time' }).fill(`${yesterday}T23:00`);
  await press(page, 'Confirm');
  await page.getByText('Flare started yesterday at 23:00').waitFor();
  await assessJoints(page);
  await press(page, 'Select medication');
  await press(page, 'Record new medication for flare');
  await chooseMedicine(page);
  await confirmDose(page);
  await press(page, 'Select medication');
  await picture(page, 'flare-medication');
  await tapTwice(page.getByTestId('recent-administration-item-touchable'));
  await page.getByPlaceholder('Additional information...').fill('It began in my knees');
  await picture(page, 'flare-report');

  // Another tab goes on with it.
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Flares');
  await press(page, 'Report a flare');
  await goBack(page);
  await press(page, 'Cancel');
  await press(page, 'Report flare');
  await page.getByText('Thank you, your flare has been recorded').waitFor();
  await goBack(page);
  await press(page, 'View history');
  await page.getByText('Flare started at 11:00 pm').waitFor();
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.getByText('This is no longer available').waitFor();
  await expect
    .poll(received)
    .toEqual([
      'administrations',
      'completed-assessments',
      'administrations',
      'episodes',
      'episodes/',
      'episodes/',
      'episodes/',
    ]);
  expect(complaints).toEqual([]);
});
