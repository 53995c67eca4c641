import { expect, test } from 'vitest';

import { createReduxStore } from '.';

test('an action that no slice handles changes nothing', () => {
  const store = createReduxStore();
  const before = store.getState();
  store.dispatch({ type: '@@nobody/ASKED' });
  expect(store.getState()).toBe(before);
});
