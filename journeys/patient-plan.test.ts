import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { press, pressOnCard, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

test('a patient looks at the plan, sets a reminder, and the clinic hears what is done', async () => {
  const { clinic, openPhone } = surroundings;
  const { patient } = clinic.account('everything@example.org');
  const { page } = await openPhone();
  await signIn(page, clinic, 'everything@example.org');
  await page.getByRole('tab', { name: 'My health' }).click();
  await page.getByRole('button', { name: 'My apps' }).scrollIntoViewIfNeeded();
  await page.getByRole('tab', { name: 'Today' }).click();
  await pressOnCard(page, 'View my plan');
  await page.getByText('Walk to the park and back without a rest.').waitFor();
  const heading = page.getByRole('heading', { name: 'My plan' });
  await expect.poll(async () => (await heading.boundingBox())?.y).toBeGreaterThan(0);
  await picture(page, 'my-health');

  await press(page, 'Set schedule, Your exercises');
  await press(page, 'Choose reminder time...');
  await page.getByRole('textbox', { name: 'Pick a time' }).fill('09:05');
  await press(page, 'Confirm');
  await page.getByRole('checkbox', { name: 'Monday' }).click();
  await picture(page, 'exercise-schedule');
  await press(page, 'Set schedule');
  await page.getByRole('button', { name: 'Amend schedule' }).waitFor();

  await press(page, "I've done this, Phone your clinic");
  await press(page, "Yes, I've done this");
  await page.getByRole('button', { name: /^Task - Phone your clinic/ }).click();
  await page.getByText('DONE', { exact: true }).waitFor();
  const received = () =>
    Object.keys(patient.records).filter((path) => path.includes('general-task'));
  await expect.poll(received).toHaveLength(1);

  await page.getByRole('tab', { name: 'Today' }).click();
  expect(await page.getByText('Your clinic has created your plan').count()).toBe(0);
});
