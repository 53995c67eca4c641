import { expect } from 'vitest';

import { greeting, signIn, test } from './kit';

test("Android's back key leaves a screen or a sheet, asks within a questionnaire, and puts the application away on Today", async ({
  clinic,
  open,
}) => {
  const phone = await open('android');
  const { patient, calls, goBack } = phone;
  const { patient: record } = clinic.account('lars@example.org');
  for (const name of ['ATTITUDINAL', 'JOINT-ASSESSMENT']) record.options[`ASSESSMENT:${name}`] = {};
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

  for (const [questionnaire, opener, inSheet] of [
    ['JOINT-ASSESSMENT', /^Left hand/, 'No swollen joints on your left hand'],
    ['ATTITUDINAL', 'positive', 'How positive do you feel?'],
  ] as const) {
    phone.tell('url', { url: `assessments/${questionnaire}/start` });
    await patient.press(opener);
    await patient.see(inSheet);
    goBack();
    await patient.press('Close');
    await patient.press('Ok');
    await patient.see(greeting);
  }

  expect(calls.plain).not.toContain('DeviceEventManager.invokeDefaultBackPressHandler');
  goBack();
  expect(calls.plain).toContain('DeviceEventManager.invokeDefaultBackPressHandler');
});
