import { openTestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { authenticationActions } from '@ql/state/sign-in';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { qLAppSaga } from './episodes';

let clinic: Clinic;

beforeAll(async () => void (clinic = await startClinic()));
afterAll(() => clinic.stop());

test('flares can be reported for as long as the clinic offers it', async () => {
  const phone = await openTestPhone(clinic, 'flares', { edition: { run: qLAppSaga } });
  const config = () => phone.state().episodes.config;
  const { options } = clinic.account('arthritis@example.org').patient;
  const withdraw = async (option: string) => {
    delete options[option];
    phone.dispatch(authenticationActions.automaticLogin.request());
    await phone.settle();
  };

  await phone.signIn('arthritis@example.org');
  expect(config()).toMatchObject({
    requirements: [{ identifier: 'JOINT-ASSESSMENT' }],
    optionals: [{ identifier: 'Administration' }],
  });
  await withdraw('MEDICATION:DMD');
  expect(config()?.optionals).toEqual([]);
  await withdraw('EPISODE:RHEUMATOID-ARTHRITIS-FLARE');
  expect(config()).toBeUndefined();
  phone.end();
});
