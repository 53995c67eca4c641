import { useRef } from 'react';

import type { SliderInputs } from './types';

/** How far a finger must have gone to show what it wants. One that only touches may tremble. */
const TELLING_WAY = 15;

/** As phones tell of it. */
interface Place {
  readonly identifier: number | string;
  readonly pageX: number;
  readonly pageY: number;
}

interface Finger {
  /** iPhones also tell of one that comes down elsewhere at the same moment. */
  readonly from: readonly Place[];
  isDown: boolean;
  aim?: 'slide' | 'scroll';
  hasChanged?: boolean;
  /** Told of a slide that has ended before the finger left. */
  value?: number;
}

type Inputs = Pick<
  SliderInputs,
  'direction' | 'onValueChange' | 'onSlidingComplete' | 'onSlidingUndone' | 'setScrollingEnabled'
>;

/**
 * Sliders take a finger that scrolls for one that touches or slides. So its way is watched, too.
 * A change outside a slide comes from a screen reader or a keyboard, and is complete at once.
 */
export function useSlides({
  direction,
  onValueChange,
  onSlidingComplete,
  onSlidingUndone,
  setScrollingEnabled,
}: Inputs) {
  const isSliding = useRef(false);
  const latest = useRef<Finger>(undefined);

  const complete = (value: number) => {
    const finger = latest.current;
    if (finger?.isDown) {
      finger.value = value;
      return;
    }
    isSliding.current = false;
    latest.current = undefined;
    if (finger?.aim !== 'scroll') onSlidingComplete(value);
    else if (finger.hasChanged) onSlidingUndone();
  };

  return {
    touch: (...from: readonly Place[]) => {
      if (latest.current?.isDown) return;
      latest.current = { from, isDown: true };
      setScrollingEnabled?.(direction !== 'vertical', direction !== 'horizontal');
    },
    move: ({ identifier, pageX, pageY }: Place) => {
      const finger = latest.current;
      const from = finger?.from.find((place) => place.identifier === identifier);
      if (!finger || !from || finger.aim === 'slide') return;
      const right = Math.abs(pageX - from.pageX);
      const down = Math.abs(pageY - from.pageY);
      // On iPhones the slide ends as soon as a page takes the finger.
      const isTaken = finger.value !== undefined;
      if (!isTaken && Math.max(right, down) < TELLING_WAY) return;
      const isAlong = direction === 'vertical' ? down > right : right > down;
      finger.aim = isAlong && !isTaken ? 'slide' : 'scroll';
      if (finger.aim === 'slide') setScrollingEnabled?.(false, false);
    },
    /** The system may take the finger away, above all to scroll. */
    leave: ({ identifier }: Place, isTaken = false) => {
      const finger = latest.current;
      if (!finger?.from.some((place) => place.identifier === identifier)) return;
      finger.isDown = false;
      if (isTaken) finger.aim ??= 'scroll';
      setScrollingEnabled?.(true, true);
      if (finger.value !== undefined) complete(finger.value);
    },
    start: () => {
      isSliding.current = true;
    },
    change: (value: number) => {
      if (latest.current) latest.current.hasChanged = true;
      onValueChange(value);
      if (!isSliding.current) onSlidingComplete(value);
    },
    complete,
  };
}
