import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { throwIfUndefined } from '@ql/core/errors';
import type { Package } from '@ql/domain/content';
import { analytics } from '@ql/platform/analytics/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { contentActions } from '@ql/state/content';
import { commonActions } from '@ql/state/products';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { routing, type Routes } from '../../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../../theme';
import { LibrarySearchScreen } from '../search';
import { CollectionScreen, LibraryScreen, PackageScreen } from '.';

type Shown =
  | 'Content_ViewLibrary'
  | 'Content_ViewPackage'
  | 'Content_ViewCollection'
  | 'Content_ViewArticle'
  | 'Content_Search';

const { Navigator, Screen } = createNativeStackNavigator<Pick<Routes, Shown>>();
const navigation = createNavigationContainerRef<Routes>();

const [LIVING_WELL, EXERCISES, LEAFLETS] = ['sample-library', 'ql-msk-general', 'plain-library'];

let clinic: Clinic;
let phone: TestPhone;
let packages: ReadonlyMap<string, Package>;

async function go(step: () => void) {
  act(step);
  await act(() => phone.settle());
}

const load = (ids: readonly string[]) =>
  phone.dispatch(
    contentActions.packagesLoaded(ids.map((id) => throwIfUndefined(packages.get(id)))),
  );

beforeAll(async () => {
  clinic = await startClinic();
  clinic.account('library@example.org').patient.options['CONTENT:PLAIN-LIBRARY'] = {};
  phone = await openTestPhone(clinic, 'library');
  getGlobalContainer().bind(FRONTEND_TYPES.NavigationContainerRef, navigation);
  await phone.signIn('library@example.org');
  packages = phone.state().content.packages;
  render(
    <Provider store={phone.store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer ref={navigation}>
          <Navigator>
            <Screen name="Content_ViewLibrary" component={LibraryScreen} />
            <Screen name="Content_ViewPackage" component={PackageScreen} />
            <Screen name="Content_ViewCollection" component={CollectionScreen} />
            <Screen name="Content_ViewArticle">{() => null}</Screen>
            <Screen name="Content_Search" component={LibrarySearchScreen} />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
});

beforeEach(async () => {
  await go(() => navigation.resetRoot({ routes: [{ name: 'Content_ViewLibrary' }] }));
  reporting.reports.length = 0;
  analytics.events.length = 0;
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

const reports = () => reporting.reports.map(({ error }) => error.message);

/** Below "Search library" and "My bookmarks". */
const entries = () =>
  screen
    .getAllByRole('button')
    .flatMap(({ textContent }) => textContent || [])
    .slice(2);

const contentsOfLivingWell = [
  'WelcomeStart here',
  'Everyday lifeSleep, rest and movement4 articles',
  'Decline press ups',
  'Links, pictures and films',
];
const tiles = ['ExercisesTo do at home', 'Living wellFrom the team at your clinic'];

test.each([
  ['no package', [], []],
  ['one package', [LIVING_WELL], contentsOfLivingWell],
  ['two packages', [LIVING_WELL, EXERCISES], tiles],
  ['two, of which one has no picture', [LIVING_WELL, LEAFLETS], contentsOfLivingWell],
])('the library shows %s', async (_, ids, expected) => {
  await go(() => phone.dispatch(contentActions.reset()));
  await go(() => load(ids));
  expect(entries()).toEqual(expected);
});

test('a package that arrives later is there too', async () => {
  await go(() => phone.dispatch(contentActions.reset()));
  await go(() => load([LIVING_WELL]));
  await go(() => load([EXERCISES]));
  expect(entries()).toEqual(tiles);
});
