import { memo, type ReactNode } from 'react';
import {
  Platform,
  Pressable,
  StyleSheet,
  View,
  type ColorValue,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { useTheme } from '../theme/styled';
import { keyboardPress } from './keyboard-press';
import { isAnswer, useSteadyPress } from './second-press';
import { TouchMargin } from './touch-margin';

export interface ThemedPressableProps extends Pick<
  PressableProps,
  | 'onPress'
  | 'onLayout'
  | 'disabled'
  | 'hitSlop'
  | 'role'
  | 'accessibilityLabel'
  | 'accessibilityHint'
  | 'aria-checked'
  | 'aria-expanded'
  | 'aria-selected'
  | 'testID'
> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  rippleColor?: ColorValue | undefined;
  rippleRadius?: number;
  /** Whether the ripple may spread beyond the pressable. */
  borderless?: boolean;
  /** Whether the ripple lies above the children. */
  foreground?: boolean;
}

const pressed = { opacity: 0.6 };

// Drawn outside, a browser's focus ring is cut off by whatever clips its content.
const focusRing = { outlineOffset: -3 };

/**
 * The last child of a control that holds no others: what changes under the finger doesn't look like
 * a control that has gone. `pointerEvents` would do that too, but hide the control from the finger
 * that Android's screen reader follows.
 */
export const TouchArea = () =>
  Platform.OS !== 'web' && <View collapsable={false} style={StyleSheet.absoluteFill} />;

export const ThemedPressable = memo(function ThemedPressable({
  style,
  rippleColor,
  rippleRadius,
  borderless = false,
  foreground = true,
  children,
  ...inputs
}: ThemedPressableProps) {
  const { pressable } = useTheme();
  const onPress = useSteadyPress(inputs.role, inputs.onPress);
  return (
    <Pressable
      role="button"
      {...keyboardPress}
      {...inputs}
      onPress={onPress}
      android_ripple={{
        color: rippleColor ?? pressable.rippleColor,
        radius: rippleRadius,
        borderless,
        foreground,
      }}
      style={
        // There a ripple shows the press.
        Platform.OS === 'android' ? style : (state) => [focusRing, style, state.pressed && pressed]
      }
    >
      <TouchMargin hitSlop={inputs.hitSlop} />
      {children}
      {isAnswer(inputs.role) && <TouchArea />}
    </Pressable>
  );
});
