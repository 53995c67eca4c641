import { useLayoutEffect, useRef } from 'react';

import type { ScrollView } from '../widgets';

/** Takes the keys of the parts in their order. */
export function useKeptPlace(keys: readonly string[]) {
  const ref = useRef<ScrollView>(null);
  const first = useRef(keys[0]);
  useLayoutEffect(() => {
    const list: HTMLElement | undefined = ref.current?.getScrollableNode();
    // Some browsers would move the list by themselves, but not all, and not from its very top.
    list?.style.setProperty('overflow-anchor', 'none');
    const added = keys.findIndex((key) => key === first.current);
    first.current = keys[0];
    const before = list?.firstElementChild?.children[added];
    if (list && before instanceof HTMLElement) list.scrollTop += before.offsetTop;
  }, [keys]);
  return { ref };
}
