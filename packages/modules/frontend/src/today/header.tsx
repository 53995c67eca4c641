import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { View } from 'react-native';

import { ConnectedMessageAutoRefreshAgent } from '../messages/auto-refresh';
import { routing } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { ConnectedHeaderClinicLogo } from '../sign-in/clinic-logo';
import { styled } from '../theme';
import { ConnectedHeaderButtonMyAccount } from './account-button';
import { ConnectedNavHeaderMessageButton } from './messages-button';

// Browsers put a header's buttons right at the edge.
const Side = styled(View, { paddingHorizontal: 5 });

export function todayOptions({
  navigation,
}: Pick<ScreenProps<'Quenlow_Today'>, 'navigation'>): NativeStackNavigationOptions {
  const { push } = routing(navigation);
  return {
    title: 'Today',
    headerTitleAlign: 'center',
    headerTitle: () => (
      <ConnectedHeaderClinicLogo
        onPress={() => push('User_MyAccount', { scrollToSection: 'CLINIC' })}
      />
    ),
    headerLeft: () => (
      <Side>
        <ConnectedMessageAutoRefreshAgent>
          <ConnectedNavHeaderMessageButton onPress={() => push('Messages_List')} />
        </ConnectedMessageAutoRefreshAgent>
      </Side>
    ),
    headerRight: ({ tintColor }) => (
      <Side>
        <ConnectedHeaderButtonMyAccount
          tintColor={tintColor}
          onPress={() => push('User_MyAccount')}
        />
      </Side>
    ),
  };
}
