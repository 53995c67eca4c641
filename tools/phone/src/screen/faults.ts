import { inwards, type Point } from './geometry';
import { heard, roleOf, textOf } from './heard';
import { isHeard } from './hover';
import { isField, isText, isWindow, layOut } from './layout';
import { aimAt, describe, liesUnder, middleOf, reach } from './reach';
import { clips, contains, scrolls, type Frame } from './scene';
import type { Screen } from './screen';
import { drawn, drawnChildren } from './seen';
import type { View } from './view';

/** Edges lie on whole pixels. */
const ROUNDING = 1;

/** What a finger needs may be higher than the words. */
const FINGER = 44;

const controls = /^(adjustable|button|checkbox|combobox|link|menuitem|radio|slider|switch|tab)$/;

const isControl = (view: View) => controls.test(String(roleOf(view))) || isField(view);

const isPicture = ({ name }: View) => /Image|Indicator|Slider|SvgView|Switch/.test(name);

const isPainted = (view: View) =>
  isText(view) || isPicture(view) || Number(view.properties.backgroundColor ?? 0) !== 0;

/** Only a screen reader finds it. */
const isTooFaint = ({ properties: { color, opacity = 1 } }: View) =>
  color === 0 || Number(opacity) < 0.1;

type Side = (frame: Frame) => readonly [start: number, end: number];

const across: Side = ({ x, width }) => [x, x + width];
const down: Side = ({ y, height }) => [y, y + height];

function leaves(inner: Frame, outer: Frame, side: Side): boolean {
  const [start, end] = side(inner);
  const [first, last] = side(outer);
  return start < first - ROUNDING || end > last + ROUNDING;
}

const isAlike = (one: number, other: number) => Math.abs(one - other) <= ROUNDING;

const scrollsTo = (view: View, side: Side) =>
  scrolls(view) && side === (view.properties.flexDirection === 'row' ? across : down);

/** Whatever a patient can't read or press, though it is drawn. */
export function faultsOf(shown: Screen): readonly string[] {
  // Looking around moves lists, and the application shall hear nothing of it.
  const screen = shown.copy();
  const { scene, phone } = screen;
  const layer = scene.modal ? [scene.modal] : scene.views;
  // A wheel turns its rows away from the eye.
  const isTurned = (view: View) => !isAlike(scene.frameOf(view).height, scene.boxOf(view).height);
  const isReadable = (view: View) =>
    isText(view) &&
    !!textOf(view).trim() &&
    !isTurned(view) &&
    !scene.withParents(view).some(isTooFaint);
  const things = Array.from(drawn(layer)).filter((view) => isReadable(view) || isControl(view));
  // The other pages of a list can be seen beside the current one, but not pressed.
  const found = new Set(heard(layer));

  /** The letters of a text, and all of anything else. */
  function extentOf(view: View): Frame {
    const frame = scene.frameOf(view);
    if (!isText(view)) return frame;
    const pieces = scene.piecesOf(view);
    const x = Math.min(...pieces.map((piece) => piece.x));
    const width = Math.max(...pieces.map((piece) => piece.x + piece.width)) - x;
    const height = Math.max(...pieces.map((piece) => piece.y + piece.height));
    return { x: frame.x + x, y: frame.y, width, height };
  }

  /** By an edge behind which nobody can scroll. */
  const isCut = (view: View) =>
    [across, down].some((side) => {
      const extent = extentOf(view);
      for (const outer of [view, ...scene.around(view)]) {
        if (scrollsTo(outer, side)) return false;
        const hasEdge = clips(outer) || isText(outer);
        if (hasEdge && leaves(extent, scene.frameOf(outer), side)) return true;
      }
      return leaves(extent, { x: 0, y: 0, ...phone.display }, side);
    });

  /** Lists may end under a bar or fade out at their edges. */
  function centre(view: View) {
    for (const list of scene.around(view).filter(scrolls)) {
      const [x, y] = middleOf(scene.frameOf(view));
      const [left, top] = middleOf(scene.frameOf(list));
      screen.scrollBy(list, x - left, y - top);
    }
  }

  /** What the eye finds there. */
  function topAmong(views: readonly View[], point: Point): View | undefined {
    for (const view of views.toReversed()) {
      const box = scene.boxOf(view);
      const [x, y] = isWindow(view) ? point : inwards(view, box, point);
      const [left, above] = scene.offsetOf(view);
      const isInside = contains({ x: 0, y: 0, ...box }, [x, y]);
      if (isTooFaint(view) || (!isInside && clips(view))) continue;
      const top = topAmong(drawnChildren(view), [x + left, y + above]);
      if (top) return top;
      if (isInside && isPainted(view)) return view;
    }
    return undefined;
  }

  /** By its content, or as high as the box that it fills shall be. */
  function neededHeight(button: View): number {
    const { width, height } = scene.boxOf(button);
    const alone = { ...button, properties: { ...button.properties, width } };
    const room = { ...phone, display: { ...phone.display, height: NaN } };
    const content = layOut([alone], room, scene.boxes).get(button.tag)?.height ?? 0;
    const asked = scene
      .around(button)
      .filter((outer) => isAlike(scene.boxOf(outer).height, height))
      .map(({ properties }) => Number(properties.height ?? properties.minHeight) || 0);
    return Math.max(FINGER, content, ...asked);
  }

  function isTooHigh(button: View): boolean {
    const { x, y, height } = scene.frameOf(button);
    const needsIt = (view: View) => neededHeight(view) >= height - 2 * ROUNDING;
    const isBeside = (other: View) => {
      const frame = scene.frameOf(other);
      return frame.x !== x && isAlike(frame.y, y) && isAlike(frame.height, height);
    };
    return (
      !needsIt(button) &&
      !things.some((other) => isControl(other) && isBeside(other) && needsIt(other))
    );
  }

  function faultOf(thing: View): string | false {
    const { width, height } = scene.frameOf(thing);
    if (!width || !height) return 'has no size';
    if (isCut(thing)) return 'is cut';
    centre(thing);
    if (isText(thing)) {
      const { dataDetectorType, selectable } = thing.properties;
      if (dataDetectorType && selectable) return 'has links that open nothing';
      const top = topAmong(layer, aimAt(extentOf(thing)));
      return top !== thing && liesUnder(top);
    }
    const place = found.has(thing) && reach(screen, thing);
    if (typeof place === 'string') return place;
    if (place && phone.system === 'android' && !isHeard(scene, thing, place.at))
      return 'is silent under a finger that rests on it';
    const hasWords = roleOf(thing) === 'button' && !!textOf(thing);
    return hasWords && isTooHigh(thing) && 'is higher than its words need';
  }

  return things.flatMap((thing) => {
    const fault = faultOf(thing);
    return fault ? `${describe(thing)} ${fault}` : [];
  });
}
