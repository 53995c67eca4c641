import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { Text } from './text';

afterEach(cleanup);

test("texts follow the browser's text size", () => {
  render(
    <>
      <Text>
        plain <Text>nested</Text>
      </Text>
      <Text style={{ fontSize: 17, lineHeight: 22 }}>sized</Text>
      <Text style={{ fontSize: 17 }} allowFontScaling={false}>
        fixed
      </Text>
    </>,
  );
  const sizeOf = (text: string) => screen.getByText(text).style.fontSize;
  expect(['plain', 'nested', 'sized', 'fixed'].map(sizeOf)).toEqual([
    '0.875rem',
    '',
    '1.0625rem',
    '17px',
  ]);
  expect(screen.getByText('sized').style.lineHeight).toBe('1.375rem');
});

test('no line ends within a time or the name of a questionnaire', () => {
  const { container } = render(<Text>Your PHQ-9 is due at 8:00 pm</Text>);
  expect(screen.getByText('PHQ-9').style.whiteSpace).toBe('nowrap');
  expect(container.textContent).toBe('Your PHQ-9 is due at 8:00\u00a0pm');
});

test('a text that can be pressed is a link, for the keyboard too', () => {
  const onPress = vi.fn();
  render(<Text onPress={onPress}>Privacy notice</Text>);
  fireEvent.keyDown(screen.getByRole('link', { name: 'Privacy notice' }), { key: 'Enter' });
  expect(onPress).toHaveBeenCalledOnce();
});
