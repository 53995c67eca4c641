import {
  getAnalytics,
  logEvent,
  logScreenView,
  resetAnalyticsData,
  setUserId,
  setUserProperty,
} from '@react-native-firebase/analytics';

import type { Analytics } from './types';

/** The service takes texts, and nothing that has no value. */
const texts = (values: Readonly<Record<string, unknown>>) =>
  Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value !== null && value !== undefined)
      .map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
  );

export const analytics: Analytics = {
  logEvent: async (name, parameters) => logEvent(getAnalytics(), name, texts(parameters)),
  logScreenView: async (screen) => logScreenView(getAnalytics(), texts(screen)),
  setUserId: async (id) => setUserId(getAnalytics(), id),
  async setUserProperties(properties) {
    // iPhones would clear none of those that are set together.
    await Promise.all(
      Object.entries(properties).map(([name, value]) =>
        setUserProperty(getAnalytics(), name, value),
      ),
    );
  },
  reset: async () => resetAnalyticsData(getAnalytics()),
};
