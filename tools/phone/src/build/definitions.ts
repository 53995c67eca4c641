import { bracket, entriesOf, withoutComments, type Entry } from './entries';
import { anything, type Definition, type Method } from './types';

/** The words before "in" (Swift) or "->" (Kotlin) at the start of a block; without them it takes nothing. */
function parametersOf(block: string): string[] {
  const inner = block
    .slice(1)
    .replace(/^\s*\[[^\]]*\]/, '')
    .trimStart();
  const swift = inner.startsWith('(') ? bracket(inner, 0) : '';
  const isSwift = swift && /^[^{}]*?\bin\b/.test(inner.slice(swift.length));
  const list = isSwift
    ? swift.slice(1, -1)
    : (/^([\w\s,]+?)\sin\s/.exec(inner)?.[1] ?? /^([\w\s:,.<>?*]*?)\s*->/.exec(inner)?.[1] ?? '');
  // Commas within < > and [ ] part no parameters.
  return list.split(/,(?![^<]*>)(?![^[]*\])/).filter((parameter) => parameter.trim());
}

function methodOf({ kind, block }: Entry, isMember: boolean): Method {
  const isAsync = kind === 'AsyncFunction';
  // A function that is only named tells no parameters.
  if (!block) return { parameters: Array(9).fill(anything), required: 0, isAsync, plain: null };
  const parameters = parametersOf(block)
    // The first one of a member is the object itself.
    .slice(isMember && kind !== 'Constructor' ? 1 : 0)
    .filter((parameter) => !/:\s*Promise\s*$/.test(parameter))
    .map((parameter) => ({ ...anything, isNullable: /\?\s*$/.test(parameter) }));
  const required = parameters.findLastIndex(({ isNullable }) => !isNullable) + 1;
  return { parameters, required, isAsync, plain: null };
}

const namesIn = (text: string, pattern: RegExp) =>
  Array.from(text.matchAll(pattern), ([, name = '']) => name);

function define(body: string, isMember = false): Definition {
  const entries = Array.from(entriesOf(body));
  const of = (...kinds: string[]) => entries.filter(({ kind }) => kinds.includes(kind));
  const labels = (...kinds: string[]) => of(...kinds).map(({ label }) => label);
  const parts = (kind: string) =>
    new Map(of(kind).map(({ label, block }) => [label, define(block, true)]));
  return {
    methods: new Map(
      of('AsyncFunction', 'Constructor', 'Function').map((entry) => [
        entry.label || 'constructor',
        methodOf(entry, isMember),
      ]),
    ),
    properties: [
      ...labels('Constant', 'Property'),
      ...of('Constants').flatMap((entry) =>
        namesIn(entry.brackets + entry.block, /"(\w+)"\s*(?:to\b|:)/g),
      ),
    ],
    attributes: labels('Prop'),
    events: of('Events').flatMap(({ brackets }) => namesIn(brackets, /"(\w+)"/g)),
    classes: parts('Class'),
    views: parts('View'),
  };
}

/** Kotlin may keep what several views have in common in a function of its own. */
const withHelpers = (body: string, text: string) =>
  body.replace(/\b(\w+)<\w+>\(\)/g, (call, name) => {
    const start = text.indexOf(`.${name}() {`);
    return start < 0 ? call : bracket(text, text.indexOf('{', start));
  });

/** Reads the name and the definition of one of Expo's modules. */
export function readDefinition(source: string, className: string): [string, Definition] {
  const text = withoutComments(source);
  const start = /\bdefinition\(\)[^{]*/g;
  start.lastIndex = text.indexOf(`class ${className}`);
  if (!start.test(text)) throw new Error(`${className} has no definition`);
  const body = bracket(text, start.lastIndex);
  const [, written = className] = /\bName\("?(\w+)"?\)/.exec(body) ?? [];
  const [, name = written] = new RegExp(`\\b${written} = "(\\w+)"`).exec(text) ?? [];
  return [name, define(withHelpers(body, text))];
}
