/** One entry of a definition in Kotlin or Swift, as `AsyncFunction("open") { name: String -> … }`. */
export interface Entry {
  readonly kind: string;
  /** The first word in its brackets: a name, or a class. */
  readonly label: string;
  readonly brackets: string;
  readonly block: string;
}

const texts = /"(?:\\.|[^"\\])*"/;
const beginning =
  /\b((?:Async)?Function|Property|Constants?|Events|Class|Constructor|View|Prop)\b(<[^(){}]*>)?\s*(?=[({])/g;

export const withoutComments = (source: string) =>
  source.replace(new RegExp(`${texts.source}|//.*|/\\*[^]*?\\*/`, 'g'), (part) =>
    part.startsWith('"') ? part : '',
  );

/** From an opening bracket to the one that closes it. */
export function bracket(text: string, start: number): string {
  const marks = new RegExp(`${texts.source}|[([{}\\])]`, 'g');
  marks.lastIndex = start;
  let depth = 0;
  for (let mark = marks.exec(text); mark; mark = marks.exec(text)) {
    if ('([{'.includes(mark[0])) depth++;
    else if (!mark[0].startsWith('"')) depth--;
    if (!depth) return text.slice(start, marks.lastIndex);
  }
  throw new Error(`A bracket is never closed: ${text.slice(start, start + 80)}`);
}

/** Leaves out what lies within the blocks of other entries. */
export function* entriesOf(body: string): Generator<Entry> {
  let end = 0;
  for (const { 0: start, 1: kind = '', 2: type = '', index } of body.matchAll(beginning)) {
    if (index < end) continue;
    end = index + start.length;
    const brackets = body[end] === '(' ? bracket(body, end) : '';
    end += brackets.length;
    const [gap] = /^\s*(?:Coroutine\s*)?(?=\{)/.exec(body.slice(end)) ?? [];
    const trailing = gap === undefined ? '' : bracket(body, end + gap.length);
    end += (gap?.length ?? 0) + trailing.length;
    // Swift may have the block within the brackets.
    const inner = brackets.indexOf('{');
    const block = trailing || (inner < 0 ? '' : bracket(brackets, inner));
    const [label = ''] = /\w+/.exec(brackets || type) ?? [];
    yield { kind, label, brackets, block };
  }
}
