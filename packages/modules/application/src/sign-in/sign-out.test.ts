import { startClinic } from '@ql/clinic';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { expect, test } from 'vitest';

import { openTestPhone } from '../testing';

const OF_PHONE = ['appInfo', 'authentication', 'config', 'day', 'network'];
const ofPatient = (state: RootState) =>
  Object.entries(state).filter(([name]) => !OF_PHONE.includes(name));

test('after a logout the phone is as new for the next patient', async () => {
  const clinic = await startClinic();
  const phone = await openTestPhone(clinic, 'sign-out');
  await phone.settle();
  const asNew = ofPatient(phone.state());

  await phone.signIn('everything@example.org');
  await phone.pass(5);
  phone.dispatch(authenticationActions.logout.request());
  await phone.pass(5);
  expect(ofPatient(phone.state())).toEqual(asNew);
  phone.end();
  await clinic.stop();
});
