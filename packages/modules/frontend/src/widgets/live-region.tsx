import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform, View, type ViewProps } from 'react-native';

interface LiveRegionProps extends ViewProps {
  /** What the content says. */
  readonly text: string | undefined;
}

/** A screen reader reads its content out whenever that changes. */
export function LiveRegion({ text, ...inputs }: LiveRegionProps) {
  const latest = useRef<string>(undefined);
  useEffect(() => {
    // iOS knows no live regions. What appears may come with other news, and waits for it; what changes,
    // as with each letter of a search, takes the place of what was said before.
    if (text && Platform.OS === 'ios')
      AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: !latest.current });
    latest.current = text;
  }, [text]);
  // A box that only lays out says nothing.
  return <View collapsable={false} aria-live="polite" {...inputs} />;
}
