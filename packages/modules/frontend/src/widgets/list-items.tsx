import { RefreshControl, StyleSheet, View, type RefreshControlProps } from 'react-native';

import { styled, useTheme } from '../theme/styled';
import type { Theme } from '../theme/theme';
import { ThemedActivityIndicator } from './activity-indicator';
import { ThemedPressable } from './pressable';
import { themedPressableDropShadow } from './shadows';

/** The look of a list's rows, for those too that can't be pressed or hold controls of their own. */
export const themedPressableListItemBackground = ({ button, layout, primitives }: Theme) => ({
  backgroundColor: primitives.colors.white,
  borderRadius: button.default.borderRadius,
  borderWidth: StyleSheet.hairlineWidth,
  borderColor: primitives.colors.grey.light,
  marginBottom: primitives.spacing.default,
  marginHorizontal: layout.screenPadding,
});

export const ThemedPressableListItem = styled(
  ThemedPressable,
  themedPressableDropShadow,
  (_, theme) => themedPressableListItemBackground(theme),
);

export function ThemedRefreshControl(inputs: RefreshControlProps) {
  const { defaultColor } = useTheme().activityIndicator;
  return <RefreshControl tintColor={defaultColor} colors={[defaultColor]} {...inputs} />;
}

const Centered = styled(View, { flexGrow: 1, justifyContent: 'center' });

export const VerticallyCenteredActivityIndicator = () => (
  <Centered>
    <ThemedActivityIndicator size="large" />
  </Centered>
);
