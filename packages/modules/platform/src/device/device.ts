import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as ExpoDevice from 'expo-device';
import { getIpAddressAsync } from 'expo-network';
import JailMonkey from 'jail-monkey';
import { PixelRatio, Platform } from 'react-native';

import { locale } from './locale';
import type { Device } from './types';

const TIME_LIMIT_IN_MS = 3000;

const isIOS = Platform.OS === 'ios';

/** Signing in waits for these answers: a phone that gives none, or fails, must not hold it up. */
async function inTime<Value>(
  ask: () => Value | null | Promise<Value | null>,
): Promise<Value | undefined> {
  const answer = (async () => ask())();
  const tooLate = new Promise<undefined>((resolve) => setTimeout(resolve, TIME_LIMIT_IN_MS));
  return (await Promise.race([answer.catch(() => undefined), tooLate])) ?? undefined;
}

export const device: Device = {
  isIOS,
  bundleId: Application.applicationId ?? '',
  applicationName: Application.applicationName ?? '',
  readableVersion: `${Application.nativeApplicationVersion}.${Application.nativeBuildVersion}`,
  // Many Android phones tell the fingerprint of their build.
  systemName: isIOS ? (ExpoDevice.osName ?? '') : 'Android',
  systemVersion: ExpoDevice.osVersion ?? '',
  brand: ExpoDevice.brand ?? '',
  manufacturer: ExpoDevice.manufacturer ?? undefined,
  model: ExpoDevice.modelName ?? '',
  modelId: ExpoDevice.modelId ?? ExpoDevice.designName ?? undefined,
  ...locale,
  fontScale: () => PixelRatio.getFontScale(),
  userAgent: () => inTime(() => Constants.getWebViewUserAgentAsync()),
  installationId: async () =>
    isIOS ? inTime(() => Application.getIosIdForVendorAsync()) : Application.getAndroidId(),
  whenInstalled: () => inTime(() => Application.getInstallationTimeAsync()),
  ipAddress: () => inTime(getIpAddressAsync),
  isRooted: () => inTime(() => JailMonkey.isJailBroken()),
  isHooked: () => inTime(() => JailMonkey.hookDetected()),
  isDebuggerConnected: () => inTime(() => JailMonkey.isDebuggedMode()),
  hasDeveloperSettings: () => inTime(() => JailMonkey.isDevelopmentSettingsMode()),
  isUsbDebuggingEnabled: () => inTime(() => JailMonkey.AdbEnabled()),
};
