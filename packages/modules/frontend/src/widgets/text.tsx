import type { ComponentPropsWithRef } from 'react';
import { Text as NativeText, TextInput as NativeTextInput } from 'react-native';

import { quenlowBrandColors } from '../theme/brand-colors';
import { QLThemePrimitives } from '../theme/primitives';

export type TextProps = ComponentPropsWithRef<typeof NativeText>;
export type TextInputProps = ComponentPropsWithRef<typeof NativeTextInput>;

const { regular } = QLThemePrimitives.font.weight;

export function Text(inputs: TextProps) {
  return <NativeText {...inputs} style={[regular, inputs.style]} />;
}

/** What a reference to the component holds. */
export type TextInput = NativeTextInput;

export function TextInput(inputs: TextInputProps) {
  return (
    <NativeTextInput
      selectionColor={quenlowBrandColors.purple}
      {...inputs}
      style={[regular, inputs.style]}
    />
  );
}
