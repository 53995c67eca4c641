import Constants from 'expo-constants';
import * as ExpoDevice from 'expo-device';

import type { Device } from './types';

export const device: Device = {
  bundleId: Constants.expoConfig?.slug ?? 'web',
  readableVersion: `${Constants.expoConfig?.version}.0`,
  systemName: ExpoDevice.osName ?? 'web',
  systemVersion: ExpoDevice.osVersion ?? '0',
  brand: 'browser',
  model: ExpoDevice.modelName ?? 'browser',
};
