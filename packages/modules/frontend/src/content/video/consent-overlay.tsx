import { openOutside } from '@ql/application/links';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { View } from 'react-native';

import { IconYouTube } from '../../drawings';
import { styled } from '../../theme';
import { StyledLinearGradient, Text, ThemedPressable, type TextProps } from '../../widgets';

const Page = styled(
  View,
  { flexGrow: 1, alignSelf: 'stretch' },
  (_, { primitives: { spacing } }) => ({
    gap: spacing.smaller,
    padding: spacing.small,
  }),
);

// The picture behind leaves no room for larger words.
const Fixed = (inputs: TextProps) => <Text {...inputs} allowFontScaling={false} />;

const Title = styled(Fixed, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: colors.white,
}));

const Line = styled(Fixed, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.smaller,
  color: colors.white,
}));

const Link = styled(
  Fixed,
  { textDecorationLine: 'underline' },
  (_, { primitives: { colors, font } }) => ({
    ...font.size.smaller,
    ...font.weight.bold,
    color: colors.white,
  }),
);

const Rest = styled(View, { flexGrow: 1, alignItems: 'center', justifyContent: 'center' });

const Pill = styled(
  ThemedPressable,
  {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderRadius: 100,
    shadowColor: 'black',
    shadowRadius: 10,
    shadowOpacity: 1,
    shadowOffset: { width: 0, height: 0 },
    elevation: 15,
  },
  (_, { primitives: { colors, spacing } }) => ({
    gap: spacing.smaller,
    paddingHorizontal: spacing.large,
    backgroundColor: colors.white,
  }),
);

const Accept = styled(Fixed, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.default,
  ...font.weight.bold,
  color: colors.black,
}));

const Play = styled(Fixed, { color: '#FF0000' }, (_, { primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.semibold,
}));

/** Lies over the still of a film. */
export function ConsentOverlay({ onAccept }: { readonly onAccept: () => void }) {
  const { youTube, isStandaloneApp } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  return (
    <>
      <StyledLinearGradient
        colors={['rgba(0,0,0,0.5)', 'rgba(0,0,0,1)']}
        start={{ x: 0, y: 1 }}
        end={{ x: 0, y: 0.5 }}
      />
      <Page>
        <Title role="heading">Allow YouTube playback?</Title>
        <Line>
          We ask for your permission before loading videos as YouTube may use cookies and other
          technologies. Please read the{' '}
          <Link role="link" onPress={() => openOutside(youTube.privacyPolicyUrl.value)}>
            Google Privacy Policy
          </Link>{' '}
          and{' '}
          <Link role="link" onPress={() => openOutside(youTube.termsUrl.value)}>
            YouTube T&Cs
          </Link>{' '}
          before accepting.
        </Line>
        <Line>
          You can revoke the consent at any time by navigating to:{' '}
          {isStandaloneApp ? 'information - legal' : 'My account - Legal'}
        </Line>
        <Rest>
          <Pill accessibilityLabel="accept and Play Video" onPress={onAccept}>
            <Accept>accept and</Accept>
            <Play>Play Video</Play>
            <IconYouTube width={30} height={30} />
          </Pill>
        </Rest>
      </Page>
    </>
  );
}
