import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { PagedList, type PagedListHandle } from '.';

const WIDTH = 400;

/** How far a list can scroll. */
let furthest = Infinity;

const { prototype } = HTMLElement;
vi.spyOn(prototype, 'clientWidth', 'get').mockReturnValue(WIDTH);
vi.spyOn(prototype, 'offsetWidth', 'get').mockReturnValue(WIDTH);
vi.spyOn(prototype, 'scrollWidth', 'get').mockImplementation(() => furthest + WIDTH);
Object.assign(prototype, {
  scroll(this: HTMLElement, { left = 0, behavior }: ScrollToOptions) {
    if (behavior !== 'smooth') this.scrollLeft = Math.min(left, furthest);
  },
});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

function openList() {
  const handle = createRef<PagedListHandle>();
  const listOf = (names: string) => (
    <PagedList
      ref={handle}
      items={Array.from(names)}
      keyOf={(name) => name}
      renderItem={(name) => name}
      isPressedAtRest
      visiblePercent={55}
      onPage={() => {}}
    />
  );
  const { rerender } = render(listOf('abc'));
  const rest = () => act(() => void vi.advanceTimersByTime(500));
  rest();
  const scroller = screen.getByText('a').closest('[style*="scroll-snap-type"]');
  if (!scroller) throw new Error('There is no list');
  return {
    leaveFor: (index: number) => act(() => handle.current?.scrollToPage(index)),
    glideTo: (position: number) => {
      scroller.scrollLeft = position * WIDTH;
      fireEvent.scroll(scroller);
    },
    rest,
    change: (names: string) => rerender(listOf(names)),
    place: () => scroller.scrollLeft / WIDTH,
    isPressed: () => screen.queryAllByTestId('sheet').length === 0,
  };
}

type List = ReturnType<typeof openList>;

test.each<readonly [string, (list: List) => void, number]>([
  ['stops just after it has left', ({ glideTo }) => glideTo(0.02), 1],
  ['stops before it has left', () => {}, 1],
  [
    'is pushed back by a finger',
    ({ glideTo }) => [0.4, 0.6, 0.3].forEach((position) => glideTo(position)),
    0,
  ],
  [
    'gets a page meanwhile',
    ({ glideTo, change }) => {
      glideTo(0.02);
      change('xabc');
      glideTo(0.04);
    },
    2,
  ],
])('a list that %s ends at the right page, which can be pressed then', (_, happen, end) => {
  const list = openList();
  list.leaveFor(1);
  expect(list.isPressed()).toBe(false);
  happen(list);
  expect(list.isPressed()).toBe(false);
  list.rest();
  expect(list.place()).toBe(end);
  expect(list.isPressed()).toBe(true);
});

test.each([
  ['the last page', 2, 'abxc', 3],
  ['a page', 1, 'axyzbc', 4],
])(
  '%s stays in view when others come before it, also where a phone lays them out late',
  (_, page, names, place) => {
    const list = openList();
    list.leaveFor(page);
    list.glideTo(page);
    list.rest();
    // A swipe hasn't quite ended.
    list.glideTo(page - 0.1);
    furthest = 2 * WIDTH;
    list.change(names);
    list.glideTo(2);
    furthest = Infinity;
    list.rest();
    expect(list.place()).toBe(place);
  },
);

test('a finger keeps the list that it moves just after a page has come', () => {
  const list = openList();
  list.change('xabc');
  list.glideTo(1.3);
  list.rest();
  expect(list.place()).toBe(1.3);
});
