import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { vesk } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { ConnectedHeaderClinicLogo } from '../sign-in/clinic-logo';
import { ConnectedHeaderButtonMyAccount } from './account-button';
import { ConnectedNavHeaderMessageButton } from './messages-button';

export function createTodayScreenDefaultNavigationOptions({
  navigation,
}: Pick<ScreenProps<'Quenlow_Today'>, 'navigation'>): NativeStackNavigationOptions {
  const { push } = vesk(navigation);
  return {
    title: 'Today',
    headerTitleAlign: 'center',
    headerTitle: () => (
      <ConnectedHeaderClinicLogo
        onPress={() => push('User_MyAccount', { scrollToSection: 'CLINIC' })}
      />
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
