import type { Analytics } from './types';

/** No build has the two files that the analytics service asks for: nothing leaves the device. */
export const analytics: Analytics = {
  async logEvent() {},
  async logScreenView() {},
  async setUserId() {},
  async setUserProperties() {},
  async reset() {},
};
