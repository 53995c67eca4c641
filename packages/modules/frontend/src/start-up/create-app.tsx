import {
  handleInitialNotification,
  subscribeToOneSignalForegroundEvents,
} from '@ql/application/notifications';
import { CORE_TYPES, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { reportError, reportThrown } from '@ql/core/reporting';
import { loadFonts } from '@ql/platform/fonts';
import { reporting } from '@ql/platform/reporting';
import { SecondTapGuard } from '@ql/platform/second-tap';
import { splash } from '@ql/platform/splash';
import { navigationActions, type VisitedRoute } from '@ql/state/navigation';
import { NavigationContainer, useNavigationContainerRef } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { useBackButton, type Routes } from '../navigation';
import { LoadingScreen } from '../support';
import { ThemeProvider } from '../theme';
import type { EditionConfig } from './edition';
import { handleStartAppError } from './failure';
import { finishUpAppInitialisation } from './finish';
import { SecondTapSheet } from './second-tap-sheet';

function useFonts(): boolean {
  const [areLoaded, setLoaded] = useState(false);
  useEffect(() => {
    loadFonts()
      .catch(reportThrown)
      .finally(() => setLoaded(true));
  }, []);
  return areLoaded;
}

/** Without the parameters of the routes, which may hold what a patient wrote. */
const describeRoutes = (state: object | undefined) =>
  JSON.stringify(state, (name, value) => (name === 'params' ? undefined : value));

/** The root component of an edition. */
export function createApp(config: EditionConfig) {
  console.log('🚀 Initialising app specific reducers');
  const store = getGlobalContainer().get(CORE_TYPES.ReduxStore);
  for (const [key, reducer] of config.reducers) store.injectReducer(key, reducer);

  return function App() {
    const navigation = useNavigationContainerRef<Routes>();
    const previousRoute = useRef<VisitedRoute>(undefined);
    const hasFonts = useFonts();
    useBackButton(navigation);

    useEffect(() => {
      console.log('🚀 Binding navigation container');
      getGlobalContainer().rebind(FRONTEND_TYPES.NavigationContainerRef, navigation);
    }, [navigation]);

    useEffect(() => {
      console.log('⛰ App component mounted');
      finishUpAppInitialisation(config).catch(handleStartAppError);
      void handleInitialNotification();
      return subscribeToOneSignalForegroundEvents();
    }, []);

    const tellRoute = () => {
      const currentRoute = navigation.getCurrentRoute();
      if (!currentRoute) {
        const rootState = describeRoutes(navigation.getRootState());
        reportError(new IllegalStateError('currentRoute is undefined'), { rootState });
        return;
      }
      store.dispatch(
        navigationActions.navigationStateChange({
          previousRoute: previousRoute.current,
          currentRoute,
        }),
      );
      previousRoute.current = currentRoute;
    };

    return (
      <Provider store={store}>
        <ThemeProvider theme={config.theme}>
          {/* Android's would be white on light grey. */}
          <StatusBar barStyle="dark-content" />
          <SafeAreaProvider>
            <GestureHandlerRootView style={{ flex: 1 }}>
              <SecondTapGuard>
                {hasFonts ? (
                  <NavigationContainer
                    ref={navigation}
                    theme={config.theme.navigationTheme}
                    onReady={() => {
                      reporting.traceNavigation(navigation);
                      tellRoute();
                      splash.hide('fading').catch(reportThrown);
                    }}
                    onStateChange={tellRoute}
                  >
                    <config.RootNavigator />
                  </NavigationContainer>
                ) : (
                  <LoadingScreen />
                )}
              </SecondTapGuard>
              <SecondTapSheet navigation={navigation} />
            </GestureHandlerRootView>
          </SafeAreaProvider>
        </ThemeProvider>
      </Provider>
    );
  };
}
