import { action, asyncAction } from '../kit';
import type { ApplicationInformation, FeatureFlags } from './types';

export const appInfoActions = {
  refresh: asyncAction<void, ApplicationInformation>('@@app-info/REFRESH'),
  appInitialised: action('@@app-info/APP_INITIALISED'),
  requiresSafetyCheckBeforeUse: action<boolean>('@@app-info/APP_REQUIRES_SAFETY_CHECK_BEFORE_USE'),
  safeToUse: action<boolean>('@@app-info/APP_SAFE_TO_USE'),
  toggleFeatureFlag: action<keyof FeatureFlags>('@@app-info/TOGGLE_FEATURE_FLAG'),
  sagasExited: action('@@app-info/SAGAS_EXITED'),
};
