import { reducer } from '../kit';
import { appInfoActions } from './actions';
import type { ApplicationInformation, FeatureFlags } from './types';

export interface AppInfoState extends Partial<Omit<ApplicationInformation, 'featureFlags'>> {
  readonly initialised: boolean;
  readonly sagasExited: boolean;
  readonly requiresSafetyCheckBeforeUse: boolean;
  readonly safeToUse: boolean;
  readonly featureFlags: FeatureFlags;
}

const initial: AppInfoState = {
  initialised: false,
  sagasExited: false,
  requiresSafetyCheckBeforeUse: true,
  safeToUse: false,
  featureFlags: {
    platformPing: false,
    searchIndexSectionTitles: false,
    searchResultDebugInfo: false,
    bookmarks: false,
  },
};

export const appInfoReducer = reducer<AppInfoState>(initial, (when) => {
  when(appInfoActions.refresh.success, (slice, information) => ({ ...slice, ...information }));
  when(appInfoActions.appInitialised, (slice) => ({ ...slice, initialised: true }));
  when(appInfoActions.requiresSafetyCheckBeforeUse, (slice, required) => ({
    ...slice,
    requiresSafetyCheckBeforeUse: required,
    safeToUse: required ? slice.safeToUse : true,
  }));
  when(appInfoActions.safeToUse, (slice, safeToUse) => ({ ...slice, safeToUse }));
  when(appInfoActions.toggleFeatureFlag, (slice, flag) => ({
    ...slice,
    featureFlags: { ...slice.featureFlags, [flag]: !slice.featureFlags[flag] },
  }));
  when(appInfoActions.sagasExited, (slice) => ({ ...slice, sagasExited: true }));
});
