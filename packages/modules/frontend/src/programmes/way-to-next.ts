import {
  isFirstTaskInFirstPart,
  isFirstTaskInPart,
  type ProgrammeTaskIdentity,
} from '@ql/domain/programmes';
import { prefersLessMotion } from '@ql/platform/animation';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import type { ScrollView } from '../widgets';

export const MARGIN_ABOVE_PARTS = 20;
export const SPACE_BETWEEN_PARTS = 70;

/** The cards come to rest first. */
const REST_AFTER_MS = 400;

/**
 * Brings the card of the next task under the wave that stays at the top, whenever it is another
 * task. Of a card that is too high, the end: there the task is.
 */
export function useWayToNext(next: ProgrammeTaskIdentity | undefined, waveHeight: number) {
  const scrollView = useRef<ScrollView>(null);
  /** By the part's id, since a login brings the programme anew. */
  const heights = useRef(new Map<string, number>());
  const [returns, setReturns] = useState(0);

  const go = useEffectEvent(() => {
    if (!next || isFirstTaskInFirstPart(next)) return;
    const { parts } = next.programme.plan;
    const heightOf = (box: string) => heights.current.get(box) ?? 0;
    const before = parts.slice(0, parts.indexOf(next.part));
    const space = before.length > 0 ? SPACE_BETWEEN_PARTS : MARGIN_ABOVE_PARTS;
    const above = before.reduce(
      (sum, part) => sum + heightOf(part.id) + SPACE_BETWEEN_PARTS,
      heightOf('top') + waveHeight + MARGIN_ABOVE_PARTS,
    );
    const room = heightOf('window') - waveHeight - space;
    const excess = isFirstTaskInPart(next) ? 0 : Math.max(0, heightOf(next.part.id) - room);
    scrollView.current?.scrollTo({
      y: above - waveHeight - space + excess,
      animated: !prefersLessMotion(),
    });
  });
  useEffect(() => {
    const timer = setTimeout(() => go(), REST_AFTER_MS);
    return () => clearTimeout(timer);
  }, [next?.task.id, returns]);

  return {
    scrollView,
    measure:
      (box: string) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        void heights.current.set(box, nativeEvent.layout.height),
    returnToNext: useCallback(() => setReturns((count) => count + 1), []),
  };
}
