import { useEffect } from 'react';
import { AccessibilityInfo, Platform, View, type ViewProps } from 'react-native';

interface LiveRegionProps extends ViewProps {
  /** What the content says. */
  readonly text: string | undefined;
}

/** A screen reader reads its content out whenever that changes. */
export function LiveRegion({ text, ...inputs }: LiveRegionProps) {
  useEffect(() => {
    // iOS knows no live regions. One announcement would cut off another that comes with it.
    if (text && Platform.OS === 'ios')
      AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
  // A box that only lays out says nothing.
  return <View collapsable={false} aria-live="polite" {...inputs} />;
}
