import { useRef } from 'react';

import type { SliderInputs } from './types';

type Handlers = Pick<SliderInputs, 'onSlidingStart' | 'onValueChange' | 'onSlidingComplete'>;

/** A change outside a slide comes from a screen reader or a keyboard, and is complete at once. */
export function useSlides({ onSlidingStart, onValueChange, onSlidingComplete }: Handlers) {
  const isSliding = useRef(false);
  return {
    start: (value: number) => {
      isSliding.current = true;
      onSlidingStart(value);
    },
    change: (value: number) => {
      onValueChange(value);
      if (!isSliding.current) onSlidingComplete(value);
    },
    complete: (value: number) => {
      isSliding.current = false;
      onSlidingComplete(value);
    },
  };
}
