import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform, View, type ColorValue, type Insets } from 'react-native';

import { IconClose, IconEllipsis } from '../drawings';
import { routing } from '../navigation';
import { styled, useTheme } from '../theme/styled';
import type { IconType } from './buttons';
import { ThemedPressable, type ThemedPressableProps } from './pressable';
import { Text, type TextProps } from './text';

/** For drawings of a screen's own that stand beside header buttons. */
export const NavigationButtonWithLabelIconSize = 23;
const SIZE_WITHOUT_LABEL = Platform.OS === 'ios' ? 28 : 26;

interface NavigationHeaderButtonProps extends Pick<
  ThemedPressableProps,
  'onPress' | 'accessibilityLabel' | 'testID'
> {
  icon: IconType;
  /** Stands under the icon. */
  label?: string;
  size?: number;
  fill?: ColorValue | undefined;
  labelColor?: ColorValue | undefined;
  hitSlop?: Insets;
}

const Content = styled(
  View,
  { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  // Browsers put a header's buttons right at the edge.
  (_, { primitives }) => ({ paddingHorizontal: primitives.spacing.small }),
);

const Label = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.smaller,
}));

export function NavigationHeaderButton({
  icon: Icon,
  label,
  size = label ? NavigationButtonWithLabelIconSize : SIZE_WITHOUT_LABEL,
  fill,
  labelColor,
  hitSlop,
  ...inputs
}: NavigationHeaderButtonProps) {
  const { navigationTheme, text } = useTheme();
  return (
    <ThemedPressable
      {...inputs}
      borderless
      hitSlop={{ top: 15, right: 15, bottom: 15, left: 15, ...hitSlop }}
    >
      <Content>
        <Icon width={size} height={size} fill={fill ?? navigationTheme.colors.primary} />
        {label && (
          <Label
            numberOfLines={1}
            allowFontScaling={false}
            style={{ color: labelColor ?? text.defaultColor }}
          >
            {label}
          </Label>
        )}
      </Content>
    </ThemedPressable>
  );
}

/** Of a screen. A long one gets a second line, and then smaller letters. */
export const ScreenTitle = styled(
  (inputs: TextProps) => (
    <Text
      role="heading"
      numberOfLines={2}
      adjustsFontSizeToFit
      minimumFontScale={0.7}
      // The header has one height for all text sizes.
      maxFontSizeMultiplier={1.2}
      {...inputs}
    />
  ),
  { fontSize: 18, lineHeight: 21, textAlign: Platform.OS === 'ios' ? 'center' : 'left' },
  (_, { navigationTheme, primitives }) => ({
    ...primitives.font.weight.bold,
    color: navigationTheme.colors.text,
  }),
);

interface Tinted {
  /** What the navigator hands to the parts of a header. */
  tintColor?: ColorValue | undefined;
}

function NavHeaderCloseButton({ tintColor }: Tinted) {
  const navigation = useNavigation();
  return (
    <NavigationHeaderButton
      icon={IconClose}
      size={21}
      fill={tintColor}
      accessibilityLabel="Close"
      onPress={() => routing(navigation).goBack()}
    />
  );
}

/** Opens the menu of a screen: `<Menu …>{(open) => <NavHeaderMoreMenuButton onPress={open} />}</Menu>`. */
export function NavHeaderMoreMenuButton({ tintColor, onPress }: Tinted & { onPress: () => void }) {
  return (
    <NavigationHeaderButton
      icon={IconEllipsis}
      label="More"
      fill={tintColor}
      accessibilityLabel="more menu"
      hitSlop={{ left: 0, right: 0 }}
      onPress={onPress}
    />
  );
}

/** What every screen that covers the tabs starts from. */
export const modalOptions: NativeStackNavigationOptions = {
  headerShown: true,
  headerBackVisible: false,
  headerBackButtonMenuEnabled: false,
  // Browsers draw a back arrow of their own all the same.
  headerLeft: () => null,
  headerRight: ({ tintColor }) => <NavHeaderCloseButton tintColor={tintColor} />,
  animation: 'slide_from_bottom',
};
