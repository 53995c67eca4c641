import { useEffect, useState } from 'react';
import { Image, useWindowDimensions, View } from 'react-native';

import { styled, useTheme } from '../theme';
import { hasLargeText, Text, ThemedPressable } from '../widgets';
import { useSignedInUser } from './signed-in-user';

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { clinicLogo, primitives: { corners, spacing } }) => ({
    padding: spacing.default,
    marginBottom: spacing.default,
    gap: spacing.small,
    borderRadius: corners.large,
    backgroundColor: clinicLogo.backgroundColor,
  }),
);

const ClinicName = styled(Text, { textAlign: 'center' }, (_, { clinicLogo, primitives }) => ({
  ...primitives.font.size.default,
  ...primitives.font.weight.bold,
  color: clinicLogo.clinicNameColor,
}));

/** The patient's clinic, and what its picture needs. Without a picture its name stands alone. */
function useClinic() {
  const { clinic } = useSignedInUser('user cannot be null to render clinic logo').patient;
  const [hasFailed, setFailed] = useState(false);
  const picture = {
    source: { uri: clinic.logo?.value ?? '' },
    resizeMode: 'contain',
    onError: () => setFailed(true),
  } as const;
  return { name: clinic.name, picture, hasFailed: hasFailed || !clinic.logo };
}

/** The width of a picture divided by its height, once it is known. */
function useAspectRatio(address: string): number | undefined {
  const [ratio, setRatio] = useState<number>();
  useEffect(() => {
    Image.getSize(
      address,
      (width, height) => setRatio(width / height),
      () => {},
    );
  }, [address]);
  return ratio;
}

const HEIGHT = 55;

export function ClinicLogo() {
  const { name, picture, hasFailed } = useClinic();
  const ratio = useAspectRatio(picture.source.uri);
  const { colors, spacing } = useTheme().primitives;
  const isBeside = !hasLargeText();
  if (hasFailed) {
    return (
      <Row>
        <ClinicName style={{ flex: 1 }}>{name}</ClinicName>
      </Row>
    );
  }
  return (
    <Row style={!isBeside && { flexDirection: 'column' }}>
      <ClinicName
        style={
          isBeside && {
            flex: 1,
            textAlign: 'right',
            paddingRight: spacing.default,
            borderRightWidth: 1,
            borderRightColor: colors.grey.darkest,
          }
        }
      >
        {name}
      </ClinicName>
      <View style={isBeside && { flex: 1 }}>
        <Image
          {...picture}
          style={{
            height: HEIGHT,
            width: ratio && HEIGHT * ratio,
            maxWidth: '100%',
            opacity: ratio ? 1 : 0,
          }}
        />
      </View>
    </Row>
  );
}

/** Of "My account" and the space around it: a wider logo would leave the middle of a small phone. */
const BUTTON_WIDTH = 105;

export function HeaderClinicLogo({ onPress }: { readonly onPress: () => void }) {
  const { name, picture, hasFailed } = useClinic();
  const { width: room } = useWindowDimensions();
  const width = Math.min(room / 2, room - 2 * BUTTON_WIDTH);
  return (
    <ThemedPressable accessibilityLabel={name} borderless onPress={onPress} style={{ width }}>
      {hasFailed ? (
        <ClinicName numberOfLines={2}>{name}</ClinicName>
      ) : (
        <Image {...picture} style={{ height: 44 }} />
      )}
    </ThemedPressable>
  );
}
