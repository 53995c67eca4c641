import { useCallback, useEffect, useRef, type ReactNode } from 'react';
import { View } from 'react-native';

import type { ScrollView } from '../widgets';

type ScrollTo = (part: View, animated: boolean) => void;

/** The references go to a scroll view and to the one view that holds all of its content. */
export function useScrollTo() {
  const scrollView = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const scrollTo = useCallback<ScrollTo>((part, animated) => {
    if (!content.current) return;
    part.measureLayout(content.current, (_, y) => scrollView.current?.scrollTo({ y, animated }));
  }, []);
  return { scrollView, content, scrollTo };
}

interface ScrolledToInputs {
  /** Scrolls when this becomes true. */
  readonly when: boolean;
  readonly scrollTo: ScrollTo;
  readonly animated?: boolean;
  readonly children: ReactNode;
}

export function ScrolledTo({ when, scrollTo, animated = false, children }: ScrolledToInputs) {
  const part = useRef<View>(null);
  useEffect(() => {
    if (when && part.current) scrollTo(part.current, animated);
  }, [when, scrollTo, animated]);
  return <View ref={part}>{children}</View>;
}
