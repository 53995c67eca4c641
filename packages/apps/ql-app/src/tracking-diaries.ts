import type { TrackingDiaryConfig } from '@ql/frontend/start-up';

export const trackingDiaryQuenlowAppConfig: TrackingDiaryConfig = {
  trackingDiaryTypes: [],
  trackingDiaryEntryTypes: [],
  trackingDiaryEntryTypeSerialisationConfigs: new Map(),
  trackingDiaryTypeFrontendConfigs: new Map(),
  trackingDiaryEntryTypeFrontendConfigs: new Map(),
};
