import type { FocusEvent, KeyboardEvent } from 'react';

const ways: Readonly<Record<string, readonly [right: number, down: number]>> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

const cellsOnScreen = () =>
  Array.from(document.querySelectorAll<HTMLElement>('[data-grid-row] [tabindex]')).filter(
    (cell) => cell.checkVisibility() && cell.ariaDisabled !== 'true',
  );

function middleOf(cell: HTMLElement) {
  const { x, y, width, height } = cell.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
}

/** The nearest cell that way. What isn't in line with this one counts as far away. */
function neighbourOf(cell: HTMLElement, [right, down]: readonly [number, number]) {
  const from = middleOf(cell);
  let nearest: HTMLElement | undefined;
  let least = Infinity;
  for (const other of cellsOnScreen()) {
    const to = middleOf(other);
    const ahead = (to.x - from.x) * right + (to.y - from.y) * down;
    const aside = Math.abs((to.x - from.x) * down) + Math.abs((to.y - from.y) * right);
    if (ahead > 1 && ahead + 10 * aside < least) {
      nearest = other;
      least = ahead + 10 * aside;
    }
  }
  return nearest;
}

/** For each row of a grid: the arrow keys lead through it, and the Tab key past it. */
export const gridRow = {
  dataSet: { gridRow: '' },
  onFocus({ target }: FocusEvent<HTMLElement>) {
    for (const cell of cellsOnScreen()) cell.tabIndex = cell === target ? 0 : -1;
  },
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const way = ways[event.key];
    if (!way || !(event.target instanceof HTMLElement)) return;
    event.preventDefault();
    neighbourOf(event.target, way)?.focus();
  },
};

/** For what can be pressed in such a row. The Tab key finds the first one, later the latest. */
export const gridCell = (isFirst: boolean) => ({ tabIndex: isFirst ? 0 : -1 });
