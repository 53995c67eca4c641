import { useLayoutEffect, useRef } from 'react';

import type { ScrollView } from '../widgets';

/** With `display: none` Firefox would forget the place, or give it to the list that comes next. */
export const hiddenInPlace = { height: 0, visibility: 'hidden' } as const;

/** Takes the keys of the parts in their order. */
export function useKeptPlace(keys: readonly string[]) {
  const ref = useRef<ScrollView>(null);
  const first = useRef(keys[0]);
  // After each drawing: a hidden list can't be moved before it is shown again.
  useLayoutEffect(() => {
    const list: HTMLElement | undefined = ref.current?.getScrollableNode();
    if (!list?.clientHeight) return;
    // Some browsers would move the list by themselves, but not all, and not from its very top.
    list.style.setProperty('overflow-anchor', 'none');
    const added = keys.indexOf(first.current ?? '');
    first.current = keys[0];
    const before = list.firstElementChild?.children[added];
    if (added > 0 && before instanceof HTMLElement) list.scrollTop += before.offsetTop;
  });
  return { ref };
}
