import { answer } from '@ql/application/workflows';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { asyncAction } from '@ql/state/kit';
import { createReduxStore } from '@ql/state/store';
import { renderHook } from '@testing-library/react';
import createSagaMiddleware from 'redux-saga';
import { Provider } from 'react-redux';
import { delay } from 'typed-redux-saga';
import { expect, test, vi } from 'vitest';

import { useRequest } from '.';

const keep = asyncAction<{ readonly text: string; readonly seconds?: number }, string>('@@x/KEEP');

test('a press learns whether its request was done; another one meanwhile asks nothing', async () => {
  const middleware = createSagaMiddleware();
  const container = new Container();
  container.bind(COMMON_TYPES.SagaMiddleware, middleware);
  setGlobalContainer(container);
  const store = createReduxStore(middleware);
  const write = vi.fn<(text: string) => string>((text) => text);
  middleware.run(() =>
    answer(keep, 'every', function* ({ text, seconds }) {
      if (seconds) yield* delay(seconds * 1000);
      return write(text);
    }),
  );
  const { result } = renderHook(() => useRequest(keep), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const press = result.current;

  expect(await press({ text: 'at once' })).toBe(true);
  write.mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  expect(await press({ text: 'refused' })).toBe(false);

  const first = press({ text: 'slow', seconds: 0.01 });
  expect(await press({ text: 'second tap' })).toBe(false);
  expect(await first).toBe(true);
  expect(write.mock.calls).toEqual([['at once'], ['refused'], ['slow']]);
});
