import { device } from '@ql/platform/device';
import type { ComponentPropsWithRef } from 'react';
import { Text as NativeText, TextInput as NativeTextInput } from 'react-native';

import { brandColors } from '../theme/brand-colors';
import { themePrimitives } from '../theme/primitives';
import { useSteadyPress } from './second-press';
import { unbroken } from './unbroken';

export type TextProps = ComponentPropsWithRef<typeof NativeText>;
export type TextInputProps = ComponentPropsWithRef<typeof NativeTextInput>;

const { regular } = themePrimitives.font.weight;

export function Text(inputs: TextProps) {
  const onPress = useSteadyPress('link', inputs.onPress);
  return (
    <NativeText {...inputs} onPress={onPress} style={[regular, inputs.style]}>
      {unbroken(inputs.children)}
    </NativeText>
  );
}

/** What a reference to the component holds. */
export type TextInput = NativeTextInput;

export function TextInput(inputs: TextInputProps) {
  return (
    <NativeTextInput
      // Android paints it behind the letters as it is.
      selectionColor={device.isIOS ? brandColors.purple : `${brandColors.purple}40`}
      cursorColor={brandColors.purple}
      selectionHandleColor={brandColors.purple}
      {...inputs}
      style={[regular, inputs.style]}
    />
  );
}
