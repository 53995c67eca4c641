import {
  ActivityIndicator,
  Platform,
  View,
  type ActivityIndicatorProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { styled, useTheme } from '../theme/styled';
import { Text } from './text';

export interface ThemedActivityIndicatorProps extends Omit<ActivityIndicatorProps, 'size'> {
  inverted?: boolean;
  size?: 'small' | 'large';
  text?: string;
  style?: StyleProp<ViewStyle>;
}

const Container = styled(View, { alignItems: 'center', justifyContent: 'center' });

const ActivityText = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.default,
  marginTop: primitives.spacing.small,
}));

const diameters = { small: 22, large: 40 };

export function ThemedActivityIndicator({
  color,
  inverted = false,
  size = 'small',
  text,
  style,
  ...inputs
}: ThemedActivityIndicatorProps) {
  const { activityIndicator } = useTheme();
  const shownColor =
    color ?? (inverted ? activityIndicator.invertedColor : activityIndicator.defaultColor);
  return (
    <Container style={style} testID="themed-activity-indicator">
      <ActivityIndicator
        accessibilityLabel="Loading"
        {...inputs}
        color={shownColor}
        size={Platform.OS === 'ios' ? size : diameters[size]}
      />
      {text !== undefined && <ActivityText style={{ color: shownColor }}>{text}</ActivityText>}
    </Container>
  );
}
