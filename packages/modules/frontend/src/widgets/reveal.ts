import { prefersLessMotion } from '@ql/platform/animation';
import { createContext, useContext, useMemo, useRef, type RefObject } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

import type { ScrollView } from './scroll-view';

export const Reveal = createContext<(part: View) => void>(() => {});

/** Scrolls until all of a part is seen, or its beginning where it is higher than the window. */
export const useReveal = () => useContext(Reveal);

/** For the scroll view that provides it, and the frame around that. */
export function useRevealing(scrollView: RefObject<ScrollView | null>) {
  const frame = useRef<View>(null);
  const offset = useRef(0);
  return useMemo(
    () => ({
      frame,
      follow: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.y;
      },
      reveal: (part: View) =>
        frame.current?.measureInWindow((_x, frameTop, _width, frameHeight) =>
          part.measureInWindow((_partX, top, _partWidth, height) => {
            const below = top + height - frameTop - frameHeight;
            if (below <= 0) return;
            scrollView.current?.scrollTo({
              y: offset.current + Math.min(below, top - frameTop),
              animated: !prefersLessMotion(),
            });
          }),
        ),
    }),
    [scrollView],
  );
}
