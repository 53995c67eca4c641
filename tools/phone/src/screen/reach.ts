import type { Point } from './geometry';
import { clips, contains, type Frame } from './scene';
import type { Screen } from './screen';
import { nameOf } from './seen';
import type { View } from './view';

const middleOf = ({ x, y, width, height }: Frame): Point => [x + width / 2, y + height / 2];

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

const windowOf = ({ phone: { display }, keyboardHeight }: Screen): Frame => ({
  x: 0,
  y: 0,
  width: display.width,
  height: display.height - keyboardHeight,
});

/** Where a finger presses a control that lies open to it. */
export function placeInView(screen: Screen, control: View): { at: Point } | undefined {
  const at = aimAt(screen.scene.frameOf(control));
  const there = contains(windowOf(screen), at) && screen.scene.at(at);
  return there && screen.scene.isWithin(there, control) ? { at } : undefined;
}

/**
 * Whether the middle of a view has come into the window, or what keeps it from there. Scrolls as a patient does, and
 * says no as long as that goes on.
 */
export function bringIntoView(screen: Screen, view: View): boolean | string {
  const { scene } = screen;
  const window = windowOf(screen);
  const frame = scene.frameOf(view);
  const aim = aimAt(frame);
  if (!frame.width || !frame.height) return 'has no size';

  for (const outer of scene.around(view).filter(clips)) {
    const outerFrame = scene.frameOf(outer);
    const shown = overlap(outerFrame, window);
    if (contains(shown, aim)) continue;
    const [x, y] = middleOf(shown);
    const isScrolling =
      outer.properties.overflow === 'scroll' && screen.scrollBy(outer, aim[0] - x, aim[1] - y);
    if (isScrolling) return false;
    if (!contains(outerFrame, aim)) return `is cut off by ${describe(outer)}`;
  }
  return contains(window, aim) || 'lies outside of the window';
}

/** Where a finger presses a control, or what keeps it from there; nothing as long as something scrolls. */
export function reach(screen: Screen, control: View): { at: Point } | string | undefined {
  const isInView = bringIntoView(screen, control);
  if (isInView !== true) return isInView || undefined;
  const there = screen.scene.at(aimAt(screen.scene.frameOf(control)));
  return placeInView(screen, control) ?? `lies under ${there ? describe(there) : 'nothing'}`;
}
