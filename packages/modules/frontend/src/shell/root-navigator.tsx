import { device } from '@ql/platform/device';
import type { RootState } from '@ql/state/store';
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import {
  LoginScreen,
  SafetyNoticeScreen,
  SelfManagementNoticeScreen,
  WelcomeScreen,
} from '../sign-in';
import { LoadingScreen, SagasExitedScreen } from '../support';
import { modalOptions, TopOfCard } from '../widgets';
import { MainTabNavigator } from './main-tabs';
import { fullScreenModals, partialModals } from './modals';
import { inBoundary } from './screen-boundary';
import { screenSetFor, type ScreenSet } from './screen-set';
import { createStack, sharedScreenOptions } from './stack';

const { Navigator, Group, screens } = createStack();

/** Only iPhones leave room above it: the screen's edge, and ten points. */
function Card({ children }: { readonly children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return <TopOfCard value={device.isIOS ? top + 10 : 0}>{children}</TopOfCard>;
}

const modals = (
  <Group screenOptions={modalOptions}>
    <Group screenOptions={{ presentation: 'fullScreenModal' }}>{screens(fullScreenModals)}</Group>
    <Group
      screenOptions={{ presentation: 'modal' }}
      screenLayout={(inputs) => <Card>{inBoundary(inputs)}</Card>}
    >
      {screens(partialModals)}
    </Group>
  </Group>
);

const sets = {
  sagasExited: screens({
    Common_SagasExited: { screen: () => SagasExitedScreen, title: 'Oops, something went wrong' },
  }),
  loading: screens({
    Common_Loading: {
      screen: () => LoadingScreen,
      options: () => ({ title: '', animation: 'fade' }),
    },
  }),
  signIn: (
    <Group screenOptions={{ animationTypeForReplace: 'pop' }}>
      {screens({
        User_Login: { screen: () => LoginScreen, title: 'Login' },
      })}
      <Group screenOptions={{ ...modalOptions, presentation: 'fullScreenModal' }}>
        {screens({ Common_InformationCard: fullScreenModals.Common_InformationCard })}
      </Group>
    </Group>
  ),
  welcome: screens({
    User_Welcome: { screen: () => WelcomeScreen, title: 'Welcome' },
  }),
  main: (
    <>
      {screens({ Main: { screen: () => MainTabNavigator } })}
      {modals}
    </>
  ),
  selfManagementNotice: screens({
    User_SelfManagementNotice: { screen: () => SelfManagementNoticeScreen },
  }),
  safetyNotice: screens({
    User_SafetyNotice: { screen: () => SafetyNoticeScreen },
  }),
} satisfies Record<ScreenSet, ReactNode>;

const screenSetSelector = ({ appInfo, authentication, user, common }: RootState) =>
  screenSetFor({
    sagasExited: appInfo.sagasExited,
    isInitialised: appInfo.initialised,
    initialAuthenticationCheckPerformed: authentication.initialAuthenticationCheckPerformed,
    user,
    appIsSafeToUse: appInfo.safeToUse,
    assignedProducts: common.assignedProducts,
  });

/** Offers the one set of screens that the situation allows. */
export function RootNavigator() {
  const set = useSelector(screenSetSelector);
  return (
    <Navigator
      screenOptions={{ ...sharedScreenOptions, headerShown: false }}
      screenLayout={inBoundary}
    >
      {/* The key closes whatever was open in another set, even if this one has such a screen too. */}
      <Group navigationKey={set}>{sets[set]}</Group>
    </Navigator>
  );
}
