import { device } from '@ql/platform/device';
import { useWindowDimensions } from 'react-native';

/** A small phone has as little room for words as large text. */
export function useRoom() {
  const { width, height } = useWindowDimensions();
  const scale = device.fontScale();
  return { isNarrow: width / scale < 375, isLow: height / scale < 600 };
}
