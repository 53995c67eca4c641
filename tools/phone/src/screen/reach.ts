import type { Point } from './geometry';
import { clips, contains, scrolls, type Frame } from './scene';
import type { Screen } from './screen';
import { nameOf } from './seen';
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

/** Where a finger presses a control that lies open to it. */
export function placeInView(screen: Screen, control: View): { at: Point } | undefined {
  const at = aimAt(screen.scene.frameOf(control));
  const there = contains(windowOf(screen), at) && screen.scene.at(at);
  return there && screen.scene.isWithin(there, control) ? { at } : undefined;
}

/** The same, or what keeps the finger from it. Scrolls as a patient does, and tells nothing as long as that goes on. */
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
  if (!contains(window, aim)) return 'lies outside of the window';
  return placeInView(screen, control) ?? liesUnder(scene.at(aim));
}
