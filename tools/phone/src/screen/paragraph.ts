import { fontNamed, widthOf } from './fonts';
import type { Properties, View } from './view';

/** A part of a text that no line breaks, in one font. */
export interface Piece {
  readonly text: string;
  /** The text, or the one within it, that these letters belong to. */
  readonly view: View;
  readonly look: Properties;
  readonly fontSize: number;
  readonly lineHeight: number;
  readonly width: number;
  /** Of the blanks at its end, which nobody sees at the end of a line. */
  readonly blank: number;
}

export interface Line {
  readonly pieces: readonly Piece[];
  readonly width: number;
  readonly height: number;
}

export interface Paragraph {
  readonly lines: readonly Line[];
  readonly width: number;
  readonly height: number;
  /** Whether it has more lines than it may show. */
  readonly isCut: boolean;
}

/** After blanks, and after a hyphen within a word. */
const breaks = /(?<=\n)|(?<= )(?! )|(?<=[-–/])(?=\p{L})/u;

/** What a text within another one takes over. */
const inherited = [
  'allowFontScaling',
  'color',
  'fontFamily',
  'fontSize',
  'lineHeight',
  'maxFontSizeMultiplier',
  'textDecorationLine',
  'textTransform',
];

const SMALLEST_SCALE = 0.25;
const SHRINKING_STEP = 0.02;

export const familyOf = ({ fontFamily }: Properties) => String(fontFamily);

export function growthOf(look: Properties, fontScale: number): number {
  if (look.allowFontScaling === false) return 1;
  const most = Number(look.maxFontSizeMultiplier ?? 0);
  return most >= 1 ? Math.min(fontScale, most) : fontScale;
}

function naturalHeight(look: Properties, fontSize: number) {
  const { ascent, descent, lineGap, unitsPerEm } = fontNamed(familyOf(look));
  return (fontSize * (ascent - descent + lineGap)) / unitsPerEm;
}

/** Sets a text in lines, as wide as there is room. */
export function setParagraph(text: View, fontScale: number, room: number): Paragraph {
  const { numberOfLines, adjustsFontSizeToFit, minimumFontScale } = text.properties;
  const most = Number(numberOfLines || Infinity);

  function makePiece(letters: string, view: View, look: Properties, shrinkage: number): Piece {
    const growth = growthOf(look, fontScale);
    const fontSize = Number(look.fontSize ?? 14) * growth * shrinkage;
    const words = letters.trimEnd();
    const blanks = letters.length - words.length;
    return {
      text: letters,
      view,
      look,
      fontSize,
      lineHeight: look.lineHeight
        ? Number(look.lineHeight) * growth
        : naturalHeight(look, fontSize),
      width: fontSize * widthOf(words, familyOf(look)),
      blank: blanks && blanks * fontSize * widthOf(' ', familyOf(look)),
    };
  }

  function* piecesOf(view: View, look: Properties, shrinkage: number): Generator<Piece> {
    for (const child of view.children) {
      if (child.name === 'RCTRawText') {
        const letters = String(child.properties.text);
        const written = look.textTransform === 'uppercase' ? letters.toUpperCase() : letters;
        for (const part of written.split(breaks))
          if (part) yield makePiece(part, view, look, shrinkage);
      } else {
        const outer = Object.fromEntries(inherited.map((name) => [name, look[name]]));
        yield* piecesOf(child, { ...outer, ...child.properties }, shrinkage);
      }
    }
  }

  function setLines(shrinkage: number): Line[] {
    const lines: Piece[][] = [[]];
    let used = 0;
    const add = (piece: Piece) => {
      lines.at(-1)?.push(piece);
      used += piece.width + piece.blank;
    };
    const startLine = () => {
      lines.push([]);
      used = 0;
    };
    const pieces = Array.from(piecesOf(text, text.properties, shrinkage));
    for (const [word, width] of joined(pieces)) {
      if (used > 0 && used + width > room) startLine();
      if (width <= room) {
        word.forEach(add);
      } else {
        // Only a word that is too wide for any line is broken within.
        for (const { text: letters, view, look } of word) {
          for (const letter of letters) {
            const piece = makePiece(letter, view, look, shrinkage);
            if (used > 0 && used + piece.width > room) startLine();
            add(piece);
          }
        }
      }
      if (word.at(-1)?.text.endsWith('\n')) startLine();
    }
    const empty = pieces.at(-1)?.lineHeight ?? 0;
    return lines.map((line) => ({
      pieces: line,
      width: line.reduce(
        (sum, { width, blank }) => sum + width + blank,
        -(line.at(-1)?.blank ?? 0),
      ),
      height: line.length > 0 ? Math.max(...line.map(({ lineHeight }) => lineHeight)) : empty,
    }));
  }

  let lines = setLines(1);
  const smallest = adjustsFontSizeToFit ? Number(minimumFontScale ?? SMALLEST_SCALE) : 1;
  for (
    let scale = 1 - SHRINKING_STEP;
    lines.length > most && scale >= smallest;
    scale -= SHRINKING_STEP
  )
    lines = setLines(scale);
  const shown = lines.slice(0, most);
  return {
    lines: shown,
    width: Math.min(room, Math.max(...shown.map(({ width }) => width))),
    height: shown.reduce((sum, { height }) => sum + height, 0),
    isCut: lines.length > most,
  };
}

/** Pieces that no line may part, such as a word that is partly bold, with the room that they need. */
function joined(pieces: readonly Piece[]): [word: Piece[], width: number][] {
  const words: [Piece[], number][] = [];
  let isOpen = false;
  for (const piece of pieces) {
    const last = words.at(-1);
    if (isOpen && last) {
      last[0].push(piece);
      last[1] += piece.width;
    } else {
      words.push([[piece], piece.width]);
    }
    isOpen = !/[ \n–/-]$/.test(piece.text);
  }
  return words;
}
