import type { RootState } from '../store';

export const appInitialisedSelector = (state: RootState) => state.appInfo.initialised;
export const featureFlagsSelector = (state: RootState) => state.appInfo.featureFlags;

export const appNameSelector = (state: RootState) => state.appInfo.name;
export const appVersionSelector = (state: RootState) => state.appInfo.version;
export const appSupportInfoSelector = (state: RootState) => state.appInfo.support;
export const appDeviceInfoSelector = (state: RootState) => state.appInfo.device;
