import type { AnalyticsValues } from '@ql/platform/analytics';

import { asyncAction } from '../kit';

export interface AnalyticsEvent {
  readonly name: string;
  readonly parameters?: AnalyticsValues;
}

/** The parameters of a route, and its name as `screen_name`. */
export type ScreenView = Readonly<Record<string, unknown>>;

export const analyticsActions = {
  logEvent: asyncAction<AnalyticsEvent, AnalyticsEvent>('@@analytics/LOG_EVENT'),
  logScreenView: asyncAction<ScreenView, ScreenView>('@@analytics/LOG_SCREEN_VIEW'),
  setUserId: asyncAction<string | null, string | null>('@@analytics/SET_USER_ID'),
  setUserProperties: asyncAction<AnalyticsValues, AnalyticsValues>(
    '@@analytics/SET_USER_PROPERTIES',
  ),
};
