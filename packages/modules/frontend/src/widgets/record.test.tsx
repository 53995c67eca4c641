import { ZonedDateTime } from '@ql/core/dates';
import { activeEpisodeSelector, episodesActions } from '@ql/state/episodes';
import { createReduxStore } from '@ql/state/store';
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';

import { useRecord } from '.';

test('what never was is refused, and what goes leaves its screen open', () => {
  const store = createReduxStore();
  const show = () =>
    renderHook(() => useRecord(activeEpisodeSelector, 'Episode is not found'), {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    });
  expect(show).toThrow('Episode is not found');
  const report = { id: 'a', reportedAt: ZonedDateTime.parse('2026-05-04T12:00Z'), related: [] };
  store.dispatch(episodesActions.startEpisode(report));
  const { result } = show();
  expect(result.current).toEqual(report);
  act(() => void store.dispatch(episodesActions.abandonEpisode()));
  expect(result.current).toBeUndefined();
});
