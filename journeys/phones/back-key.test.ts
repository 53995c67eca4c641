import { expect } from 'vitest';

import { greeting, signIn, test } from './kit';

test("Android's back key leaves a screen, asks within a questionnaire, and puts the application away on Today", async ({
  clinic,
  open,
}) => {
  const phone = await open('android');
  const { patient, calls } = phone;
  const goBack = () => phone.tell('hardwareBackPress');
  await signIn(phone, clinic, 'lars@example.org');

  await patient.press('My account');
  await patient.see('My profile');
  goBack();
  await patient.see(greeting);

  await patient.pressOnPage('Start');
  await patient.press('No, never', 'radio');
  goBack();
  await patient.press('Ok');
  await patient.see(greeting);

  expect(calls.plain).not.toContain('DeviceEventManager.invokeDefaultBackPressHandler');
  goBack();
  expect(calls.plain).toContain('DeviceEventManager.invokeDefaultBackPressHandler');
});
