import environment from '@ql/build-environment';
import { startClinic } from '@ql/clinic';
import { expect, test } from 'vitest';

import { openTestPhone } from '../testing';

test('a build without accounts signs in the one user that it made at its first start', async () => {
  Object.assign(environment, { STANDALONE_APP: 'true' });
  const clinic = await startClinic();
  const users = [];
  for (let start = 0; start < 2; start++) {
    const phone = await openTestPhone(clinic, 'standalone');
    await phone.settle();
    const { user, common, appInfo, authentication } = phone.state();
    expect(user).toMatchObject({ preferredName: 'Anonymous', isPatient: true, isPrimary: true });
    expect(common.assignedProductOptions?.diaries).toEqual(['BLADDER']);
    expect([appInfo.safeToUse, authentication.initialAuthenticationCheckPerformed]).toEqual([
      true,
      true,
    ]);
    users.push(user?.identity.personId);
    phone.end();
  }
  expect(users[0]).toMatch(/^STANDALONE::/);
  expect(users[1]).toBe(users[0]);
  expect(clinic.journal).toEqual([]);
  await clinic.stop();
});
