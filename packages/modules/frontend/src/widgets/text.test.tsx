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

test('however many words are too long, the page is arranged a few times only', () => {
  const tellAll: (() => void)[] = [];
  vi.stubGlobal(
    'ResizeObserver',
    class {
      private readonly changes: { target: Element }[] = [];
      constructor(tell: (changes: readonly { target: Element }[]) => void) {
        tellAll.push(() => tell(this.changes));
      }
      observe = (target: Element) => this.changes.push({ target });
      unobserve() {}
      disconnect() {}
    },
  );
  const scaleOf = ({ style }: HTMLElement) => Number(/[*] (.*)\)/.exec(style.fontSize)?.[1] ?? 1);
  // Whoever measures after a change waits for the whole page.
  const arranged = new Set<string>();
  const { prototype } = HTMLElement;
  vi.spyOn(prototype, 'clientWidth', 'get').mockReturnValue(80);
  vi.spyOn(prototype, 'scrollWidth', 'get').mockImplementation(function (this: HTMLElement) {
    arranged.add(document.body.innerHTML);
    return 100 * scaleOf(this);
  });
  const cells = Array.from({ length: 30 }, (_, key) => (
    <Text key={key} adjustsFontSizeToFit>
      Breakfast
    </Text>
  ));
  render(cells);
  for (const tell of tellAll) tell();
  for (const cell of screen.getAllByText('Breakfast')) expect(scaleOf(cell)).toBeCloseTo(0.8);
  expect(arranged.size).toBeLessThan(10);
});
