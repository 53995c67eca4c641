import { expect, test } from 'vitest';

import { reach } from './reach';
import { box, button, screenOf, words } from './sample';
import type { View } from './view';

const send = button('Send', { width: 200, height: 44 });
const space = (height: number) => box({ height });

test.each<[string, View[], unknown]>([
  ['free', [send], { at: [109, 22] }],
  [
    'below what can be scrolled',
    [box({ height: 300, overflow: 'scroll' }, box({}, space(900), send))],
    undefined,
  ],
  [
    'under a cover',
    [send, box({ accessible: true, position: 'absolute', inset: 0 }, words('Help'))],
    'lies under "Help"',
  ],
  ['beyond the window', [space(900), send], 'lies outside of the window'],
  [
    'outside of a parent that clips',
    [box({ height: 100, overflow: 'hidden' }, words('Panel'), space(200), send)],
    'is cut off by "PanelSend"',
  ],
])('a button that lies %s', (_, children, expected) => {
  expect(reach(screenOf('android', ...children), send)).toEqual(expected);
});
