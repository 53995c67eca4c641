import type { Analytics } from './types';

/** In builds without `FIREBASE_FOLDER` nothing leaves the device. */
export const analytics: Analytics = {
  async logEvent() {},
  async logScreenView() {},
  async setUserId() {},
  async setUserProperties() {},
  async reset() {},
};
