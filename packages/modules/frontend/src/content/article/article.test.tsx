import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { answer } from '@ql/application/workflows';
import { startClinic, type Clinic } from '@ql/clinic';
import { CONTENT_TYPES, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { analytics } from '@ql/platform/analytics/memory';
import { alert } from '@ql/platform/dialogs/memory';
import { links } from '@ql/platform/links/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { contentActions } from '@ql/state/content';
import { linkingActions } from '@ql/state/links';
import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Routes } from '../../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../../theme';
import { ArticleScreen } from '.';
import { openLink } from './links';

type Shown =
  | 'Goals_List'
  | 'Content_ViewArticle'
  | 'Content_ViewCollection'
  | 'Content_ViewContentPendingDownloadLauncher';

const { Navigator, Screen } = createNativeStackNavigator<Pick<Routes, Shown>>();
const navigation = createNavigationContainerRef<Routes>();

let clinic: Clinic;
let phone: TestPhone;
const paths: string[] = [];

const settle = () => act(() => phone.settle());

beforeAll(async () => {
  clinic = await startClinic();
  phone = await openTestPhone(clinic, 'articles', {
    links: {
      *run() {
        yield* answer(linkingActions.open, 'every', function* (path) {
          if (path === 'user/x/y') throw new Error('No such place');
          paths.push(path);
          return path;
        });
      },
    },
  });
  getGlobalContainer().bind(FRONTEND_TYPES.NavigationContainerRef, navigation);
  await phone.signIn('everything@example.org');
  const location = { packageId: 'Pelvic-Floor', id: 'Basics' };
  const basics = { location, fullTitle: { title: 'Basics' }, contents: [] };
  const contents = { fullTitle: { title: 'Pelvic floor' }, index: [basics], tableOfContents: [] };
  phone.dispatch(contentActions.packagesLoaded([{ id: 'Pelvic-Floor', version: 1, ...contents }]));
  phone.dispatch(contentActions.startDownload({ id: 'coming', version: 1, downloadLocation: '' }));
  render(
    <Provider store={phone.store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer ref={navigation}>
          <Navigator>
            <Screen name="Goals_List">{() => null}</Screen>
            <Screen name="Content_ViewArticle" component={ArticleScreen} />
            <Screen name="Content_ViewCollection">{() => null}</Screen>
            <Screen name="Content_ViewContentPendingDownloadLauncher">{() => null}</Screen>
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  await settle();
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

const whatHappened = () => [
  ...(navigation.getRootState()?.routes ?? []).slice(1).map(({ params }) => params),
  ...paths,
  ...links.opened.map((address) => address.replace(/token=.+/, 'token')),
  ...alert.shown.map(({ title }) => title),
  ...reporting.reports.map(({ error }) => error.message),
];

beforeEach(async () => {
  act(() => navigation.resetRoot({ routes: [{ name: 'Goals_List' }] }));
  await settle();
  for (const told of [paths, links.opened, alert.shown, reporting.reports]) told.length = 0;
  analytics.events.length = 0;
});

const library = 'content://sample-library';
const inLibrary = (id: string) => ({ packageId: 'sample-library', id });

const droppedHash =
  'Dropping hash from content URL as section links are not currently supported in Vesk';
const rejected = 'A URL in an article could not be opened: the call to open it was rejected';
const refused = "Sorry, we couldn't open this link.";

test.each<[string, ...unknown[]]>([
  [`${library}/article-sleep`, inLibrary('article-sleep')],
  [`${library}/article-sleep#section-awake`, inLibrary('article-sleep'), droppedHash],
  [`${library}/collection-everyday`, inLibrary('collection-everyday')],
  [`${library}/link-exercises`, refused, 'Unhandled Locatable type for URL'],
  ['content://missing/nothing', 'Content not found', 'Content item not found'],
  ['content://coming/article', { packageId: 'coming', id: 'article' }],
  ['CONTENT://Pelvic-Floor/Basics', { packageId: 'Pelvic-Floor', id: 'Basics' }],
  ['mailto:a@example.org', 'mailto:a@example.org?subject=&body='],
  [
    'mailto:a@example.org?Subject=Hello%20you&body=100% better',
    'mailto:a@example.org?subject=Hello%20you&body=100%25%20better',
  ],
  ['tel:01632%20960000', 'tel:01632%20960000'],
  ['tel:*21%23', 'tel:*21%23'],
  ['sms:85258', 'sms:85258'],
  ['assessment://PHQ-9/start', 'assessments/PHQ-9/start'],
  ['notification://troubleshooter/view', 'notifications/troubleshooter/view'],
  ['assessment:PHQ-9', refused, "URL assessment:PHQ-9 doesn't contain a protocol"],
  ['user://x/y', refused, 'No such place'],
  ['user://', refused, 'URL user:// must contain more than just a protocol'],
  ['USER://feedback/email', refused, 'Unrecognised protocol on URL USER://feedback/email'],
  [
    'http://Pages.QL.localhost:8100/support',
    'http://identity.ql.localhost:8100/redirect?targetUrl=http%3A%2F%2Fpages.ql.localhost%3A8100%2Fsupport&token',
  ],
  ['http://notql.localhost/', 'http://notql.localhost/'],
  ['http://', refused, rejected],
  ['#part', refused, 'Anchor links not supported in content inside Vesk yet'],
])('%s', async (href, ...expected) => {
  act(() => void openLink(href, inLibrary('article-links')));
  await settle();
  expect(whatHappened()).toEqual(expected);
});

async function go(step: () => void) {
  act(step);
  await settle();
}

const press = (name: string) => go(() => fireEvent.click(screen.getByRole('button', { name })));
const openWelcome = () => navigation.navigate('Content_ViewArticle', inLibrary('article-welcome'));

test('analytics hears of each time that an article or a section opens', async () => {
  await go(openWelcome);
  await go(() => navigation.dispatch(StackActions.push('Content_ViewCollection')));
  await go(() => navigation.goBack());
  await press('When you have a question');
  await press('When you have a question');
  const ofSection = {
    section_id: 'section-questions',
    article_id: 'article-welcome',
    package_id: 'sample-library',
  };
  const opened = {
    name: 'content_ArticleOpened',
    parameters: { article_id: 'article-welcome', package_id: 'sample-library' },
  };
  expect(analytics.events).toEqual([
    opened,
    opened,
    { name: 'content_SectionExpanded', parameters: ofSection },
    { name: 'content_SectionCollapsed', parameters: ofSection },
  ]);
});

test('a page that could not be made is reported once, and tried again when the patient wants it', async () => {
  const pages = getGlobalContainer().get(CONTENT_TYPES.ArticleHtmlFactory);
  vi.spyOn(pages, 'generateHtml').mockRejectedValueOnce(new Error('No such file'));
  await go(openWelcome);
  expect(whatHappened()).toEqual([inLibrary('article-welcome'), 'No such file']);
  await press('Try again');
  screen.getByRole('heading', { name: 'Introduction' });
});

test('a new version takes nothing away from whoever reads', async () => {
  await go(() => navigation.navigate('Content_ViewArticle', inLibrary('article-sleep')));
  clinic.packageVersions['sample-library'] = 2;
  const { assignedProductOptions } = phone.state().common;
  await go(() =>
    phone.dispatch(contentActions.downloadPackages(assignedProductOptions?.content ?? [])),
  );
  screen.getByRole('heading', { name: 'Rest and sleep' });
  screen.getByRole('heading', { name: 'Sleeping better' });
});
