import { expect, test } from 'vitest';

import { faultsOf } from './faults';
import { box, button, screenOf, words } from './sample';
import type { View } from './view';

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
    'a link in words that can be copied',
    [words('example.org', { dataDetectorType: 'all', selectable: true })],
    ['"example.org" has links that open nothing'],
  ],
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
  [
    'a button of a sheet, wherever that stands in the tree',
    [
      box(
        { height: 47, justifyContent: 'center' },
        { ...box({}, button('Done')), name: 'RCTModalHostView' },
      ),
    ],
    [],
  ],
])('%s', (_, children, faults) => {
  expect(faultsOf(screenOf('ios', ...children))).toEqual(faults);
});
