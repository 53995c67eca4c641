export interface Span {
  readonly text: string;
  readonly bold: boolean;
  readonly italic: boolean;
}

/** Keeps what a person has typed from being read as markup, by a character that nobody sees. */
export const asTyped = (text: string) => text.replaceAll('<', '<\u2060');

/** Only complete pairs of the tags b, i and bi are markup; everything else shows as it is. */
export function readMarkup(text: string, bold = false, italic = false): Span[] {
  const pair = /<(b|i|bi)>(.*?)<\/\1>/s.exec(text);
  if (!pair) return text === '' ? [] : [{ text, bold, italic }];
  const [whole, tag = '', inner = ''] = pair;
  return [
    ...readMarkup(text.slice(0, pair.index), bold, italic),
    ...readMarkup(inner, bold || tag.includes('b'), italic || tag.includes('i')),
    ...readMarkup(text.slice(pair.index + whole.length), bold, italic),
  ];
}
