import type { KeyboardEvent } from 'react';

export const keyboardPress = {
  /** A key that is held presses once, and nothing that has the focus by then. */
  onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    const { key, repeat, target, currentTarget } = event;
    if (!repeat || target !== currentTarget || (key !== ' ' && key !== 'Enter')) return;
    event.stopPropagation();
    // The space bar would scroll the page.
    event.preventDefault();
  },
  /** React Native Web lets the space bar press buttons only. */
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const { key, target, currentTarget } = event;
    if (key !== ' ' || target !== currentTarget || currentTarget.tagName === 'BUTTON') return;
    event.preventDefault();
    currentTarget.click();
  },
};
