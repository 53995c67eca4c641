import * as Application from 'expo-application';
import * as ExpoDevice from 'expo-device';

import type { Device } from './types';

export const device: Device = {
  bundleId: Application.applicationId ?? '',
  readableVersion: `${Application.nativeApplicationVersion}.${Application.nativeBuildVersion}`,
  systemName: ExpoDevice.osName ?? '',
  systemVersion: ExpoDevice.osVersion ?? '',
  brand: ExpoDevice.brand ?? '',
  model: ExpoDevice.modelName ?? '',
};
