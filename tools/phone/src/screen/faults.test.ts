import { expect, test } from 'vitest';

import { displays } from './device';
import { faultsOf } from './faults';
import { Screen } from './screen';
import type { Properties, View } from './view';

let tag = 0;
const view = (name: string, properties: Properties, ...children: View[]): View => ({
  tag: ++tag,
  name,
  properties,
  children,
  instance: undefined,
});
const box = (style: Properties, ...children: View[]) => view('RCTView', style, ...children);
const words = (text: string, style: Properties = {}) =>
  view('RCTText', { fontSize: 16, ...style }, view('RCTRawText', { text }));
const button = (name: string, style: Properties = {}) =>
  box({ accessible: true, role: 'button', ...style }, words(name));

const growing = { flexGrow: 1 };
const cover = { position: 'absolute', inset: 0, backgroundColor: -1 };

test.each<[string, View[], string[]]>([
  ['a button as high as its words', [button('Send')], []],
  [
    'one that fills the screen',
    [button('Send', growing)],
    ['"Send" is higher than its words need'],
  ],
  [
    'one as high as its neighbour',
    [box({ flexDirection: 'row' }, button('Yes'), button('No', { height: 200 }))],
    [],
  ],
  [
    'words under a picture',
    [box({}, words('Today'), box(cover))],
    ['"Today" lies under "RCTView"'],
  ],
  ['words in too low a box', [words('Today', { height: 8 })], ['"Today" is cut']],
  ['words without room', [words('Today', { width: 0 })], ['"Today" has no size']],
  [
    'words below the window, to which a list scrolls',
    [
      box(
        { ...growing, flexBasis: 0, overflow: 'scroll' },
        box({}, box({ height: 900 }), words('End')),
      ),
    ],
    [],
  ],
])('%s', (_, children, faults) => {
  const ignore = () => undefined;
  const phone = { system: 'ios', display: displays.ios, soon: ignore, turn: ignore } as const;
  const screen = new Screen(phone, (value) => value);
  screen.draw([box({ flex: 1 }, ...children)]);
  expect(faultsOf(screen)).toEqual(faults);
});
