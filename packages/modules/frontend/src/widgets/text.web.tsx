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
  onKeyDown({ key, repeat, currentTarget }: KeyboardEvent<HTMLElement>) {
    if (key === 'Enter' && !repeat) currentTarget.click();
  },
} as const;

// A line may be a little lower than its letters.
const isCut = ({ scrollWidth, clientWidth, scrollHeight, clientHeight }: HTMLElement) =>
  scrollWidth > clientWidth || scrollHeight > clientHeight + 4;

interface Fitted {
  readonly text: HTMLElement;
  readonly fontSize: string;
  readonly smallest: number;
}

/** All at once: after each change a browser arranges the whole page anew before it measures anything. */
function shrinkToFit(all: readonly Fitted[]) {
  for (const { text, fontSize } of all) {
    // A word that is too long shows only while it isn't broken.
    text.style.overflowWrap = 'normal';
    text.style.maxWidth = '100%';
    // Browsers tell whole points, but a part of one is enough to break a word.
    text.style.borderRight = '1px solid transparent';
    text.style.fontSize = fontSize;
    // Lines come closer with their letters.
    const full = getComputedStyle(text);
    text.style.lineHeight = String(parseFloat(full.lineHeight) / parseFloat(full.fontSize));
  }
  let cut = all;
  for (let scale = 0.95; cut.length > 0; scale -= 0.05) {
    cut = cut.filter(({ text, smallest }) => scale >= smallest && isCut(text));
    for (const { text, fontSize } of cut) text.style.fontSize = `calc(${fontSize} * ${scale})`;
  }
  for (const { text } of all) {
    text.style.overflowWrap = breaking.overflowWrap;
    text.style.borderRight = '';
  }
}

const fitted = new Map<Element, Fitted>();
let observer: ResizeObserver | undefined;

/** Phones do this themselves for `adjustsFontSizeToFit`. */
function FittedText(inputs: TextProps) {
  const ref = useRef<NativeText>(null);
  const { minimumFontScale: smallest = 0.5 } = inputs;
  const { fontSize: size } = StyleSheet.flatten(inputs.style) ?? {};
  const fontSize = typeof size === 'number' ? `${size}px` : String(size);
  useLayoutEffect(() => {
    const text: unknown = ref.current;
    if (!(text instanceof HTMLElement)) return undefined;
    fitted.set(text, { text, fontSize, smallest });
    // Tells of the first size too, before anything is seen.
    observer ??= new ResizeObserver((changes) =>
      shrinkToFit(changes.flatMap(({ target }) => fitted.get(target) ?? [])),
    );
    observer.observe(text);
    return () => {
      observer?.unobserve(text);
      fitted.delete(text);
    };
  }, [fontSize, smallest, inputs.children]);
  return <NativeText ref={ref} {...inputs} />;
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
