import type { Behaviours } from '../calls';
import { isCard, isWindow } from './layout';
import type { Screen } from './screen';
import type { View } from './view';

type Give = (...numbers: number[]) => void;

/** How the application asks where something lies. On a card of iOS it is told the place in the card. */
export function measuring(screen: Screen) {
  const frameOf = (view: View) =>
    screen.scene.frameOf(view, (outer) => isWindow(outer) || isCard(outer, screen.phone));
  return {
    measure(view: View, give: Give) {
      const { left, top } = screen.scene.boxOf(view);
      const { x, y, width, height } = frameOf(view);
      give(left, top, width, height, x, y);
    },
    measureInWindow(view: View, give: Give) {
      const { x, y, width, height } = frameOf(view);
      give(x, y, width, height);
    },
    measureLayout(view: View, other: View, _: unknown, give: Give) {
      const { x, y, width, height } = frameOf(view);
      const { x: left, y: top } = frameOf(other);
      give(x - left, y - top, width, height);
    },
    getBoundingClientRect(view: View) {
      const { x, y, width, height } = frameOf(view);
      return [x, y, width, height];
    },
  };
}

/** What an element tells of its place among the others. */
export const dom = (screen: Screen): Behaviours => ({
  NativeDOMCxx: {
    ...measuring(screen),
    getParentNode: (view: View) => screen.scene.parentOf(view)?.instance,
    getTagName: ({ name }: View) => name.replace(/^(?:RCT)?/, 'RN:'),
  },
});
