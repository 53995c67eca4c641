import {
  activate,
  getAll,
  getBoolean,
  getRemoteConfig,
  getString,
  onConfigUpdate,
} from '@react-native-firebase/remote-config';

import type { RemoteConfiguration } from './types';

export const remoteConfiguration: RemoteConfiguration = {
  async setDefaults(values) {
    getRemoteConfig().defaultConfig = Object.fromEntries(
      Object.entries(values).map(([key, value]) => [key, JSON.stringify(value)]),
    );
  },
  async activate() {
    await activate(getRemoteConfig());
  },
  getBoolean(key) {
    try {
      return getBoolean(getRemoteConfig(), key);
    } catch {
      // The native side has no such service, which the start has reported. Screens are drawn all the same.
      return false;
    }
  },
  getText: (key) => getString(getRemoteConfig(), key),
  all: () =>
    Object.fromEntries(
      Object.entries(getAll(getRemoteConfig())).map(([key, value]) => [
        key,
        { value: value.asString(), source: value.getSource() },
      ]),
    ),
  // iPhones say 0 before the first fetch.
  lastFetchTime: () => getRemoteConfig().fetchTimeMillis || -1,
  onUpdate: (listener) =>
    onConfigUpdate(getRemoteConfig(), {
      next: () => listener(undefined),
      // The code comes with the name of the service: "remoteConfig/unknown".
      error: ({ code, message }) => listener({ code: code.replace(/.*\//, ''), message }),
      complete() {},
    }),
};
