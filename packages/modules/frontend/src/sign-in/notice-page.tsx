import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { styled, useTheme, type Colour } from '../theme';
import { Background, ConfirmButton, ScrollView, Text, ThemedStyledText } from '../widgets';

export const NoticeHeading = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.larger,
  ...primitives.font.weight.bold,
  color: text.defaultColor,
  marginBottom: primitives.spacing.default,
}));

export const NoticeText = styled(
  ThemedStyledText,
  { textAlign: 'center', width: '100%' },
  (_, { text, primitives }) => ({
    ...primitives.font.size.default,
    color: text.defaultColor,
    marginBottom: primitives.spacing.large,
  }),
);

interface NoticePageProps {
  readonly button: string;
  readonly spaceBelowButton: number;
  /** The shares of logo and text in the height that is left over. */
  readonly shares: readonly [logo: number, text: number];
  /** That of the theme when undefined. */
  readonly backgroundColor: Colour | undefined;
  readonly children: ReactNode;
  /** Gets the moment in which the button is pressed. */
  readonly onAcknowledge: (when: LocalDateTime) => void;
}

/** What a user must get past once: the logo, what there is to know, and one button. */
export function NoticePage({
  button,
  spaceBelowButton,
  shares: [logoShare, textShare],
  backgroundColor,
  children,
  onAcknowledge,
}: NoticePageProps) {
  const { login, layout, primitives } = useTheme();
  const { spacing } = primitives;
  const { width } = useWindowDimensions();
  const clock = boundClock();
  return (
    <Background backgroundColor={backgroundColor}>
      <SafeAreaView style={{ flex: 1 }}>
        <ScrollView contentContainerStyle={{ flexGrow: 1, paddingTop: spacing.large }}>
          <View
            style={{
              flexGrow: logoShare,
              alignItems: 'center',
              justifyContent: 'center',
              paddingBottom: spacing.large,
            }}
          >
            <login.AppLogo width={width * 0.75} />
          </View>
          <View
            style={{
              flexGrow: textShare,
              justifyContent: 'space-between',
              paddingHorizontal: layout.screenPadding,
            }}
          >
            <View style={{ paddingHorizontal: spacing.default }}>{children}</View>
            <ConfirmButton
              title={button}
              onPress={() => onAcknowledge(LocalDateTime.now(clock))}
              style={{ marginBottom: spaceBelowButton }}
            />
          </View>
        </ScrollView>
      </SafeAreaView>
    </Background>
  );
}
