import type { FocusEvent, KeyboardEvent } from 'react';

/** Neighbours may share an edge. */
const EDGE = 2;

const sharesRow = (one: DOMRect, other: DOMRect) =>
  one.top + EDGE < other.bottom && other.top + EDGE < one.bottom;

const sharesColumn = (one: DOMRect, other: DOMRect) =>
  one.left + EDGE < other.right && other.left + EDGE < one.right;

/** Whether a cell lies that way of the one with the focus. */
const ways: Readonly<Record<string, (to: DOMRect, from: DOMRect) => boolean>> = {
  ArrowLeft: (to, from) => sharesRow(to, from) && to.left < from.left,
  ArrowRight: (to, from) => sharesRow(to, from) && to.left > from.left,
  ArrowUp: (to, from) => sharesColumn(to, from) && to.top < from.top,
  ArrowDown: (to, from) => sharesColumn(to, from) && to.top > from.top,
};

const cellsOnScreen = () =>
  Array.from(document.querySelectorAll<HTMLElement>('[data-grid-row] [tabindex]')).filter(
    (cell) => cell.checkVisibility() && cell.ariaDisabled !== 'true',
  );

/** For each row of a grid: the arrow keys lead through it, and the Tab key past it. */
export const gridRow = {
  dataSet: { gridRow: '' },
  onFocus({ target }: FocusEvent<HTMLElement>) {
    for (const cell of cellsOnScreen()) cell.tabIndex = cell === target ? 0 : -1;
  },
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const { key, target } = event;
    const isThatWay = ways[key];
    if (!isThatWay || !(target instanceof HTMLElement)) return;
    event.preventDefault();
    const from = target.getBoundingClientRect();
    const there = cellsOnScreen().filter((cell) => isThatWay(cell.getBoundingClientRect(), from));
    // They stand in their order, so the nearest one is an end of the list.
    there.at(key === 'ArrowLeft' || key === 'ArrowUp' ? -1 : 0)?.focus();
  },
};

/** For what can be pressed in such a row. The Tab key finds the first one, later the latest. */
export const gridCell = (isFirst: boolean) => ({ tabIndex: isFirst ? 0 : -1 });
