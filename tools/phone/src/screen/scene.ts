import type { Device } from './device';
import { inwards, outwards, type Point } from './geometry';
import { isText, isWindow, nowhere, paragraphOf, type Box, type Boxes } from './layout';
import type { Piece } from './paragraph';
import { drawn, drawnChildren, isInvisible } from './seen';
import { withDescendants, type View } from './view';

/** In the window, or in whatever it is told of. */
export interface Frame {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export interface PlacedPiece extends Frame {
  readonly piece: Piece;
}

/** Beside what it looks like, this makes a box more than a place for others. */
const marks =
  /^(accessible|accessibility(ElementsHidden|Order|ViewIsModal)|border.*Width|boxShadow|cursor|focusable|nativeID|native.*groundAndroid|on(Click|Responder.*|StartShould.*|Touch.*)|removeClippedSubviews|shadowColor|testID|transform)$/;

export const clips = ({ properties }: View) => /hidden|scroll/.test(String(properties.overflow));

/** A list of pages may show what lies beside it. */
export const scrolls = ({ name, properties }: View) =>
  properties.overflow === 'scroll' || name.endsWith('ScrollView');

/** Boxes that only lay out become no native views: they neither clip nor take touches. */
export function isNative(view: View): boolean {
  const { name, properties } = view;
  const { importantForAccessibility = 'auto' } = properties;
  return (
    name !== 'RCTView' ||
    importantForAccessibility !== 'auto' ||
    properties.collapsable === false ||
    Number(properties.opacity ?? 1) !== 1 ||
    /^(box-only|none)$/.test(String(properties.pointerEvents)) ||
    clips(view) ||
    !!properties.backgroundColor ||
    Object.entries(properties).some(([key, value]) => marks.test(key) && value)
  );
}

/** Of the room beside a line, how much lies before it. */
const shares: Readonly<Record<string, number>> = { center: 0.5, right: 1 };

export const contains = ({ x, y, width, height }: Frame, [left, top]: Point) =>
  left >= x && left < x + width && top >= y && top < y + height;

/** How far around a view a finger may miss it. */
function reachOf({ properties }: View, { width, height }: Box): Frame {
  const { hitSlop } = properties;
  const slop = (side: string): number =>
    typeof hitSlop === 'object'
      ? Number(Reflect.get(hitSlop ?? {}, side) ?? 0)
      : Number(hitSlop ?? 0);
  return {
    x: -slop('left'),
    y: -slop('top'),
    width: slop('left') + width + slop('right'),
    height: slop('top') + height + slop('bottom'),
  };
}

/** What is drawn at a moment, and where it lies. */
export class Scene {
  private readonly parents = new Map<number, View>();
  /** A modal covers all else. */
  readonly modal: View | undefined;

  constructor(
    readonly views: readonly View[],
    readonly boxes: Boxes,
    readonly device: Device,
    /** How far the content of a view is scrolled. */
    readonly offsetOf: (view: View) => Point,
  ) {
    for (const parent of withDescendants(views))
      for (const child of parent.children) this.parents.set(child.tag, parent);
    this.modal = Array.from(drawn(views)).findLast(isWindow);
  }

  readonly boxOf = ({ tag }: View): Box => this.boxes.get(tag) ?? nowhere;

  readonly parentOf = ({ tag }: View) => this.parents.get(tag);

  /** The view and all around it, from the innermost one. */
  withParents(view: View): View[] {
    const parent = this.parentOf(view);
    return [view, ...(parent ? this.withParents(parent) : [])];
  }

  /** What lies around it in its window. */
  around(view: View): View[] {
    const parent = this.parentOf(view);
    return parent && !isWindow(view) ? [parent, ...this.around(parent)] : [];
  }

  isWithin(inner: View, outer: View): boolean {
    return this.withParents(inner).some(({ tag }) => tag === outer.tag);
  }

  /** Where the letters of a text or a field stand in it. */
  piecesOf(text: View): PlacedPiece[] {
    const { width, padding } = this.boxOf(text);
    const room = width - padding.left - padding.right;
    const share = shares[String(text.properties.textAlign)] ?? 0;
    let y = padding.top;
    // As floats, edges lose a little of the room that a text was measured with.
    return paragraphOf(text, room + 0.01, this.device).lines.flatMap((line) => {
      const top = y;
      y += line.height;
      let x = padding.left + share * (room - line.width);
      return line.pieces.map((piece) => {
        const left = x;
        x += piece.width + piece.blank;
        return { piece, x: left, y: top, width: piece.width, height: line.height };
      });
    });
  }

  /** A text within another one lies where its first words stand. */
  private frameWithin(view: View): [outer: View, frame: Frame] {
    const text = this.withParents(view).find(({ tag }) => this.boxes.has(tag)) ?? view;
    const { width, height } = this.boxOf(text);
    const words =
      text !== view && this.piecesOf(text).find(({ piece }) => this.isWithin(piece.view, view));
    return [text, words || { x: 0, y: 0, width, height }];
  }

  private outOf(view: View, point: Point, isEnd: (view: View) => boolean): Point {
    if (isEnd(view)) return point;
    const [x, y] = outwards(view, this.boxOf(view), point);
    const parent = this.parentOf(view);
    if (!parent) return [x, y];
    const [left, top] = this.offsetOf(parent);
    return this.outOf(parent, [x - left, y - top], isEnd);
  }

  /** In the window, or in the nearest view of another kind around it. */
  frameOf(view: View, isEnd = isWindow): Frame {
    const [outer, { x, y, width, height }] = this.frameWithin(view);
    const [startX, startY] = this.outOf(outer, [x, y], isEnd);
    const [endX, endY] = this.outOf(outer, [x + width, y + height], isEnd);
    return {
      x: Math.min(startX, endX),
      y: Math.min(startY, endY),
      width: Math.abs(endX - startX),
      height: Math.abs(endY - startY),
    };
  }

  /** What a finger finds there, by the system's own rules. */
  at(point: Point): View | undefined {
    return this.modal ? this.find(this.modal, point) : this.findAmong(this.views, point);
  }

  private findAmong(views: readonly View[], point: Point): View | undefined {
    for (const view of views.toReversed()) {
      const found = !isWindow(view) && this.find(view, inwards(view, this.boxOf(view), point));
      if (found) return found;
    }
    return undefined;
  }

  private find(view: View, point: Point): View | undefined {
    const { pointerEvents } = view.properties;
    if (pointerEvents === 'none' || (this.device.system === 'ios' && isInvisible(view)))
      return undefined;
    const isInside = isNative(view) && contains(reachOf(view, this.boxOf(view)), point);
    if (pointerEvents !== 'box-only' && (isInside || !clips(view))) {
      const [left, top] = this.offsetOf(view);
      const found = this.findAmong(drawnChildren(view), [point[0] + left, point[1] + top]);
      if (found) return found;
    }
    if (!isInside || pointerEvents === 'box-none') return undefined;
    return isText(view) ? this.wordsAt(view, point) : view;
  }

  private wordsAt(text: View, point: Point): View {
    return this.piecesOf(text).find((placed) => contains(placed, point))?.piece.view ?? text;
  }
}
