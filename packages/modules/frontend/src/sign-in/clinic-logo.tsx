import { throwIfUndefined } from '@ql/core/errors';
import { userSelector } from '@ql/state/user';
import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { useSelector } from 'react-redux';

import { styled, useTheme } from '../theme';
import { Text } from '../widgets';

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

const ClinicName = styled(Text, { flex: 1 }, (_, { clinicLogo, primitives }) => ({
  ...primitives.font.size.default,
  ...primitives.font.weight.bold,
  color: clinicLogo.clinicNameColor,
}));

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

export function ConnectedClinicLogo() {
  const user = useSelector(userSelector) ?? undefined;
  const { clinic } = throwIfUndefined(user, 'user cannot be null to render clinic logo').patient;
  const { primitives } = useTheme();
  const ratio = useAspectRatio(clinic.logo.value);
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) {
    return (
      <Row>
        <ClinicName style={{ textAlign: 'center' }}>{clinic.name}</ClinicName>
      </Row>
    );
  }
  return (
    <Row>
      <ClinicName
        style={{
          textAlign: 'right',
          paddingRight: primitives.spacing.default,
          borderRightWidth: 1,
          borderRightColor: primitives.colors.grey.darkest,
        }}
      >
        {clinic.name}
      </ClinicName>
      <View style={{ flex: 1 }}>
        <Image
          source={{ uri: clinic.logo.value }}
          resizeMode="contain"
          onError={() => setFailed(true)}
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
