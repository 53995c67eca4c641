import { createContext, useContext, useLayoutEffect, useRef, type KeyboardEvent } from 'react';
import {
  StyleSheet,
  Text as NativeText,
  TextInput as NativeTextInput,
  type StyleProp,
  type TextStyle,
} from 'react-native';

import { themePrimitives } from '../theme/primitives';
import { useSteadyPress } from './second-press';
import type { TextInputProps, TextProps } from './text';
import { unbroken } from './unbroken';

const ROOT_FONT_SIZE = 16;

const { regular } = themePrimitives.font.weight;
// Else a browser makes no text narrower than its longest word, which pushes out what stands beside it.
const breaking: TextStyle & { overflowWrap: 'anywhere' } = {
  overflowWrap: 'anywhere',
  minWidth: 0,
};
const rootText = { ...regular, fontSize: 14, ...breaking };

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

// A line may be a little lower than its letters.
const isCut = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: HTMLElement) =>
  scrollWidth > clientWidth || scrollHeight > clientHeight + 4;

function shrinkToFit(text: HTMLElement, fontSize: string, smallest: number) {
  const { style } = text;
  // A word that is too long shows only while it isn't broken.
  style.overflowWrap = 'normal';
  style.maxWidth = '100%';
  // Browsers tell whole points, but a part of one is enough to break a word.
  style.borderRight = '1px solid transparent';
  style.fontSize = fontSize;
  // Lines come closer with their letters.
  const full = getComputedStyle(text);
  style.lineHeight = String(parseFloat(full.lineHeight) / parseFloat(full.fontSize));
  for (let scale = 0.95; scale >= smallest && isCut(text); scale -= 0.05) {
    style.fontSize = `calc(${fontSize} * ${scale})`;
  }
  style.overflowWrap = breaking.overflowWrap;
  style.borderRight = '';
}

/** Phones do this themselves for `adjustsFontSizeToFit`. */
function FittedText(inputs: TextProps) {
  const text = useRef<NativeText>(null);
  const { minimumFontScale = 0.5 } = inputs;
  const { fontSize: size } = StyleSheet.flatten(inputs.style) ?? {};
  const fontSize = typeof size === 'number' ? `${size}px` : String(size);
  useLayoutEffect(() => {
    const element: unknown = text.current;
    if (!(element instanceof HTMLElement)) return undefined;
    // Tells of the first size too, before anything is seen.
    const observer = new ResizeObserver(() => shrinkToFit(element, fontSize, minimumFontScale));
    observer.observe(element);
    return () => observer.disconnect();
  }, [fontSize, minimumFontScale, inputs.children]);
  return <NativeText ref={text} {...inputs} />;
}

const CODE = /\b([A-Za-z]+(?:-\d\w*)+)/;
const noWrap: TextStyle & { whiteSpace: 'nowrap' } = { whiteSpace: 'nowrap' };

/** Unlike phones, browsers end a line within "PHQ-9". */
function withWholeCodes(text: string) {
  if (!CODE.test(text)) return text;
  return text.split(CODE).map((part, place) =>
    place % 2 === 0 ? (
      part
    ) : (
      <NativeText key={place} style={noWrap}>
        {part}
      </NativeText>
    ),
  );
}

export function Text(inputs: TextProps) {
  const isNested = useContext(IsNested);
  const style = scaled([isNested ? regular : rootText, inputs.style], inputs);
  const onPress = useSteadyPress('link', inputs.onPress);
  const Native = inputs.adjustsFontSizeToFit ? FittedText : NativeText;
  const text = (
    <Native {...(onPress && link)} {...inputs} onPress={onPress} style={style}>
      {unbroken(inputs.children, withWholeCodes)}
    </Native>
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
