import { expect } from 'vitest';

import { greeting, recordedDoses, scheduleMedicine, signIn, systems, test } from './kit';

test.for(systems)(
  '%s: a second tap lands neither on a new screen nor on what comes back below, and each press that is meant counts',
  async (system, { clinic, open }) => {
    const { patient: record } = clinic.account('lars@example.org');
    record.options = { ...record.options, 'ASSESSMENT:JOINT-ASSESSMENT': {} };
    const phone = await open(system);
    const { patient } = phone;
    await signIn(phone, clinic, 'lars@example.org');
    await patient.turnTo('Start');
    await patient.pressTwice('Start');
    await patient.see('1 of 5');
    await patient.press('Close');
    await patient.pressTwice('Cancel');
    await patient.see('1 of 5');
    await patient.pressTwice('Next');
    await patient.see('3 of 5');
    await patient.press('Close');
    await patient.press('Ok');

    await patient.see(greeting);
    phone.tell('url', { url: 'assessments/JOINT-ASSESSMENT/start' });
    await patient.see(/^Left hand/);
    await patient.pressEarly(/^Left hand/);
    await patient.press(/^Left Hand Little Finger M/, 'checkbox');
    await patient.see('1 swollen joint on your left hand');
    await patient.pressBoth(/^Left Hand Little Finger M/, /^Left Hand Ring Finger M/, 'checkbox');
    await patient.pressTwice('Done');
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
  // All of them today.
  const minute = new Date().getHours() < 12 ? 60_000 : -60_000;
  const times = [1, 2, 3].map((minutes) => Date.now() + minutes * minute);
  await scheduleMedicine(phone, ...times);
  await patient.press('Taken');

  const recorded = () => recordedDoses(clinic, 'everything@example.org');
  await expect.poll(recorded).toHaveLength(1);
  const [, id] = /"scheduleId":"(.*?)"/.exec(recorded().join()) ?? [];
  phone.tell('url', { url: `medication/schedule/${id}/pending-administrations` });
  await patient.see('Scheduled medication');
  await patient.rest();
  await patient.press(/^Taken, /);
  await patient.pressEarly(/^Missed, /);
  await expect.poll(recorded).toHaveLength(3);
});
