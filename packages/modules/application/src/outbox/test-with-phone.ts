import * as samples from '@ql/api/samples';
import { startClinic, type Clinic } from '@ql/clinic';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { test as plainTest } from 'vitest';

import { openTestPhone, type TestPhone } from '../testing';

export const USERNAME = 'everything@example.org';

/** Each test has a phone of its own, on which the patient has just signed in. */
export const test = plainTest.extend<{ clinic: Clinic; phone: TestPhone }>({
  clinic: [
    async ({}, use) => {
      const clinic = await startClinic();
      await files.writeText(samples.file.pathToFile, 'photo');
      await use(clinic);
      await clinic.stop();
    },
    { scope: 'file' },
  ],
  async phone({ clinic, task }, use) {
    clinic.reset();
    reporting.reports.length = 0;
    const phone = await openTestPhone(clinic, task.id);
    await phone.signIn(USERNAME);
    await use(phone);
    phone.end();
  },
});
