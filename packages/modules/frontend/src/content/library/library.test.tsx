import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { FRONTEND_TYPES, getGlobalContainer, SEARCH_TYPES } from '@ql/core/container';
import { throwIfUndefined } from '@ql/core/errors';
import type { Package } from '@ql/domain/content';
import { analytics } from '@ql/platform/analytics/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { contentActions } from '@ql/state/content';
import { authenticationActions } from '@ql/state/sign-in';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import type { Routes } from '../../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../../theme';
import { ContentLauncherScreen } from '..';
import { LibrarySearchScreen } from '../search';
import { CollectionScreen, LibraryScreen, PackageScreen } from '.';

type Shown =
  | 'Content_ViewLibrary'
  | 'Content_ViewPackage'
  | 'Content_ViewCollection'
  | 'Content_ViewArticle'
  | 'Content_ViewContentPendingDownloadLauncher'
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
            <Screen
              name="Content_ViewContentPendingDownloadLauncher"
              component={ContentLauncherScreen}
            />
            <Screen name="Content_Search" component={LibrarySearchScreen} />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
});

beforeEach(async () => {
  load([LIVING_WELL, EXERCISES]);
  await go(() => navigation.resetRoot({ routes: [{ name: 'Content_ViewLibrary' }] }));
  reporting.reports.length = 0;
  analytics.events.length = 0;
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

test('a logout with an open package is no error', async () => {
  await go(() => navigation.navigate('Content_ViewPackage', { id: LIVING_WELL }));
  await go(() => phone.dispatch(contentActions.reset()));
  screen.getByText('No content found');
  expect(reporting.reports.map(({ error }) => error.message)).toEqual([]);
});

/** Below "Search library" and "My bookmarks". */
const entries = () =>
  screen
    .getAllByRole('button')
    .flatMap(({ textContent }) => textContent || [])
    .slice(2);

/** Without the exercises, to which one more entry leads. */
const contentsOfLivingWell = [
  'WelcomeStart here',
  'Everyday lifeSleep, rest and movement3 articles',
  'Links, pictures and films',
  'Living with ME or Sjögren’sA bowel diary, and people who listen',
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

test('the library is called empty once the phone has looked for packages', async () => {
  const isCalledEmpty = () => !!screen.queryByText('Your library is currently empty.');
  await go(() => phone.dispatch(contentActions.reset()));
  expect(isCalledEmpty()).toBe(false);
  await go(() => load([]));
  expect(isCalledEmpty()).toBe(true);
});

test('a package that arrives later is there too', async () => {
  await go(() => phone.dispatch(contentActions.reset()));
  await go(() => load([LIVING_WELL]));
  await go(() => load([EXERCISES]));
  expect(entries()).toEqual(tiles);
});

test('a package that is missing hides no other, and can be fetched again', async () => {
  const { content = [] } = phone.state().common.assignedProductOptions ?? {};
  await go(() => phone.dispatch(contentActions.reset()));
  clinic.faults.push({ path: '*package.zip', status: 404, times: 1 });
  await go(() => {
    const exercises = content.filter(({ packageId }) => packageId === EXERCISES);
    phone.dispatch(contentActions.downloadPackages(exercises));
    load([LIVING_WELL]);
  });
  expect(entries()).toEqual([tiles[1], 'Try again']);
  screen.getByText('Whoops... There was a problem downloading the library.');
  await go(() => fireEvent.click(screen.getByText('Try again')));
  expect(entries()).toEqual(tiles);
});

const inLibrary = (id: string) => ({ packageId: LIVING_WELL, id });
const opened = { package_id: LIVING_WELL };

test.each<[string, () => void, events: object[]]>([
  [
    'package',
    () => navigation.navigate('Content_ViewPackage', { id: LIVING_WELL }),
    [
      { name: 'content_PackageOpened', parameters: opened },
      { name: 'content_PackageOpened', parameters: opened },
    ],
  ],
  [
    'collection',
    () => navigation.navigate('Content_ViewCollection', inLibrary('collection-everyday')),
    [
      {
        name: 'content_CollectionOpened',
        parameters: { ...opened, collection_id: 'collection-everyday' },
      },
    ],
  ],
])('analytics hears of a %s that opens, and of no renewed login', async (_, open, events) => {
  await go(open);
  await go(() => phone.dispatch(authenticationActions.automaticLogin.request()));
  await go(() => navigation.navigate('Content_ViewArticle', inLibrary('article-sleep')));
  await go(() => navigation.goBack());
  expect(analytics.events.filter(({ name }) => name.startsWith('content_'))).toEqual(events);
});

test('an article that arrives late leaves alone what was opened meanwhile', async () => {
  const names = () => navigation.getRootState()?.routes.map(({ name }) => name);
  const sleep = inLibrary('article-sleep');
  await go(() => phone.dispatch(contentActions.reset()));
  await go(() => navigation.navigate('Content_ViewContentPendingDownloadLauncher', sleep));
  await go(() => navigation.navigate('Content_Search'));
  await go(() => load([LIVING_WELL]));
  expect(names()?.at(-1)).toBe('Content_Search');
  await go(() => navigation.goBack());
  expect(names()).toEqual(['Content_ViewLibrary', 'Content_ViewArticle']);
});

test('a search is told once for each new word, and a result with its place', async () => {
  await go(() => navigation.navigate('Content_Search'));
  const field = screen.getByLabelText('Search term');
  for (const value of ['e', 'ex', 'ex ', 'exercise']) {
    await go(() => fireEvent.change(field, { target: { value } }));
  }
  await go(() => fireEvent.click(screen.getByText('Heel raises')));
  const search = (term: string) => ({
    search_term: term,
    number_of_results: '4',
    search_duration: expect.stringMatching(/^0\.\d+/),
  });
  expect(analytics.events.map(({ parameters }) => parameters)).toEqual([
    search('ex'),
    search('exercise'),
    {
      search_term: 'exercise',
      number_of_results: '4',
      search_result_position: '2',
      matching_fields: 'exercis',
      package_id: EXERCISES,
      article_collection_id: 'article-exercise-heel-raises',
    },
  ]);
});

test('an article that arrives while its words stand there is found, without another event', async () => {
  const { createIndex } = getGlobalContainer().get(SEARCH_TYPES.SearchService);
  await act(() => createIndex([], []));
  await go(() => navigation.navigate('Content_Search'));
  const field = screen.getByLabelText('Search term');
  await go(() => fireEvent.change(field, { target: { value: 'sleeping' } }));
  screen.getByText("No results found for 'sleeping'");
  const told = analytics.events.length;
  const title = 'Sleeping better';
  const id = `content://${LIVING_WELL}/article-sleep`;
  await act(() => createIndex([{ id, title, packageTitle: '' }], []));
  await act(() => phone.settle());
  screen.getByText(title);
  expect(analytics.events).toHaveLength(told);

  await go(() => fireEvent.click(screen.getByLabelText('Clear search')));
  expect(document.activeElement).toBe(field);
});
