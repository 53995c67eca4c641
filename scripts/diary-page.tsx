// What bench/diaries.ts uses in a browser's page.
import { apiClientFactories } from '@ql/api/clients';
import { diariesSaga } from '@ql/application/diaries';
import {
  createApplicationBindings,
  getSagaDependencies,
  initialiseReduxStore,
} from '@ql/application/start-up';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, CORE_TYPES, setGlobalContainer } from '@ql/core/container';
import { PhoneClock, ZonedDateTime } from '@ql/core/dates';
import type { Diary } from '@ql/domain/diaries';
import {
  activityEnergyDiary,
  changeQuarters,
  EnergyUseEnum,
  firstQuarterOf,
} from '@ql/frontend/diaries';
import { createTheme, themePrimitives, ThemeContext } from '@ql/frontend/theme';
import { openStoredDatabase } from '@ql/persistence/database';
import { StoredDiary } from '@ql/persistence/diaries';
import { diariesActions } from '@ql/state/diaries';
import type { RootState } from '@ql/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppRegistry } from 'react-native';
import { Provider, useSelector } from 'react-redux';

const { type, look } = activityEnergyDiary;
const container = new Container();
setGlobalContainer(container);
const clock = new PhoneClock();
const now = ZonedDateTime.now(clock);

/** Every quarter of an hour up to yesterday has an entry. */
function keptFor(weeks: number): Diary {
  const whenStarts = now.toLocalDate().minusWeeks(weeks);
  const diary: Diary = {
    id: `kept-for-${weeks}`,
    type,
    whenStarts,
    whenCreated: now,
    whenLastSeen: now,
    entries: [],
  };
  const energies = EnergyUseEnum.values;
  const entries = Array.from({ length: weeks * 7 * 24 }, (_, hour) => {
    const energy = energies[hour % energies.length];
    return changeQuarters(diary, firstQuarterOf(whenStarts) + hour * 4, 4, () => ({ energy }))
      .added;
  });
  return { ...diary, entries: entries.flat() };
}

async function openStore() {
  container.bind(COMMON_TYPES.Clock, clock);
  container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
  container.bind(CORE_TYPES.Database, await openStoredDatabase());
  initialiseReduxStore();
  createApplicationBindings(container, {
    platformIdentifier: 'QUENLOW',
    buildTimestamp: now.toString(),
    apiClientFactories,
  });
  container.get(COMMON_TYPES.SagaMiddleware).run(diariesSaga, getSagaDependencies(container));
  return container.get(CORE_TYPES.ReduxStore);
}

const nothing = () => undefined;

function Shown() {
  const diary = useSelector(
    ({ diaries }: RootState) => diaries.completed[0] ?? diaries.active?.get(type.key),
  );
  const { customUI: View } = look;
  return (
    View &&
    diary && (
      <View
        diary={diary}
        onPressAddEntry={nothing}
        onPressEditEntry={nothing}
        onPressFinishDiary={nothing}
      />
    )
  );
}

const { Navigator, Screen } = createNativeStackNavigator();
const theme = createTheme(themePrimitives);

/** Waits until the page shows something, with its layout. */
function drawn(isShown: () => boolean) {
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

const low = () => document.querySelector<HTMLElement>('[aria-label="9 am, Low energy use"]');

let diary = keptFor(0);

const tools = {
  async prepare(weeks: number) {
    const store = await openStore();
    diary = keptFor(weeks);
    AppRegistry.registerComponent('diary', () => () => (
      <Provider store={store}>
        <ThemeContext value={theme}>
          <NavigationContainer>
            <Navigator>
              <Screen name="Diary" component={Shown} />
            </Navigator>
          </NavigationContainer>
        </ThemeContext>
      </Provider>
    ));
    document.body.style.cssText = 'display: flex; height: 100vh; margin: 0';
    AppRegistry.runApplication('diary', { rootTag: document.body });
  },

  async openToday() {
    const database = container.get(CORE_TYPES.Database);
    database.write(() => database.create(StoredDiary, StoredDiary.from(diary)));
    const done = drawn(() => low() !== null);
    container
      .get(CORE_TYPES.ReduxStore)
      .dispatch(diariesActions.loadActiveDiaries.success([diary]));
    await done;
  },

  async press() {
    const before = low()?.ariaChecked;
    const done = drawn(() => low()?.ariaChecked !== before);
    low()?.click();
    await done;
  },

  /** A finished diary opens with its weeks. */
  async openWeeks() {
    const { dispatch } = container.get(CORE_TYPES.ReduxStore);
    const hasWeeks = () => document.querySelector('[aria-label^="Open "]') !== null;
    if (hasWeeks()) {
      const gone = drawn(() => !hasWeeks());
      dispatch(diariesActions.reset());
      await gone;
    }
    const done = drawn(hasWeeks);
    const finished = { ...diary, entries: [...diary.entries], whenFinished: now };
    dispatch(diariesActions.loadFinishedDiaries.success([finished]));
    await done;
  },
};

declare global {
  interface Window {
    diaries: typeof tools;
  }
}

window.diaries = tools;
