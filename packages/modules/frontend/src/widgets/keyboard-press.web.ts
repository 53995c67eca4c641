import type { KeyboardEvent } from 'react';

/** React Native Web lets the space bar press buttons only. */
export const keyboardPress = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const { key, target, currentTarget } = event;
    if (key !== ' ' || target !== currentTarget || currentTarget.tagName === 'BUTTON') return;
    event.preventDefault();
    currentTarget.click();
  },
};
