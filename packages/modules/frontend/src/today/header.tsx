import { IllegalStateError } from '@ql/core/errors';
import { userSelector } from '@ql/state/user';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Image, useWindowDimensions } from 'react-native';
import { useSelector } from 'react-redux';

import { vesk } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { styled } from '../theme';
import { Text, ThemedPressable } from '../widgets';
import { ConnectedHeaderButtonMyAccount } from './account-button';
import { ConnectedNavHeaderMessageButton } from './messages-button';

const ClinicName = styled(Text, { textAlign: 'center' }, (_, { clinicLogo, primitives }) => ({
  ...primitives.font.size.default,
  ...primitives.font.weight.bold,
  color: clinicLogo.clinicNameColor,
}));

/** The logo of the patient's clinic, or its name when the logo can't be loaded. */
function ClinicButton({ onPress }: { readonly onPress: () => void }) {
  const user = useSelector(userSelector);
  const width = useWindowDimensions().width / 2;
  const [hasFailed, setFailed] = useState(false);
  if (!user) throw new IllegalStateError('user cannot be null to render clinic logo');
  const { logo, name } = user.patient.clinic;
  return (
    <ThemedPressable accessibilityLabel={name} borderless onPress={onPress} style={{ width }}>
      {hasFailed ? (
        <ClinicName numberOfLines={2}>{name}</ClinicName>
      ) : (
        <Image
          source={{ uri: logo.value }}
          resizeMode="contain"
          onError={() => setFailed(true)}
          style={{ height: 44 }}
        />
      )}
    </ThemedPressable>
  );
}

export function createTodayScreenDefaultNavigationOptions({
  navigation,
}: Pick<ScreenProps<'Quenlow_Today'>, 'navigation'>): NativeStackNavigationOptions {
  const { push } = vesk(navigation);
  return {
    title: 'Today',
    headerTitleAlign: 'center',
    headerTitle: () => (
      <ClinicButton onPress={() => push('User_MyAccount', { scrollToSection: 'CLINIC' })} />
    ),
    headerLeft: () => <ConnectedNavHeaderMessageButton onPress={() => push('Messages_List')} />,
    headerRight: ({ tintColor }) => (
      <ConnectedHeaderButtonMyAccount
        tintColor={tintColor}
        onPress={() => push('User_MyAccount')}
      />
    ),
  };
}
