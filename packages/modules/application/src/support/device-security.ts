import type { DeviceSecurity } from '@ql/state/app-info';

/** Whether someone has taken the protections of the operating system off. */
export const isSecurityDowngraded = (security: DeviceSecurity) =>
  (security.platform === 'ios' ? security.isJailBroken : security.isRooted) ?? false;

export const getDeviceSecurityStatus = (security: DeviceSecurity) =>
  isSecurityDowngraded(security) ? 'DEGRADED_MAJOR' : 'SECURE';
