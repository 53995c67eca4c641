import type { ReactNode } from 'react';
import { Switch, type StyleProp, type ViewStyle } from 'react-native';

import { brandColors } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';
import type { IconType } from './buttons';
import { Bold } from './styled-text';
import { SwitchArea } from './switch-area';

interface SwitchInputs {
  readonly value: boolean;
  readonly onValueChange: (value: boolean) => void;
}

interface SwitchRowInputs extends SwitchInputs {
  readonly accessibilityLabel: string;
  readonly disabled?: boolean | undefined;
  readonly testID?: string;
  readonly style?: StyleProp<ViewStyle>;
  /** Stands before the switch, and turns it too. */
  readonly children?: ReactNode;
}

const Row = styled(
  SwitchArea,
  {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

// Only browsers know the first one.
const colours = {
  activeThumbColor: 'white',
  trackColor: { true: brandColors.purple, false: brandColors.darkGreyLightest },
};

export function SwitchRow({ style, children, ...inputs }: SwitchRowInputs) {
  const { value, onValueChange, disabled, accessibilityLabel } = inputs;
  return (
    <Row
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      disabled={disabled}
      style={style}
      onPress={() => onValueChange(!value)}
    >
      {children}
      <Switch {...colours} {...inputs} importantForAccessibility="no-hide-descendants" />
    </Row>
  );
}

interface ThemedSwitchProps extends SwitchInputs {
  readonly Icon?: IconType;
  readonly title: string;
}

const Card = styled(SwitchRow, {}, (_, theme) => ({
  padding: theme.primitives.spacing.default,
  borderRadius: theme.primitives.corners.default,
  backgroundColor: theme.switch.backgroundColor,
}));

export function ThemedSwitch({ Icon, title, ...inputs }: ThemedSwitchProps) {
  const { text, primitives } = useTheme();
  return (
    <Card {...inputs} accessibilityLabel={title}>
      {Icon && <Icon width={25} height={25} fill={text.defaultColor} />}
      <Bold style={[primitives.font.size.default, { flex: 1 }]}>{title}</Bold>
    </Card>
  );
}
