import { Switch, View } from 'react-native';

import { brandColors } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';
import type { IconType } from './buttons';
import { Bold } from './styled-text';

interface ThemedSwitchProps {
  Icon?: IconType;
  title: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

const Row = styled(View, { flexDirection: 'row', alignItems: 'center' }, (_, theme) => ({
  gap: theme.primitives.spacing.small,
  padding: theme.primitives.spacing.default,
  borderRadius: theme.primitives.corners.default,
  backgroundColor: theme.switch.backgroundColor,
}));

// Only browsers know the first one.
export const switchColours = {
  activeThumbColor: 'white',
  trackColor: { true: brandColors.purple, false: brandColors.darkGreyLightest },
};

export function ThemedSwitch({ Icon, title, ...inputs }: ThemedSwitchProps) {
  const { defaultColor } = useTheme().text;
  return (
    <Row>
      {Icon && <Icon width={25} height={25} fill={defaultColor} />}
      <Bold style={{ flex: 1 }}>{title}</Bold>
      <Switch {...switchColours} {...inputs} accessibilityLabel={title} />
    </Row>
  );
}
