import { eventActionsOf } from '@ql/application/analytics';
import { putAfter } from '@ql/application/workflows';
import { chartsFrontendActions, type AvailableChart } from '@ql/state/charts';
import { authenticationActions } from '@ql/state/sign-in';

import { chartsFrontendAnalyticsEventsActions } from './actions';

const event = eventActionsOf('charts');

const chartViewed = event('MyChartsChartViewed', (chart: AvailableChart, isDefault: boolean) => ({
  chart_id: chart.id,
  chart_category_id: chart.category.id,
  displayed_as_default_chart: String(isDefault),
}));
const viewedWithoutData = event('MyChartsViewedWithoutData');

/** Whoever signs in next sees no chart of the one before, and analytics learns which are looked at. */
export function* chartsFrontendSaga() {
  yield* putAfter(authenticationActions.logout.success, () => chartsFrontendActions.reset());
  yield* putAfter(
    chartsFrontendAnalyticsEventsActions.myChartsViewed,
    ({ chart, isViewedAsDefaultChart = false }) =>
      chart ? chartViewed(chart, isViewedAsDefaultChart) : viewedWithoutData(),
  );
}
