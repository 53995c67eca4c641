import { expect, test } from 'vitest';

import { action } from '../kit';
import { authenticationActions } from '../sign-in';
import { createReduxStore, rootReducers } from '.';

test('an action that no slice handles changes nothing', () => {
  const store = createReduxStore();
  const before = store.getState();
  store.dispatch({ type: '@@nobody/ASKED' });
  expect(store.getState()).toBe(before);
});

test('whoever signs out leaves no slice behind but those of the phone', () => {
  const fill = action('@@test/FILL');
  const store = createReduxStore();
  for (const name of [...Object.keys(rootReducers), 'ofEdition']) {
    store.injectReducer(name, (slice = 'empty', { type }) =>
      type === fill.type ? 'filled' : slice,
    );
  }
  store.dispatch(fill());
  expect(new Set(Object.values(store.getState()))).toEqual(new Set(['filled']));

  store.dispatch(authenticationActions.logout.success());
  const left = Object.entries<unknown>(store.getState()).filter(([, slice]) => slice !== 'empty');
  expect(left.map(([name]) => name).toSorted()).toEqual([
    'appInfo',
    'authentication',
    'config',
    'day',
    'network',
  ]);
});
