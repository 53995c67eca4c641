import { device } from '@ql/platform/device';
import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * Whether a text, shown as a whole, has taken more than so many lines. The answer stays when the text
 * is cut short because of it.
 */
export function useTakesMoreLines(lines: number, lineHeight: number) {
  const [takesMoreLines, setTakesMoreLines] = useState(false);
  const limit = (lines + 0.5) * lineHeight * device.fontScale();
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    if (nativeEvent.layout.height > limit) setTakesMoreLines(true);
  };
  return { takesMoreLines, onLayout };
}
