import { useDeferredValue } from 'react';

import type { PageInputs } from './page';

// React Native Web's own paging lays boxes around the pages that lose their height.
export const paging = {
  style: { scrollSnapType: 'x mandatory' },
  // A browser stops only at pages that are there.
  initialNumToRender: Infinity,
};

const style = {
  display: 'flex',
  flexDirection: 'column',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
} as const;

/** Only an inert page keeps the Tab key from walking into it, and from scrolling there. */
export function Page({ width, isCurrent, children }: PageInputs) {
  // What the other pages hold follows as soon as there is time.
  const isDrawn = useDeferredValue(true, isCurrent);
  return (
    <div style={{ ...style, width }} inert={!isCurrent}>
      {(isDrawn || isCurrent) && children}
    </div>
  );
}

export const moveFocus = (element: Pick<HTMLElement, 'focus'>) =>
  element.focus({ preventScroll: true });
