import { expect, test } from 'vitest';

import { displays } from './device';
import { reach } from './reach';
import { Screen } from './screen';
import type { Properties, View } from './view';

let tag = 0;
const view = (accessibilityLabel: string, style: Properties, ...children: View[]): View => {
  const properties = { accessibilityLabel, accessible: true, ...style };
  return { tag: ++tag, name: 'RCTView', properties, children, instance: undefined };
};

const button = view('Send', { width: 200, height: 44 });
const space = (height: number) => view('Space', { height });
const scrolling = { height: 300, overflow: 'scroll' };

test.each<[string, View[], unknown]>([
  ['free', [button], { at: [109, 22] }],
  [
    'below what can be scrolled',
    [view('Page', scrolling, view('', {}, space(900), button))],
    undefined,
  ],
  [
    'under a cover',
    [button, view('Help', { position: 'absolute', inset: 0 })],
    'lies under "Help"',
  ],
  ['beyond the window', [space(900), button], 'lies outside of the window'],
  [
    'outside of a parent that clips',
    [view('Panel', { height: 100, overflow: 'hidden' }, space(200), button)],
    'is cut off by "Panel"',
  ],
])('a button that lies %s', (_, children, expected) => {
  const ignore = () => undefined;
  const phone = {
    system: 'android',
    display: displays.android,
    soon: ignore,
    turn: ignore,
  } as const;
  const screen = new Screen(phone, (value) => value);
  screen.draw([view('', { flex: 1 }, ...children)]);
  expect(reach(screen, button)).toEqual(expected);
});
