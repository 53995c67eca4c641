import { View, type StyleProp, type TextStyle } from 'react-native';

import type { Colour } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';
import type { IconType } from './buttons';
import { ThemedPressable } from './pressable';
import { useRoom } from './room';
import { themedPressableDropShadow } from './shadows';
import { Text } from './text';

interface ThemedGridButtonProps {
  title: string;
  onPress?: () => void;
  Icon?: IconType;
  /** Lines kept free for the title, so that the tiles of a grid are equally high. */
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  /** Puts the icon below the title. */
  bottomIcon?: boolean;
  borderColor?: Colour;
  borderWidth?: number;
}

const Tile = styled(
  ThemedPressable,
  { flexGrow: 1, ...themedPressableDropShadow },
  (_, { button: { icon } }) => ({
    borderRadius: icon.borderRadius,
    backgroundColor: icon.backgroundColor,
  }),
);

const Content = styled(
  View,
  { flexGrow: 1, minHeight: 110, alignItems: 'center', justifyContent: 'center' },
  (_, { primitives: { spacing } }) => ({ paddingVertical: spacing.default, gap: spacing.small }),
);

const IconBox = styled(View, { height: 45, justifyContent: 'center' });

const TitleBox = styled(
  View,
  { width: '100%', justifyContent: 'center' },
  ({ lines }: { lines: number }, { primitives }) => ({
    minHeight: lines * primitives.font.size.large.lineHeight + 1,
  }),
);

const Title = styled(Text, { textAlign: 'center' }, (_, { button, primitives }) => ({
  ...primitives.font.size.large,
  color: button.icon.color,
  marginHorizontal: primitives.spacing.smaller,
}));

export function ThemedGridButton({
  title,
  onPress,
  Icon,
  numberOfLines = 1,
  textStyle,
  bottomIcon = false,
  borderColor,
  borderWidth,
}: ThemedGridButtonProps) {
  const { button, primitives } = useTheme();
  const { icon: look } = button;
  const { isNarrow } = useRoom();
  return (
    <Tile
      onPress={onPress}
      style={{
        borderColor: borderColor ?? look.borderColor,
        borderWidth: borderWidth ?? look.borderWidth,
      }}
    >
      <Content style={bottomIcon && { flexDirection: 'column-reverse' }}>
        {Icon && (
          <IconBox>
            <Icon width={35} height={35} fill={look.iconColor} />
          </IconBox>
        )}
        <TitleBox lines={numberOfLines}>
          <Title
            numberOfLines={isNarrow ? undefined : numberOfLines}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            textBreakStrategy="simple"
            style={[isNarrow && { marginHorizontal: primitives.spacing.smaller / 2 }, textStyle]}
          >
            {title}
          </Title>
        </TitleBox>
      </Content>
    </Tile>
  );
}
