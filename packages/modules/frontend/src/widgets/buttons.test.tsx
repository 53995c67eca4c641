import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { ConfirmButton } from './buttons';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

test('the spinner outlives the work by 300 ms, while presses count again at once', () => {
  const theme = createTheme(themePrimitives);
  const onPress = vi.fn();
  const button = (isProcessing: boolean) => (
    <ThemeContext value={theme}>
      <ConfirmButton title="Save" onPress={onPress} isProcessing={isProcessing} />
    </ThemeContext>
  );
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  const isSpinning = () => screen.queryByRole('progressbar') !== null;
  const wait = (ms: number) => act(() => void vi.advanceTimersByTime(ms));

  const { rerender } = render(button(true));
  expect(isSpinning()).toBe(true);
  press();
  expect(onPress).not.toHaveBeenCalled();

  rerender(button(false));
  press();
  expect(onPress).toHaveBeenCalledOnce();
  wait(200);
  rerender(button(true));
  wait(200);
  expect(isSpinning()).toBe(true);

  rerender(button(false));
  wait(299);
  expect(isSpinning()).toBe(true);
  wait(1);
  expect(isSpinning()).toBe(false);
  expect(screen.getByText('Save')).toBeTruthy();
});
