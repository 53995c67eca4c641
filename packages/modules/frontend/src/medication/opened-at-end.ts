import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { ScrollView } from '../widgets';

/** Sizes come one after the other. */
const SETTLED_MS = 50;

/** Whatever happens to them, nobody waits longer. */
const LONGEST_WAIT_MS = 2000;

/**
 * Opens a scroll view where its last part begins, which gets as high as the view for that. What is
 * drawn later above it changes nothing, until the patient scrolls.
 */
export function useOpenedAtEnd(hasOthersAbove: boolean) {
  const ref = useRef<ScrollView>(null);
  const [minHeight, setMinHeight] = useState(0);
  const place = useRef({ content: 0, end: 0, y: 0, isLeft: false });

  // A slow phone would show first what then moves away from under the finger.
  const [isHidden, setHidden] = useState(true);
  const showing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const showIn = (ms: number) => {
    clearTimeout(showing.current);
    showing.current = setTimeout(() => setHidden(false), ms);
  };
  useLayoutEffect(() => {
    showIn(hasOthersAbove ? LONGEST_WAIT_MS : 0);
    return () => clearTimeout(showing.current);
  }, [hasOthersAbove]);

  const stay = (known?: { readonly content: number } | { readonly end: number }) => {
    const { content, end, isLeft } = Object.assign(place.current, known);
    // Phones round each edge to whole pixels: what should be as high as the view may be a little lower.
    if (!hasOthersAbove || isLeft || minHeight === 0 || end < minHeight - 1) return;
    place.current.y = content - end;
    ref.current?.scrollTo({ y: place.current.y, animated: false });
    showIn(SETTLED_MS);
  };
  // A part that is higher than the view doesn't change with it. And Android, which scrolls before it
  // lays out, may have gone no further than to the old end until the list is shown.
  const lookAgain = useEffectEvent(() => stay());
  useLayoutEffect(() => lookAgain(), [minHeight, isHidden]);

  return {
    view: {
      ref,
      contentContainerStyle: isHidden && ({ opacity: 0, pointerEvents: 'none' } as const),
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setMinHeight(nativeEvent.layout.height),
      onContentSizeChange: (_: number, content: number) => stay({ content }),
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { contentOffset, contentSize } = nativeEvent;
        const { end, y } = place.current;
        // The phone may tell late of where it has been put, and moves it by itself while it grows.
        place.current.isLeft ||=
          !isHidden &&
          [y, contentSize.height - end].every((known) => Math.abs(contentOffset.y - known) > 1);
      },
    },
    end: {
      style: hasOthersAbove && { minHeight },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => stay({ end: nativeEvent.layout.height }),
    },
  };
}
