import { createAnalyticsEventNameBuilder } from '@ql/application/analytics';
import { analyticsActions } from '@ql/state/analytics';
import { chartsFrontendActions } from '@ql/state/charts';
import { authenticationActions } from '@ql/state/sign-in';
import { put, takeEvery } from 'typed-redux-saga';

import { chartsFrontendAnalyticsEventsActions } from './actions';

const nameOf = createAnalyticsEventNameBuilder('charts');

/** Whoever signs in next sees no chart of the one before, and analytics learns which are looked at. */
export function createChartsFrontendSaga() {
  return {
    *run() {
      yield* takeEvery(authenticationActions.logout.success, function* () {
        yield* put(chartsFrontendActions.reset());
      });
      yield* takeEvery(
        chartsFrontendAnalyticsEventsActions.myChartsViewed,
        function* ({ payload: { chart, isViewedAsDefaultChart = false } }) {
          const event = chart
            ? {
                name: nameOf('MyChartsChartViewed'),
                parameters: {
                  chart_id: chart.id,
                  chart_category_id: chart.category.id,
                  displayed_as_default_chart: String(isViewedAsDefaultChart),
                },
              }
            : { name: nameOf('MyChartsViewedWithoutData') };
          yield* put(analyticsActions.logEvent.request(event));
        },
      );
    },
  };
}
