import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface SwitchAreaInputs extends Pick<
  PressableProps,
  'accessibilityLabel' | 'aria-checked' | 'disabled' | 'onPress'
> {
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** All of it turns the switch inside, and is heard in its place. */
export const SwitchArea = (inputs: SwitchAreaInputs) => <Pressable role="switch" {...inputs} />;
