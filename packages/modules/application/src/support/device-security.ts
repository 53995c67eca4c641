import type { DeviceSecurity } from '@ql/state/app-info';

/** Whether someone has taken the protections of the operating system off. */
export const isSecurityDowngraded = (security: DeviceSecurity) =>
  (security.platform === 'ios' ? security.isJailBroken : security.isRooted) ?? false;

export function getDeviceSecurityStatus(security: DeviceSecurity) {
  if (isSecurityDowngraded(security) || security.isDebuggerConnected) return 'DEGRADED_MAJOR';
  if (security.platform === 'ios') return 'SECURE';
  if (security.isHooked) return 'DEGRADED_MAJOR';
  const isOpen = security.isAdbEnabled || security.hasUserEnabledDeveloperSettings;
  return isOpen ? 'DEGRADED_MINOR' : 'SECURE';
}
