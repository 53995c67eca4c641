import { expect, test } from 'vitest';

import { readMarkup } from './markup';

const shown = (text: string) =>
  readMarkup(text).map((span) => `${span.bold ? 'B' : ''}${span.italic ? 'I' : ''}:${span.text}`);

test.each([
  ["You've got <b>1</b> unread", [":You've got ", 'B:1', ': unread']],
  ['<b>Take <bi>two</bi>\ndaily</b>', ['B:Take ', 'BI:two', 'B:\ndaily']],
  ['A < B & Sons</b>', [':A < B & Sons</b>']],
  ['<b>Smith <Ltd></b> <B>x</B>', ['B:Smith <Ltd>', ': <B>x</B>']],
  ['', []],
])('%s', (text, spans) => {
  expect(shown(text)).toEqual(spans);
});
