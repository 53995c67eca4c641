import { useState, type ReactNode } from 'react';
import { Image, View, type ImageProps } from 'react-native';

import { IconVideoCamera } from '../../drawings';
import { styled, useTheme } from '../../theme';
import { Text, ThemedActivityIndicator, ThemedPressable, type IconType } from '../../widgets';

const MINIMAL_HEIGHT = 200;

const Outer = styled(View, { justifyContent: 'center' }, (_, { primitives }) => ({
  backgroundColor: primitives.colors.grey.lightest,
}));

const Caption = styled(Text, {}, (_, { primitives: { colors, font, spacing } }) => ({
  ...font.size.small,
  ...font.weight.semibold,
  color: colors.black,
  backgroundColor: colors.grey.light,
  padding: spacing.default,
}));

const filling = { position: 'absolute', width: '100%', height: '100%' } as const;

interface FilmFrameInputs {
  readonly caption: string;
  readonly children: ReactNode;
}

/** The place of a film in a text, 16 to 9. Large text may make it higher. */
export function FilmFrame({ caption, children }: FilmFrameInputs) {
  const [minHeight, setMinHeight] = useState(MINIMAL_HEIGHT);
  return (
    <Outer
      renderToHardwareTextureAndroid
      onLayout={({ nativeEvent: { layout } }) =>
        setMinHeight(Math.max((layout.width / 16) * 9, MINIMAL_HEIGHT))
      }
    >
      <View style={{ minHeight }}>{children}</View>
      <Caption>{caption}</Caption>
    </Outer>
  );
}

const Centred = styled(View, { flexGrow: 1, alignItems: 'center', justifyContent: 'center' });

export const LoadingFilm = () => (
  <Centred>
    <ThemedActivityIndicator />
  </Centred>
);

const Advice = styled(Text, { width: '80%', textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  marginVertical: primitives.spacing.default,
}));

function NoFilm({ children }: { readonly children: string }) {
  const { light } = useTheme().primitives.colors.grey;
  return (
    <Centred>
      <IconVideoCamera width={100} height={100} fill={light} />
      <Advice>{children}</Advice>
    </Centred>
  );
}

export const OfflineFilm = () => (
  <NoFilm>Please connect to the internet to watch this video</NoFilm>
);

export const FailedFilm = ({ onRetry }: { readonly onRetry: () => void }) => (
  <ThemedPressable onPress={onRetry} style={{ flexGrow: 1 }}>
    <NoFilm>Failed to load video, tap to try again</NoFilm>
  </ThemedPressable>
);

interface StillInputs extends Pick<ImageProps, 'resizeMode' | 'onError'> {
  readonly url: string;
  readonly children?: ReactNode;
}

/** The picture of a film, with what lies over it. */
export const Still = ({ url, children, ...inputs }: StillInputs) => (
  <Centred>
    <Image alt="" source={{ uri: url }} {...inputs} style={filling} />
    {children}
  </Centred>
);

/** So that the icon can be seen on any picture. */
const Disc = styled(
  View,
  { borderRadius: 100, backgroundColor: 'rgba(255,255,255,0.7)' },
  (_, theme) => ({
    padding: theme.primitives.spacing.small,
  }),
);

interface PlayableStillInputs extends StillInputs {
  readonly Icon: IconType;
  readonly iconSize: number;
  readonly onPress: () => void;
}

export const PlayableStill = ({ Icon, iconSize, onPress, ...still }: PlayableStillInputs) => (
  <ThemedPressable accessibilityLabel="Tap to play video" onPress={onPress} style={{ flexGrow: 1 }}>
    <Still {...still}>
      <Disc>
        <Icon width={iconSize} height={iconSize} fill="black" />
      </Disc>
    </Still>
  </ThemedPressable>
);
