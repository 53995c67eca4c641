import { device } from '@ql/platform/device';
import { createContext, useContext, type ComponentType } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

import { supplementalQuenlowBrandColors, type Colour } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';
import type { Theme } from '../theme/theme';
import { ThemedActivityIndicator } from './activity-indicator';
import { useLingering } from './lingering';
import { ThemedPressable, TouchArea, type ThemedPressableProps } from './pressable';
import { useRoom } from './room';
import { liftedBox } from './shadows';
import { Text } from './text';

/** So that it doesn't flicker when the next step begins. */
const SPINNER_LINGERS_MS = 300;

export type ButtonVariant = 'default' | 'nav' | 'confirm' | 'placeholder' | 'critical' | 'icon';

export type IconType = ComponentType<{ width: number; height: number; fill: ColorValue }>;

export interface ThemedButtonProps extends Omit<
  ThemedPressableProps,
  'children' | 'rippleColor' | 'borderless'
> {
  title: string;
  /** Spoken after the title, which buttons of other cards have too. */
  subject?: string | undefined;
  variant?: ButtonVariant;
  isProcessing?: boolean;
  /** Fills the parent; otherwise a button is as wide as its title and at least half the parent. */
  fullwidth?: boolean;
  Icon?: IconType;
  iconPosition?: 'left' | 'right';
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Its colour is also that of icon and spinner. */
  textStyle?: StyleProp<TextStyle>;
}

export type ButtonType = ComponentType<ThemedButtonProps>;

const titleScaling = {
  adjustsFontSizeToFit: true,
  minimumFontScale: 0.7,
  maxFontSizeMultiplier: 1.5,
};

/** Whether a button shares its row: then it is as high as the other one. */
const IsBeside = createContext(false);

const MIN_HEIGHT = 45;

const Box = styled(View, {
  maxWidth: '100%',
  alignSelf: 'center',
  overflow: 'hidden',
});

const Content = styled(View, {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  pointerEvents: 'none',
});

const Title = styled(Text, { flexShrink: 1, textAlign: 'center' });

export function ThemedButton({
  title,
  subject,
  variant = 'default',
  disabled,
  isProcessing = false,
  fullwidth = false,
  Icon,
  iconPosition = 'left',
  style,
  contentContainerStyle,
  textStyle,
  ...inputs
}: ThemedButtonProps) {
  const { button, text, primitives } = useTheme();
  const { spacing } = primitives;
  const { isNarrow } = useRoom();
  const isBeside = useContext(IsBeside);
  const look = button[variant];
  const isSpinning = useLingering(isProcessing, SPINNER_LINGERS_MS);
  const ownColor = StyleSheet.flatten(textStyle)?.color;
  const color = disabled ? look.disabledColor : look.color;
  const isDark = look.color === text.invertedDefaultColor;
  const borderWidth = look.borderWidth || 1;
  // On phones a column that may grow takes all the room there is, unless something else sets its height.
  const isStretched = isBeside || StyleSheet.flatten(style)?.alignSelf === 'stretch';
  const filling = isStretched && { flexGrow: 1 };

  return (
    <Box
      style={[
        fullwidth ? { width: '100%' } : { minWidth: '50%' },
        isBeside && { flexGrow: 1 },
        {
          borderRadius: look.borderRadius,
          borderWidth,
          borderStyle: look.borderStyle,
          borderColor: disabled ? look.disabledBorderColor : look.borderColor,
          backgroundColor: disabled ? look.disabledBackgroundColor : look.backgroundColor,
        },
        style,
      ]}
    >
      <ThemedPressable
        accessibilityLabel={subject ? `${title}, ${subject}` : title}
        {...inputs}
        disabled={disabled || isProcessing}
        borderless
        style={[filling, { borderRadius: look.borderRadius }]}
      >
        <Content
          style={[
            filling,
            {
              minHeight: MIN_HEIGHT - 2 * borderWidth,
              paddingVertical: spacing.smaller,
              paddingHorizontal: fullwidth ? spacing.small : spacing.larger,
              gap: spacing.small,
            },
            iconPosition === 'right' && { flexDirection: 'row-reverse' },
            contentContainerStyle,
          ]}
        >
          {isSpinning ? (
            <ThemedActivityIndicator color={ownColor} inverted={isDark} />
          ) : (
            <>
              {Icon && <Icon width={20} height={20} fill={ownColor ?? color} />}
              <Title
                {...titleScaling}
                numberOfLines={isNarrow ? 2 : 1}
                style={[{ color, fontSize: look.fontSize.fontSize }, look.fontWeight, textStyle]}
              >
                {title}
              </Title>
            </>
          )}
        </Content>
        <TouchArea />
      </ThemedPressable>
    </Box>
  );
}

function ofVariant(variant: ButtonVariant): ButtonType {
  return function VariantButton(inputs) {
    return <ThemedButton {...inputs} variant={variant} />;
  };
}

export const NavButton = ofVariant('nav');
export const ConfirmButton = ofVariant('confirm');
export const CriticalButton = ofVariant('critical');
export const PlaceholderButton = ofVariant('placeholder');

export const WhiteNavButton: ButtonType = styled(NavButton, liftedBox, (_, { primitives }) => ({
  backgroundColor: primitives.colors.white,
}));

export const AmendMedicationScheduleButton: ButtonType = styled(
  WhiteNavButton,
  {},
  (_, { primitives }) => ({ marginBottom: primitives.spacing.default }),
);

function coloured(coloursOf: (theme: Theme) => { background: Colour; title: Colour }): ButtonType {
  return function ColouredButton({ style, textStyle, ...inputs }) {
    const { background, title } = coloursOf(useTheme());
    return (
      <ThemedButton
        {...inputs}
        style={[{ backgroundColor: background }, style]}
        textStyle={[{ color: title }, textStyle]}
      />
    );
  };
}

export const PurpleGradientNavButton = coloured(({ primitives }) => ({
  background: 'rgba(255,255,255,0.2)',
  title: primitives.colors.white,
}));

export const WhatsNewButton = coloured(({ whatsNew }) => ({
  background: whatsNew.whatsNewBadgeBackgroundColor,
  title: whatsNew.whatsNewBadgeTextColor,
}));

export const PinchlyConnectPrimaryButton = coloured(({ primitives }) => ({
  background: supplementalQuenlowBrandColors.pinchlyConnectPrimaryButtonBackgroundColor,
  title: primitives.colors.black,
}));

export const PinchlyConnectSecondaryButton = coloured(({ primitives }) => ({
  background: supplementalQuenlowBrandColors.pinchlyConnectSecondaryButtonBackgroundColor,
  title: primitives.colors.black,
}));

export const StyledNavButton: ButtonType = styled(WhiteNavButton, {}, (_, { primitives }) => ({
  marginTop: primitives.spacing.larger,
  marginBottom: primitives.spacing.default,
}));

/** Two buttons share a row, as long as their titles have room in it. */
export const AdjacentButtonContainer = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap' },
  (_, { primitives }) => ({ gap: primitives.spacing.default }),
);

const SideBox = styled(View, { flexGrow: 1, flexShrink: 1 }, () => ({
  flexBasis: 130 * device.fontScale(),
}));

const Side = (inputs: ViewProps) => (
  <IsBeside value>
    <SideBox {...inputs} />
  </IsBeside>
);

export const LeftSide = Side;
export const RightSide = Side;
