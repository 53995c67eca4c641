import { randomFillSync, randomUUID } from 'node:crypto';

import { filesOf, read } from '../build/packages';
import type { Behaviours } from '../calls';
import type { Host } from './host';

/** React Native asks for its switches one by one. */
const flagFile = filesOf('react-native').find((name) =>
  name.endsWith('/ReactNativeFeatureFlagsDefaults.h'),
);
const flags = Array.from(
  read(flagFile ?? '').matchAll(/ (\w+)\(\) override \{\s*return ([\w.]+);/g),
  ([, name = '', value = '']) => [name, () => JSON.parse(value)],
);

export const system = (host: Host): Behaviours => ({
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(flags),
  NativeMicrotasksCxx: { queueMicrotask },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (act: (deadline: object) => void) =>
      host.soon(() => act({ didTimeout: false, timeRemaining: () => 50 })),
  },
  NativePerformanceCxx: { now: () => performance.now() },
  PlatformConstants: {
    getConstants: () =>
      host.system === 'ios'
        ? { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' }
        : { Version: 35, Release: '15', uiMode: 'normal', Brand: 'sample', Model: 'Sample' },
  },
  DeviceInfo: {
    getConstants: () => ({ Dimensions: { window: host.display, screen: host.display } }),
  },
  AppState: {
    getConstants: () => ({
      initialAppState: host.isInBackground || host.system === 'android' ? 'background' : 'active',
    }),
  },
  IntentAndroid: { getInitialURL: () => null },
  LinkingManager: { getInitialURL: () => null },
  ExpoApplication: {
    applicationId: () => 'org.example.quenlow',
    applicationName: () => 'Quenlow',
    nativeApplicationVersion: () => '1.0.0',
    nativeBuildVersion: () => '1',
    androidId: () => 'sample-phone',
    getIosIdForVendorAsync: () => 'sample-phone',
  },
  ExpoAsset: { downloadAsync: (address: string) => address },
  ExpoCrypto: {
    randomUUID,
    getRandomValues: (values: Uint8Array) => void randomFillSync(values),
  },
  ExpoDevice: {
    osName() {
      if (host.storage.isChangedByMaker) return 'maker/phone:15/AP3A.240905/1:user/release-keys';
      return host.system === 'ios' ? 'iOS' : 'Android';
    },
    osVersion: () => (host.system === 'ios' ? '18.0' : '15'),
    modelName: () => 'Sample',
  },
  JailMonkey: { isJailBroken: () => false },
  ExpoLocalization: {
    getLocales: () => [
      { languageTag: 'en-GB', regionCode: 'GB', decimalSeparator: host.decimalSign ?? '.' },
    ],
    getCalendars: () => [
      { timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone, uses24hourClock: true },
    ],
  },
});
