import { device } from '@ql/platform/device/memory';
import { expect, test } from 'vitest';

import { describeSecurity } from '../app-info';
import { getDeviceSecurityStatus } from './device-security';

const safe = { ...device };

test.each<[string, Partial<typeof device>]>([
  ['SECURE', {}],
  ['SECURE', { isRooted: async () => undefined }],
  ['DEGRADED_MINOR', { isUsbDebuggingEnabled: async () => true }],
  ['DEGRADED_MINOR', { hasDeveloperSettings: async () => true }],
  ['DEGRADED_MAJOR', { isHooked: async () => true }],
  ['DEGRADED_MAJOR', { isDebuggerConnected: async () => true }],
  ['DEGRADED_MAJOR', { isRooted: async () => true, hasDeveloperSettings: async () => true }],
  ['SECURE', { isIOS: true, isHooked: async () => true }],
  ['DEGRADED_MAJOR', { isIOS: true, isDebuggerConnected: async () => true }],
  ['DEGRADED_MAJOR', { isIOS: true, isRooted: async () => true }],
])('%s: %o', async (status, found) => {
  Object.assign(device, safe, found);
  expect(getDeviceSecurityStatus(await describeSecurity())).toBe(status);
});
