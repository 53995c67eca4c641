import type { AvailableChart } from '@ql/state/charts';
import { action } from '@ql/state/kit';

export interface ViewedChart {
  /** Nothing when no chart has any data. */
  readonly chart?: AvailableChart;
  /** Whether it was shown without having been chosen. */
  readonly isViewedAsDefaultChart?: boolean;
}

export const chartsFrontendAnalyticsEventsActions = {
  myChartsViewed: action<ViewedChart>('@@charts-frontend-analytics/CHARTS_VIEWED'),
};
