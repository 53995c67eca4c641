import { analytics } from '@ql/platform/analytics/memory';
import { analyticsActions } from '@ql/state/analytics';
import { createReduxStore } from '@ql/state/store';
import createSagaMiddleware from 'redux-saga';
import { takeEvery } from 'typed-redux-saga';
import { expect, test } from 'vitest';

import { createAnalyticsEventNameBuilder, analyticsSaga } from '.';

const { logEvent, setUserProperties } = analyticsActions;

test('names that the service would drop are refused, long values are cut', async () => {
  const middleware = createSagaMiddleware();
  const store = createReduxStore(middleware);
  const refusals: string[] = [];
  const failures = [logEvent.failure, setUserProperties.failure];
  middleware.run(function* () {
    yield* takeEvery(failures, ({ payload: error }) => void refusals.push(error.message));
    yield* analyticsSaga();
  });
  const name = createAnalyticsEventNameBuilder('involuntary-events')('EventCreationAbandoned');
  store.dispatch(logEvent.request({ name, parameters: { reason: 'x'.repeat(101), id: null } }));
  store.dispatch(logEvent.request({ name: `${name}s` }));
  store.dispatch(logEvent.request({ name, parameters: { 'a reason': 'x' } }));
  store.dispatch(setUserProperties.request({ clinic: 'c'.repeat(37), ga_type: null }));
  store.dispatch(setUserProperties.request({ clinic: 'c'.repeat(37) }));
  await expect.poll(() => analytics.userProperties).toEqual({ clinic: 'c'.repeat(36) });

  expect(analytics.events).toEqual([
    {
      name: 'involuntaryEvents_EventCreationAbandoned',
      parameters: { reason: 'x'.repeat(100), id: null },
    },
  ]);
  expect(refusals).toEqual([
    `Analytics accepts no event "${name}s"`,
    'Analytics accepts no parameter "a reason"',
    'Analytics accepts no user property "ga_type"',
  ]);
});
