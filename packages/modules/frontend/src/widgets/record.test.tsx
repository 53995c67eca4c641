import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useRecord } from '.';

const show = (found: string | undefined) =>
  renderHook((current) => useRecord(current, () => new Error('Goal is not found')), {
    initialProps: found,
  });

test('what never was is refused, and what goes leaves its screen open', () => {
  expect(() => show(undefined)).toThrow('Goal is not found');
  const { result, rerender } = show('Walk');
  expect(result.current).toBe('Walk');
  rerender(undefined);
  expect(result.current).toBeUndefined();
});
