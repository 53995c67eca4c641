import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { enterCredentials, goBack, press, pressOnCard } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const USERNAME = 'cancer@example.org';

const received = () =>
  Object.entries(surroundings.clinic.account(USERNAME).patient.records)
    .filter(([path]) => path.includes('/measurements/'))
    .map(([, record]) => record);

test('a patient weighs in when asked, and sees how the weight has changed', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await enterCredentials(page, USERNAME, surroundings.clinic.password);
  await press(page, 'Continue');
  await press(page, 'I understand');
  await pressOnCard(page, 'Record');
  const roller = (name: string) => page.getByRole('combobox', { name, exact: true });
  await roller('Kilograms').selectOption('75');
  await roller('Tenths of a kilogram').selectOption('3');
  await press(page, 'Record');
  await page.getByText('75.3kg (75kg 300g)').waitFor();
  await press(page, 'Cancel');
  await press(page, 'Record');
  await press(page, 'Confirm');
  await expect.poll(received).toMatchObject([{ value: 75_300, unit: 'GRAM' }]);
  expect(await page.getByText('You should record your weight').count()).toBe(0);

  await press(page, 'Record weight');
  expect(await roller('Kilograms').inputValue()).toBe('75');
  await page.getByRole('radio', { name: 'st' }).click();
  expect(await roller('Stones').inputValue()).toBe('11');
  await roller('Pounds').selectOption('13');
  await press(page, 'Record');
  await press(page, 'Confirm');

  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Measurements');
  await press(page, 'show chart, Weight');
  await picture(page, 'weight-chart');
  await press(page, 'Weight chart');
  await page.getByRole('img', { name: 'Weight: 11st 13lb' }).waitFor();
  await press(page, 'close');
  await press(page, 'View history');
  for (const name of ['11st 13lb', '75.3 kg']) {
    await page.getByRole('img', { name, exact: true }).waitFor();
  }
  await goBack(page);
  expect(complaints).toEqual([]);
});
