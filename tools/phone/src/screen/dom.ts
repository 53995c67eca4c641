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
      getBoundingClientRect: ({ tag }: View) =>
        find((view) => view.tag === tag) ? [0, 0, WIDTH, HEIGHT] : [0, 0, 0, 0],
      getParentNode: ({ tag }: View) =>
        find(({ children }) => children.some((child) => child.tag === tag))?.instance,
      getTagName: ({ name }: View) => name.replace(/^(?:RCT)?/, 'RN:'),
    },
  };
}
