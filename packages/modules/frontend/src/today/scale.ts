import { useWindowDimensions, type TextStyle } from 'react-native';

const DEFAULT_TODAY_CARD_WIDTH = 375;

/** How much larger than drawn all of Today is shown: it grows with the window, to twice its size. */
export function useTodayScale(): number {
  return Math.min(useWindowDimensions().width / DEFAULT_TODAY_CARD_WIDTH, 2);
}

interface FontSize {
  readonly fontSize: number;
  readonly lineHeight: number;
}

export const scaledFont = ({ fontSize, lineHeight }: FontSize, scale: number): TextStyle => ({
  fontSize: fontSize * scale,
  lineHeight: lineHeight * scale,
});
