import { useEffect } from 'react';
import { AccessibilityInfo, Platform, View, type ViewProps } from 'react-native';

interface LiveRegionProps extends ViewProps {
  /** What the content says. */
  readonly text: string | undefined;
}

/** A screen reader reads its content out whenever that changes. */
export function LiveRegion({ text, ...inputs }: LiveRegionProps) {
  useEffect(() => {
    // iOS knows no live regions.
    if (text && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
  return <View aria-live="polite" {...inputs} />;
}
