import type { PageInputs } from './page';

// React Native Web's own paging lays boxes around the pages that lose their height.
export const paging = { style: { scrollSnapType: 'x mandatory' } };

const style = {
  display: 'flex',
  flexDirection: 'column',
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
} as const;

/** Only an inert page keeps the Tab key from walking into it, and from scrolling there. */
export const Page = ({ width, isCurrent, children }: PageInputs) => (
  <div style={{ ...style, width }} inert={!isCurrent}>
    {children}
  </div>
);

export const moveFocus = (element: Pick<HTMLElement, 'focus'>) =>
  element.focus({ preventScroll: true });
