import type { Device } from './types';

type DeviceInMemory = { -readonly [Name in keyof Device]: Device[Name] };

export const device: DeviceInMemory = {
  isIOS: false,
  bundleId: 'org.example.quenlow',
  applicationName: 'Quenlow',
  readableVersion: '1.0.0.1',
  systemName: 'Android',
  systemVersion: '16',
  brand: 'Example',
  manufacturer: 'Example Industries',
  model: 'Phone 1',
  modelId: 'phone1',
  locales: () => ['en-GB'],
  country: () => 'GB',
  decimalSign: () => '.',
  timeZone: () => 'Europe/London',
  fontScale: () => 1,
  userAgent: async () => 'Example browser',
  installationId: async () => '8d9a7c52-3f43-4a53-9d1c-0a4f2b6c1e70',
  whenInstalled: async () => new Date('2025-01-02T03:04:05Z'),
  ipAddress: async () => '192.0.2.1',
  isRooted: async () => false,
  isHooked: async () => false,
  isDebuggerConnected: async () => false,
  hasDeveloperSettings: async () => false,
  isUsbDebuggingEnabled: async () => false,
};
