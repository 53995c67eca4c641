import { Parser } from 'htmlparser2';

import { inColumns } from './columns';
import { lineTags } from './line-tags';

export type Attributes = Readonly<Record<string, string>>;

export interface Tag {
  readonly name: string;
  readonly attributes: Attributes;
  readonly parts: readonly Part[];
}

/** Words or a tag. Within a tag that stands alone, words are in tags named `line`. */
export type Part = string | Tag;

const isInLine = (part: Part): boolean =>
  typeof part === 'string' || (part.name in lineTags && part.parts.every(isInLine));

/** Neighbours within a line become one. */
function inLines(parts: readonly Part[]): readonly Part[] {
  const rows: Part[] = [];
  let line: Part[] | undefined;
  for (const part of parts) {
    if (!isInLine(part)) {
      rows.push(part);
      line = undefined;
    } else if (line) {
      line.push(part);
    } else {
      line = [part];
      rows.push({ name: 'line', attributes: {}, parts: line });
    }
  }
  return rows;
}

/** Reads the page of an article. White space counts once, and only between words of a line. */
export function readPage(html: string): readonly Part[] {
  const page: Part[] = [];
  const open: { name: string; attributes: Attributes; parts: Part[] }[] = [];
  const partsHere = () => open.at(-1)?.parts ?? page;
  let gap = '';
  /** What the line ends with so far. */
  let end = '';

  function write(words: string) {
    partsHere().push(gap + words);
    end = (gap + words).slice(-1);
    gap = '';
  }

  function endLine() {
    gap = '';
    end = '';
  }

  const parser = new Parser(
    {
      onopentag(name, attributes) {
        if (name === 'br') {
          if (end) gap = `${gap.replace(' ', '')}\n`;
          return;
        }
        if (!(name in lineTags)) endLine();
        // The space before a link is no part of it.
        else if (gap) write('');
        open.push({ name, attributes, parts: [] });
      },
      ontext(text) {
        if (open.some(({ name }) => name === 'pre')) return write(text);
        const [, before, words, after = ''] =
          /^( ?)(.*?)( ?)$/s.exec(text.replace(/[ \t\r\n\f]+/g, ' ')) ?? [];
        if (before && end.trim()) gap ||= ' ';
        if (!words) return;
        write(words);
        gap = after;
      },
      onclosetag(name) {
        const tag = name === 'br' ? undefined : open.pop();
        if (!tag) return;
        if (!(name in lineTags)) endLine();
        else if (tag.parts.length === 0) return;
        const parts = isInLine(tag) ? tag.parts : inLines(tag.parts);
        partsHere().push({ ...tag, parts: name === 'table' ? inColumns(parts) : parts });
      },
    },
    { recognizeSelfClosing: true },
  );
  parser.end(html);
  return inLines(page);
}
