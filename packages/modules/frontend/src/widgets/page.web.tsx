import { useDeferredValue, useLayoutEffect, useRef } from 'react';

import type { PageInputs } from './page';

// React Native Web's own paging lays boxes around the pages that lose their height.
export const paging = {
  style: { scrollSnapType: 'x mandatory' },
  // A browser stops only at pages that are there.
  initialNumToRender: Infinity,
};

const style = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  outline: 'none',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
} as const;

/** Whether the patient was on a page that has just gone. The one that comes in its place takes the focus. */
let isFocusLost = false;

const NEXT_PAGE_COMES_MS = 100;

/** Only an inert page keeps the Tab key from walking into it, and from scrolling there. */
export function Page({ width, isCurrent, children }: PageInputs) {
  // What the other pages hold follows as soon as there is time.
  const isDrawn = useDeferredValue(true, isCurrent);
  const page = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const element = page.current;
    if (!element || !isCurrent) return undefined;
    if (isFocusLost) moveFocus(element);
    return () => {
      isFocusLost ||= element.contains(document.activeElement);
      setTimeout(() => (isFocusLost = false), NEXT_PAGE_COMES_MS);
    };
  }, [isCurrent]);
  return (
    <div ref={page} tabIndex={-1} style={{ ...style, width }} inert={!isCurrent}>
      {(isDrawn || isCurrent) && children}
    </div>
  );
}

export const moveFocus = (element: Pick<HTMLElement, 'focus'>) =>
  element.focus({ preventScroll: true });
