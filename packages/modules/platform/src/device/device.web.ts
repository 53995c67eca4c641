import Constants from 'expo-constants';
import * as ExpoDevice from 'expo-device';

import { random } from '../random';
import { locale } from './locale';
import type { Device } from './types';

const INSTALLATION_ID = 'installationId';

function installationId(): string {
  const id = localStorage.getItem(INSTALLATION_ID) ?? random.uuid();
  localStorage.setItem(INSTALLATION_ID, id);
  return id;
}

export const device: Device = {
  isIOS: false,
  bundleId: Constants.expoConfig?.slug ?? 'web',
  applicationName: Constants.expoConfig?.name ?? '',
  readableVersion: `${Constants.expoConfig?.version}.0`,
  systemName: ExpoDevice.osName || 'web',
  systemVersion: ExpoDevice.osVersion || '0',
  brand: 'browser',
  manufacturer: ExpoDevice.manufacturer ?? undefined,
  model: ExpoDevice.modelName ?? 'browser',
  modelId: undefined,
  ...locale,
  fontScale: () => Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16,
  userAgent: async () => navigator.userAgent,
  installationId: async () => installationId(),
  whenInstalled: async () => undefined,
  ipAddress: async () => undefined,
  isRooted: async () => undefined,
  isHooked: async () => undefined,
  isDebuggerConnected: async () => undefined,
  hasDeveloperSettings: async () => undefined,
  isUsbDebuggingEnabled: async () => undefined,
};
