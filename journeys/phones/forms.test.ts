import { expect } from 'vitest';

import { signIn, systems, test } from './kit';
import { stepsTo, take } from './steps';
import type { Screen, Step } from './ways';

const USERNAME = 'everything@example.org';

const startDiary = (name: string): Step[] => [`Start diary, ${name}`, 'Continue', 'Add entry'];

const forms: [Screen, Step[], field: string][] = [
  ['Diaries_DiaryList', startDiary('Diabetes diary'), 'Insulin - quick acting'],
  ['Diaries_DiaryList', startDiary('5 Aspects diary'), 'Behaviours / What I did or didn’t do'],
  ['MentalDuradu_StartSymptomTracker', [], 'More detail'],
];

test.for(systems)(
  '%s: patients see what they type into the lowest fields',
  async (system, { clinic, storage, open }) => {
    let phone = await open(system);
    await signIn(phone, clinic, USERNAME);
    for (const [screen, press, field] of forms) {
      phone.stop();
      phone = await open(system);
      const text = { field, text: '12' };
      await take({ system, storage, phone }, ...stepsTo(screen), ...press, text);
    }
  },
);

test.for(systems)(
  '%s: an entry waits for a number that can be read, also one with a decimal comma',
  async (system, { clinic, storage, open }) => {
    // An iPhone's number pad may have a comma all the same.
    const phone = await open(system, { decimalSign: system === 'ios' ? '.' : ',' });
    const { patient } = phone;
    await signIn(phone, clinic, USERNAME);
    const steps = [...stepsTo('Diaries_DiaryList'), ...startDiary('Diabetes diary')];
    await take({ system, storage, phone }, ...steps);
    await patient.fill('Carbohydrates', '40');
    await patient.fill('Blood glucose', '540');
    await patient.press('Add entry');
    await patient.press('OK');
    await patient.fill('Blood glucose', '5,4');
    await patient.press('Add entry');
    await patient.see(/5\.4/);
  },
);

test.for(systems)(
  '%s: a wheel stays where a screen reader has turned it, however fast',
  async (system, { clinic, storage, open }) => {
    const phone = await open(system);
    const { patient } = phone;
    await signIn(phone, clinic, USERNAME);
    await take({ system, storage, phone }, ...stepsTo('Measures_RecordMeasurement'));
    for (let turn = 0; turn < 4; turn++) {
      await patient.activate('Kilograms', 'adjustable', 'increment');
      await new Promise((resolve) => setTimeout(resolve, 80));
    }
    await patient.rest();
    await patient.press('Record');
    await patient.press('Confirm');
    const { records } = clinic.account(USERNAME).patient;
    await expect
      .poll(() => Object.values(records))
      .toContainEqual(expect.objectContaining({ value: 10_000, unit: 'GRAM' }));
  },
);
