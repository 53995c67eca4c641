import { expect, inject } from 'vitest';

import { signIn, test } from '../kit';
import { faultsOf } from './faults';

const USERNAME = 'everything@example.org';

test('everything in every questionnaire can be read and pressed', async ({ clinic, open }) => {
  const { system, ...display } = inject('walk');
  const phone = await open(system, { display });
  await signIn(phone, clinic, USERNAME);
  for (const option of Object.keys(clinic.account(USERNAME).patient.options)) {
    const [kind, key] = option.split(':');
    if (kind !== 'ASSESSMENT') continue;
    phone.tell('url', { url: `assessments/${key}/start` });
    await expect.poll(phone.screenName).toBe('Assessments_TakeAssessment');
    expect.soft(await faultsOf(phone), `the first pages of ${key}`).toEqual([]);
    await phone.patient.turnTo('Complete');
    expect.soft(await faultsOf(phone), `the last pages of ${key}`).toEqual([]);
    await phone.patient.press('Close');
    await phone.patient.press('Ok');
  }
});
