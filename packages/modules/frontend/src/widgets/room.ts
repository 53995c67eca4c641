import { device } from '@ql/platform/device';
import { useWindowDimensions } from 'react-native';

/** Large words need the whole width: what stands beside them elsewhere stands above or below. */
export const hasLargeText = () => device.fontScale() >= 1.5;

/** A small phone has as little room for words as large text. */
export function useRoom() {
  const { width, height } = useWindowDimensions();
  const scale = device.fontScale();
  return { isNarrow: width / scale < 375, isLow: height / scale < 600 };
}
