import { IllegalStateError } from '@ql/core/errors';
import type { User } from '@ql/domain/people';
import { device } from '@ql/platform/device';
import { notifications } from '@ql/platform/notifications';
import type { AppInfoState, DeviceInformation, DeviceSecurity } from '@ql/state/app-info';
import type { PayloadAction } from '@ql/state/kit';
import type { RootState } from '@ql/state/store';

import { readableText } from './readable-text';

interface App {
  readonly name: string;
  readonly version: string;
}

function securityFlags(security: DeviceSecurity): string {
  const flags =
    security.platform === 'ios'
      ? { J: security.isJailBroken, D: security.isDebuggerConnected }
      : {
          R: security.isRooted,
          H: security.isHooked,
          D: security.isDebuggerConnected,
          DS: security.hasUserEnabledDeveloperSettings,
          A: security.isAdbEnabled,
        };
  return Object.entries(flags)
    .map(([name, flag]) => `${name}:${flag ?? 'unknown'}`)
    .join(' ');
}

/** What technical support needs to know of the application, the device and the user. */
export async function appSupportInfo(
  { name, version }: App,
  info: DeviceInformation,
  user?: User | null,
): Promise<string> {
  const ipAddress = await device.ipAddress();
  const isBatteryOptimised = await notifications.isBatteryOptimised();
  const orUnknown = (value: string | undefined) => value ?? 'unknown';
  return [
    '',
    '------',
    '',
    `App: ${name} - ${version}`,
    `OS: ${info.os.name} - ${info.os.version}`,
    `IP: ${orUnknown(ipAddress)}`,
    `Person ID: ${user?.identity.personId ?? 'Not logged in'}`,
    `Clinic ID: ${user?.patient.clinic.id ?? 'Not logged in'}`,
    `Installation ID: ${orUnknown(info.installationId)}`,
    '',
    `Font Scale: ${info.fontScale}`,
    `User Agent: ${orUnknown(info.userAgent)}`,
    `Battery Optimisation: ${isBatteryOptimised ? 'Enabled' : 'Disabled'}`,
    '',
    `Device Brand: ${info.brand}`,
    `Device ID: ${orUnknown(info.deviceId)}`,
    `Device Manufacturer: ${orUnknown(info.manufacturer)}`,
    `Device Model: ${info.model}`,
    '',
    `Locales: ${JSON.stringify(info.locales, null, 2)}`,
    `Country: ${orUnknown(info.country)}`,
    `Timezone: ${orUnknown(info.timezone)}`,
    '',
    `DI Flags: ${securityFlags(info.security)}`,
    '',
    '------',
  ].join('\n');
}

function describedApp({ name, version, device: info }: AppInfoState) {
  if (name && version && info) return { app: { name, version }, info };
  throw new IllegalStateError('Undefined user info in app info state. Cannot create support text');
}

/** An e-mail about a failure, for the patient to complete. */
export async function createSupportText(
  action: PayloadAction<unknown>,
  { appInfo, user }: RootState,
): Promise<string> {
  const { app, info } = describedApp(appInfo);
  const { payload } = action;
  return [
    '<<Enter your message here, please describe what you were doing at the time and what happened>>',
    '',
    '------',
    'Info for developers',
    '',
    await appSupportInfo(app, info, user),
    '',
    `Action captured: ${readableText(action)}`,
    payload instanceof Error ? `Error: [${payload.name}] - ${payload.message}` : '',
    '',
  ].join('\n');
}
