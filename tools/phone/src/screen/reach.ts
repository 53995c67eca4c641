import type { Device } from './device';
import type { Point } from './geometry';
import { nameOf } from './heard';
import { clips, contains, scrolls, type Frame } from './scene';
import type { Screen } from './screen';
import type { View } from './view';

export const middleOf = ({ x, y, width, height }: Frame): Point => [x + width / 2, y + height / 2];

/** No finger hits the middle. */
export function aimAt(frame: Frame): Point {
  const [x, y] = middleOf(frame);
  return [x + Math.min(9, frame.width / 4), y];
}

function overlap(one: Frame, other: Frame): Frame {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  return {
    x,
    y,
    width: Math.min(one.x + one.width, other.x + other.width) - x,
    height: Math.min(one.y + one.height, other.y + other.height) - y,
  };
}

export const describe = (view: View) => `"${nameOf(view).slice(0, 50) || view.name}"`;

export const liesUnder = (top: View | undefined) => `lies under ${top ? describe(top) : 'nothing'}`;

const windowOf = ({ phone: { display }, keyboardHeight }: Screen): Frame => ({
  x: 0,
  y: 0,
  width: display.width,
  height: display.height - keyboardHeight,
});

/** Where a finger presses a control, or a part of it, or what keeps it from there. */
function placeOf(
  screen: Screen,
  control: View,
  part = screen.scene.frameOf(control),
): { at: Point } | string {
  const at = aimAt(part);
  if (!contains(windowOf(screen), at))
    return screen.keyboardHeight ? 'lies under the keyboard' : 'lies outside of the window';
  const top = screen.scene.at(at);
  return top && screen.scene.isWithin(top, control) ? { at } : liesUnder(top);
}

/** Of a control that lies open to the finger. */
export function placeInView(screen: Screen, control: View): { at: Point } | undefined {
  const place = placeOf(screen, control);
  return typeof place === 'string' ? undefined : place;
}

/** Scrolls there as a patient does, and tells nothing as long as that goes on. */
export function reach(screen: Screen, control: View): { at: Point } | string | undefined {
  const { scene } = screen;
  const window = windowOf(screen);
  const frame = scene.frameOf(control);
  const aim = aimAt(frame);
  if (!frame.width || !frame.height) return 'has no size';

  for (const outer of scene.around(control).filter((box) => clips(box) || scrolls(box))) {
    const outerFrame = scene.frameOf(outer);
    const shown = overlap(outerFrame, window);
    if (contains(shown, aim)) continue;
    const [x, y] = middleOf(shown);
    const isScrolling = scrolls(outer) && screen.scrollBy(outer, aim[0] - x, aim[1] - y);
    if (isScrolling) return undefined;
    if (clips(outer) && !contains(outerFrame, aim)) return `is cut off by ${describe(outer)}`;
  }
  return placeOf(screen, control);
}

/** As high as a field of one line: there the writing begins. */
const FIRST_LINE = 44;

/** iOS doesn't bring a field into view that scrolls itself. */
const isLeftAlone = ({ properties }: View, { system }: Device) =>
  system === 'ios' && properties.multiline === true && properties.scrollEnabled !== false;

/**
 * Scrolls a field no further than into the frame of its list. Before the press the patient does so, and once the
 * keyboard is there the system, even where the keyboard covers that frame.
 */
export function reachField(screen: Screen, field: View): { at: Point } | string | undefined {
  const { scene, phone, keyboardHeight } = screen;
  const frame = scene.frameOf(field);
  const line = { ...frame, height: Math.min(frame.height, FIRST_LINE) };
  const isStill = keyboardHeight > 0 && isLeftAlone(field, phone);
  for (const list of isStill ? [] : scene.around(field).filter(scrolls)) {
    const { y, height } = scene.frameOf(list);
    const above = line.y - y;
    const below = above + line.height - height;
    const distance = Math.round(Math.min(above, Math.max(below, 0)));
    if (distance && screen.scrollBy(list, 0, distance)) return undefined;
  }
  return placeOf(screen, field, line);
}
