import { createContext, useContext, type KeyboardEvent } from 'react';
import {
  StyleSheet,
  Text as NativeText,
  TextInput as NativeTextInput,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { themePrimitives } from '../theme/primitives';
import type { TextInputProps, TextProps } from './text';

const ROOT_FONT_SIZE = 16;

const { regular } = themePrimitives.font.weight;
const rootText = { ...regular, fontSize: 14 };

const IsNested = createContext(false);

type Scaling = Pick<TextProps, 'allowFontScaling' | 'maxFontSizeMultiplier'>;

/** React Native Web knows no text size setting; lengths in `rem` follow the browser's own. */
function scaled(
  style: StyleProp<TextStyle>,
  { allowFontScaling = true, maxFontSizeMultiplier }: Scaling,
): StyleProp<TextStyle> {
  if (!allowFontScaling) return style;
  const { fontSize, lineHeight, ...rest } = StyleSheet.flatten(style) ?? {};

  const length = (points: number | undefined) => {
    if (points === undefined) return undefined;
    const rem = `${points / ROOT_FONT_SIZE}rem`;
    return maxFontSizeMultiplier ? `min(${rem}, ${points * maxFontSizeMultiplier}px)` : rem;
  };

  // The types are those of phones, where lengths are numbers.
  return { ...rest, fontSize: length(fontSize), lineHeight: length(lineHeight) } as TextStyle;
}

const link = {
  role: 'link',
  onKeyDown({ key, currentTarget }: KeyboardEvent<HTMLElement>) {
    if (key === 'Enter') currentTarget.click();
  },
} as const;

/** Phones do this themselves for `adjustsFontSizeToFit`. */
function shrinkToFit(line: unknown) {
  if (!(line instanceof HTMLElement) || line.scrollWidth <= line.clientWidth) return;
  // Widths are rounded.
  const scale = Math.max((line.clientWidth - 1) / line.scrollWidth, 0.7);
  line.style.fontSize = `calc(${line.style.fontSize} * ${scale})`;
}

export function Text(inputs: TextProps) {
  const isNested = useContext(IsNested);
  const style = scaled([isNested ? regular : rootText, inputs.style], inputs);
  const isFitted = inputs.adjustsFontSizeToFit && inputs.numberOfLines === 1;
  const text = (
    <NativeText
      {...(inputs.onPress && link)}
      {...(isFitted && { ref: shrinkToFit })}
      {...inputs}
      style={style}
    />
  );
  return isNested ? text : <IsNested value>{text}</IsNested>;
}

// As on phones: several lines make the field grow, and a placeholder is paler than the text.
const growing: TextStyle & { fieldSizing: 'content' } = { fieldSizing: 'content' };
const { base: placeholderColor } = themePrimitives.colors.grey;

export function TextInput(inputs: TextInputProps) {
  return (
    <NativeTextInput
      placeholderTextColor={placeholderColor}
      {...inputs}
      style={scaled([rootText, inputs.multiline && growing, inputs.style], inputs)}
    />
  );
}
