import { startClinic, type Clinic } from '@ql/clinic';
import { reporting } from '@ql/platform/reporting/memory';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';

import { openTestPhone, type MoreWorkflows, type TestPhone } from './test-phone';

/** A clinic for the tests of a file, and for each of them a phone on which this account has signed in. */
export function phoneOfEachTest(username: string, more?: MoreWorkflows) {
  let clinic: Clinic;
  let phone: TestPhone;

  beforeAll(async () => {
    clinic = await startClinic();
  });
  beforeEach(async ({ task }) => {
    clinic.reset();
    reporting.reports.length = 0;
    phone = await openTestPhone(clinic, task.id, more);
    await phone.signIn(username);
  });
  afterEach(() => phone.end());
  afterAll(() => clinic.stop());

  return { clinic: () => clinic, phone: () => phone };
}
