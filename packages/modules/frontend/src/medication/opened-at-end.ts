import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { ScrollView } from '../widgets';

/**
 * Opens a scroll view where its last part begins, which gets as high as the view for that. What is
 * drawn later above it changes nothing, until the patient scrolls.
 */
export function useOpenedAtEnd(hasOthersAbove: boolean) {
  const ref = useRef<ScrollView>(null);
  const [minHeight, setMinHeight] = useState(0);
  const place = useRef({ content: 0, end: 0, y: 0, isLeft: false });

  const stay = (known?: { readonly content: number } | { readonly end: number }) => {
    const { content, end, isLeft } = Object.assign(place.current, known);
    if (!hasOthersAbove || isLeft || minHeight === 0 || end < minHeight) return;
    place.current.y = content - end;
    ref.current?.scrollTo({ y: place.current.y, animated: false });
  };
  // A part that is higher than the view doesn't change with it.
  const lookAgain = useEffectEvent(() => stay());
  useLayoutEffect(() => lookAgain(), [minHeight]);

  return {
    view: {
      ref,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setMinHeight(nativeEvent.layout.height),
      onContentSizeChange: (_: number, content: number) => stay({ content }),
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const { contentOffset, contentSize } = nativeEvent;
        const { end, y } = place.current;
        // The phone may tell late of where it has been put.
        place.current.isLeft ||= [y, contentSize.height - end].every(
          (known) => Math.abs(contentOffset.y - known) > 1,
        );
      },
    },
    end: {
      style: hasOthersAbove && { minHeight },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => stay({ end: nativeEvent.layout.height }),
    },
  };
}
