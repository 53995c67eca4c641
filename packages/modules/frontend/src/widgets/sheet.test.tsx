import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { SheetAfterLoss } from '.';

afterEach(cleanup);

test('a list is covered for a moment when a row has gone, and at no other change', () => {
  vi.useFakeTimers();
  const { rerender } = render(<SheetAfterLoss keys={['a', 'b']} />);
  const isCoveredWith = (...keys: readonly string[]) => {
    rerender(<SheetAfterLoss keys={keys} />);
    return screen.queryByTestId('sheet') !== null;
  };
  const changes = [['a', 'b'], ['c', 'a', 'b'], ['b', 'a', 'c'], ['b', 'c'], ['c']];
  expect(changes.map((keys) => isCoveredWith(...keys))).toEqual([false, false, false, true, true]);
  act(() => void vi.advanceTimersByTime(400));
  expect(isCoveredWith('c', 'd')).toBe(false);
  vi.useRealTimers();
});
