import { expect } from 'vitest';

import { greeting, signIn, systems, test } from './kit';

test.for(systems)(
  '%s: a second tap lands neither on a new screen nor on what comes back below, and each press that is meant counts',
  async (system, { clinic, open }) => {
    const { patient: record } = clinic.account('lars@example.org');
    record.options = { ...record.options, 'ASSESSMENT:JOINT-ASSESSMENT': {} };
    const phone = await open(system);
    const { patient } = phone;
    await signIn(phone, clinic, 'lars@example.org');
    await patient.turnTo('Start');
    await patient.pressTwice('Start', 'Next');
    await patient.see('1 of 5');
    await patient.press('Close');
    await patient.pressTwice('Cancel', 'Next');
    await patient.see('1 of 5');
    await patient.pressTwice('Next', 'Next');
    await patient.see('3 of 5');
    await patient.press('Close');
    await patient.press('Ok');

    await patient.see(greeting);
    phone.tell('url', { url: 'assessments/JOINT-ASSESSMENT/start' });
    await patient.see(/^Left hand/);
    await patient.pressEarly(/^Left hand/);
    await patient.press('Left Wrist', 'checkbox');
    await patient.see('1 swollen joint on your left hand');
    await patient.pressTwice('Left Wrist', /^Left Hand Thumb Finger M/, 'checkbox');
    await patient.pressTwice('Done', 'Next');
    await patient.see('1 of 4');
    await patient.see('1 swollen joint');
  },
);

test('ios: a press that a list of doses moves away from lands on nothing', async ({
  clinic,
  open,
}) => {
  const phone = await open('ios');
  const { patient } = phone;
  await signIn(phone, clinic, 'everything@example.org');
  await patient.press('Medication');
  await patient.press('Add medication');
  for (let statement = 0; statement < 5; statement++)
    await patient.press(/./, 'checkbox', statement);
  await patient.press('I understand');
  await patient.fill('Medication name', 'tumblewick');
  await patient.press(/^Tumblewick 5mg tablets/);
  await patient.press('How often it is taken');
  // Daily.
  await patient.turn('RNCPicker', { newValue: 2 });
  await patient.press('Done');
  await patient.press('More');
  // All of them today.
  const minute = new Date().getHours() < 12 ? 60_000 : -60_000;
  for (const minutes of [1, 2, 3]) {
    await patient.press('Add a time');
    await patient.turn('RNDateTimePicker', { timestamp: Date.now() + minutes * minute });
    await patient.press('Done');
  }
  await patient.press('Confirm medication');
  await patient.press('Confirm');
  await patient.press('Taken');

  const recorded = () =>
    Object.entries(clinic.account('everything@example.org').patient.records)
      .filter(([location]) => location.includes('/medication/'))
      .map(([, record]) => record);
  await expect.poll(recorded).toHaveLength(1);
  const [, id] = /"scheduleId":"(.*?)"/.exec(JSON.stringify(recorded())) ?? [];
  phone.tell('url', { url: `medication/schedule/${id}/pending-administrations` });
  await patient.see('Scheduled medication');
  await patient.rest();
  await patient.press(/^Taken, /);
  await patient.pressEarly(/^Missed, /);
  await expect.poll(recorded).toHaveLength(3);
});
