import { action } from '@ql/state/kit';
import { createReduxStore } from '@ql/state/store';
import createSagaMiddleware from 'redux-saga';
import { expect, test } from 'vitest';

import { todayCard, type TodayCardModel } from './cards';
import { keepCards } from './keep-cards';
import { todayCardActions, todayCardReducer } from './slice';

test('a new card comes, one that is not wanted goes, and one that reads the same stays', () => {
  const changed = action('@@test/CHANGED');
  const card = (id: string, title: string, type: 'Goals' | 'User' = 'Goals') =>
    todayCard({ type, id, title, body: '', buttons: [] });
  const middleware = createSagaMiddleware();
  const store = createReduxStore(middleware);
  let shown: readonly TodayCardModel[] = [];
  store.injectReducer('todayCards', (slice, sent) => {
    const next = todayCardReducer(slice, sent);
    shown = next.current;
    return next;
  });
  let wanted = [card('a', 'A'), card('b', 'B'), card('c', 'C')];
  middleware.run(() =>
    keepCards('Goals', [changed], function* () {
      return wanted.map((each) => ({ ...each }));
    }),
  );
  store.dispatch(todayCardActions.addCards([card('other', 'Other', 'User')]));
  store.dispatch(changed());
  const before = new Set(shown);
  expect(before.size).toBe(4);

  wanted = [card('a', 'A'), card('b', 'B anew'), card('d', 'D')];
  store.dispatch(todayCardActions.carouselViewed());
  const titles = (cards: readonly TodayCardModel[]) => cards.map(({ title }) => title).toSorted();
  expect(titles(shown.filter((each) => before.has(each)))).toEqual(['A', 'Other']);
  expect(titles(shown.filter((each) => !before.has(each)))).toEqual(['B anew', 'D']);
});
