import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface SwitchAreaInputs extends Pick<PressableProps, 'disabled' | 'onPress'> {
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

/** All of it turns the switch inside, which alone is heard. */
export const SwitchArea = (inputs: SwitchAreaInputs) => (
  <Pressable accessible={false} {...inputs} />
);
