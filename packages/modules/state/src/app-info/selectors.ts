import type { AppInfoState } from './slice';

interface WithAppInfo {
  readonly appInfo: AppInfoState;
}

export const appInitialisedSelector = (state: WithAppInfo) => state.appInfo.initialised;
export const featureFlagsSelector = (state: WithAppInfo) => state.appInfo.featureFlags;
