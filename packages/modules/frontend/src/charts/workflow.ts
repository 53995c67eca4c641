import { eventActionsOf } from '@ql/application/analytics';
import { putAfter } from '@ql/application/workflows';
import type { AvailableChart } from '@ql/state/charts';

import { chartsFrontendAnalyticsEventsActions } from './actions';

const event = eventActionsOf('charts');

const chartViewed = event('MyChartsChartViewed', (chart: AvailableChart, isDefault: boolean) => ({
  chart_id: chart.id,
  chart_category_id: chart.category.id,
  displayed_as_default_chart: String(isDefault),
}));
const viewedWithoutData = event('MyChartsViewedWithoutData');

/** Tells analytics which charts are looked at. */
export function* chartsFrontendSaga() {
  yield* putAfter(
    chartsFrontendAnalyticsEventsActions.myChartsViewed,
    ({ chart, isViewedAsDefaultChart = false }) =>
      chart ? chartViewed(chart, isViewedAsDefaultChart) : viewedWithoutData(),
  );
}
