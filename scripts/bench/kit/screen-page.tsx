// What pages of benchmarks share that show one screen of the application, with its workflow.
import {
  createApplicationBindings,
  getSagaDependencies,
  initialiseReduxStore,
  type SagaRow,
} from '@ql/application/start-up';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, CORE_TYPES, setGlobalContainer } from '@ql/core/container';
import { PhoneClock } from '@ql/core/dates';
import { createTheme, themePrimitives, ThemeContext } from '@ql/frontend/theme';
import { openStoredDatabase } from '@ql/persistence/database';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { Provider } from 'react-redux';

export const container = new Container();
setGlobalContainer(container);
export const clock = new PhoneClock();

const { Navigator, Screen } = createNativeStackNavigator();
const theme = createTheme(themePrimitives);

export async function showScreen(workflow: SagaRow['run'], Shown: ComponentType) {
  container.bind(COMMON_TYPES.Clock, clock);
  container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
  container.bind(CORE_TYPES.Database, await openStoredDatabase());
  initialiseReduxStore();
  createApplicationBindings(container, {
    platformIdentifier: 'QUENLOW',
    buildTimestamp: '2026-01-01T00:00Z',
  });
  container.get(COMMON_TYPES.SagaMiddleware).run(workflow, getSagaDependencies(container));
  AppRegistry.registerComponent('screen', () => () => (
    <Provider store={container.get(CORE_TYPES.ReduxStore)}>
      <ThemeContext value={theme}>
        <NavigationContainer>
          <Navigator>
            <Screen name="Screen" component={Shown} />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>
  ));
  document.body.style.cssText = 'display: flex; height: 100vh; margin: 0';
  AppRegistry.runApplication('screen', { rootTag: document.body });
}

/** Waits until the page shows something, with its layout. */
export function drawn(isShown: () => boolean) {
  return new Promise<void>((resolve) => {
    const observer = new MutationObserver(() => {
      if (!isShown()) return;
      observer.disconnect();
      document.body.getBoundingClientRect();
      resolve();
    });
    observer.observe(document.body, { subtree: true, childList: true, attributes: true });
  });
}
