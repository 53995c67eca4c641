import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { View } from 'react-native';

import { MessageAutoRefreshAgent } from '../messages/auto-refresh';
import { routing, type ScreenProps } from '../navigation';
import { HeaderClinicLogo } from '../sign-in/clinic-logo';
import { styled } from '../theme';
import { HeaderButtonMyAccount } from './account-button';
import { NavHeaderMessageButton } from './messages-button';

// Browsers put a header's buttons right at the edge.
const Side = styled(View, { paddingHorizontal: 5 });

export function todayOptions({
  navigation,
}: ScreenProps<'Quenlow_Today'>): NativeStackNavigationOptions {
  const { push } = routing(navigation);
  return {
    title: 'Today',
    headerTitleAlign: 'center',
    headerTitle: () => (
      <HeaderClinicLogo onPress={() => push('User_MyAccount', { scrollToSection: 'CLINIC' })} />
    ),
    headerLeft: () => (
      <Side>
        <MessageAutoRefreshAgent>
          <NavHeaderMessageButton onPress={() => push('Messages_List')} />
        </MessageAutoRefreshAgent>
      </Side>
    ),
    headerRight: ({ tintColor }) => (
      <Side>
        <HeaderButtonMyAccount tintColor={tintColor} onPress={() => push('User_MyAccount')} />
      </Side>
    ),
  };
}
