import { expect, test } from 'vitest';

import { paginationWindow } from './pagination-window';

test.each([
  { count: 3, active: 1, room: 26, dots: '0 1 2' },
  { count: 10, active: 1, room: 7, dots: '0 1 2 3~ 4~~' },
  { count: 10, active: 3, room: 7, dots: '1~ 2 3 4~ 5~~' },
  { count: 10, active: 4, room: 6, dots: '2~~ 3~ 4 5~ 6~~' },
  { count: 10, active: 9, room: 7, dots: '5~~ 6~ 7 8 9' },
])('$active of $count, room for $room: $dots', ({ count, active, room, dots }) => {
  const fade = new Map([
    [1, ''],
    [0.2, '~'],
    [0.07, '~~'],
  ]);
  const shown = paginationWindow(count, active, room);
  expect(shown.map(({ index, opacity }) => `${index}${fade.get(opacity)}`).join(' ')).toBe(dots);
});
