import type { Behaviours } from '../calls';
import { HEIGHT, measuring, WIDTH } from './layout';
import type { Screen } from './screen';
import { withDescendants, type View } from './view';

/** What an element tells of its place among the others. */
export function dom(screen: Screen): Behaviours {
  const find = (isMeant: (view: View) => boolean) =>
    Array.from(withDescendants(screen.views)).find(isMeant);
  return {
    NativeDOMCxx: {
      ...measuring,
      getBoundingClientRect({ tag }: View) {
        const view = find((other) => other.tag === tag);
        // What shrinks or goes can be told.
        const { width = WIDTH, height = HEIGHT } = view?.properties ?? { width: 0, height: 0 };
        return [0, 0, width, height];
      },
      getParentNode: ({ tag }: View) =>
        find(({ children }) => children.some((child) => child.tag === tag))?.instance,
      getTagName: ({ name }: View) => name.replace(/^(?:RCT)?/, 'RN:'),
    },
  };
}
