import { expect, test } from 'vitest';

import { asTyped, readMarkup } from './markup';

const shown = (text: string) =>
  readMarkup(text).map((span) => `${span.bold ? 'B' : ''}${span.italic ? 'I' : ''}:${span.text}`);

test.each([
  ["You've got <b>1</b> unread", [":You've got ", 'B:1', ': unread']],
  ['<b>Take <bi>two</bi>\ndaily</b>', ['B:Take ', 'BI:two', 'B:\ndaily']],
  ['A < B & Sons</b>', [':A < B & Sons</b>']],
  ['<b>Smith <Ltd></b> <B>x</B>', ['B:Smith <Ltd>', ': <B>x</B>']],
  [`<b>${asTyped('<b>my</b> scan')}</b>`, ['B:<\u2060b>my<\u2060/b> scan']],
  ['', []],
])('%s', (text, spans) => {
  expect(shown(text)).toEqual(spans);
});
