import { startClinic, type Clinic } from '@ql/clinic';
import { reporting } from '@ql/platform/reporting/memory';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';

import { openTestPhone, type MoreWorkflows, type TestPhone } from './test-phone';

/** A clinic for the tests of a file, and for each of them a phone on which this account has signed in. */
export function phoneOfEachTest(username: string, more?: MoreWorkflows) {
  let clinic: Clinic;
  let phone: TestPhone;
  let name: string;

  async function open() {
    phone = await openTestPhone(clinic, name, more);
  }

  beforeAll(async () => {
    clinic = await startClinic();
  });
  beforeEach(async ({ task }) => {
    clinic.reset();
    reporting.reports.length = 0;
    name = task.id;
    await open();
    await phone.signIn(username);
  });
  afterEach(() => phone.end());
  afterAll(() => clinic.stop());

  return {
    clinic: () => clinic,
    phone: () => phone,
    /** The process was killed, and the patient opens the application again. */
    restart: async () => {
      phone.end();
      await open();
      await phone.settle();
    },
  };
}
