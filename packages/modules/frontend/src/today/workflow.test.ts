import { analyticsActions, type AnalyticsEvent } from '@ql/state/analytics';
import { createReduxStore } from '@ql/state/store';
import createSagaMiddleware from 'redux-saga';
import { takeEvery } from 'typed-redux-saga';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { todayCard } from './cards';
import { todayCardActions, todayCardReducer } from './slice';
import { todayCardsSaga } from './workflow';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a look at the carousel is told once, with the cards as they are half a second later', async () => {
  const middleware = createSagaMiddleware();
  const store = createReduxStore(middleware);
  store.injectReducer('todayCards', todayCardReducer);
  const events: AnalyticsEvent[] = [];
  middleware.run(function* () {
    yield* takeEvery(analyticsActions.logEvent.request, ({ payload }) => void events.push(payload));
  });
  middleware.run(todayCardsSaga);

  const add = (id: string) =>
    store.dispatch(
      todayCardActions.addCards([todayCard({ type: 'Goals', id, title: '', body: '' })]),
    );
  store.dispatch(todayCardActions.carouselViewed());
  add('a');
  await vi.advanceTimersByTimeAsync(300);
  store.dispatch(todayCardActions.carouselViewed());
  await vi.advanceTimersByTimeAsync(300);
  add('b');
  await vi.advanceTimersByTimeAsync(499);
  expect(events.map(({ name }) => name)).toEqual(['todayCards_CardAdded', 'todayCards_CardAdded']);
  await vi.advanceTimersByTimeAsync(1000);
  expect(events.slice(2)).toEqual([
    { name: 'todayCards_CarouselViewed', parameters: { number_of_cards: '2' } },
  ]);
});
