import type { Analytics, AnalyticsValues } from './types';

interface AnalyticsInMemory extends Analytics {
  readonly events: { readonly name: string; readonly parameters: AnalyticsValues }[];
  readonly screens: Readonly<Record<string, unknown>>[];
  userId: string | null;
  userProperties: AnalyticsValues;
}

export const analytics: AnalyticsInMemory = {
  events: [],
  screens: [],
  userId: null,
  userProperties: {},
  async logEvent(name, parameters) {
    analytics.events.push({ name, parameters });
  },
  async logScreenView(screen) {
    analytics.screens.push(screen);
  },
  async setUserId(id) {
    analytics.userId = id;
  },
  async setUserProperties(properties) {
    analytics.userProperties = { ...analytics.userProperties, ...properties };
  },
  async reset() {
    analytics.events.length = 0;
    analytics.screens.length = 0;
    analytics.userId = null;
    analytics.userProperties = {};
  },
};
