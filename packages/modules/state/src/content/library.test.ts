import {
  ContentPackageDownloadError,
  type Locatable,
  type Location,
  type Package,
  type PackageItem,
} from '@ql/domain/content';
import { nothingAssigned, type ContentProductOption } from '@ql/domain/products';
import { reporting } from '@ql/platform/reporting/memory';
import type { Action } from 'redux';
import { beforeEach, expect, test } from 'vitest';

import { commonActions } from '../products';
import { createReduxStore, type RootState } from '../store';
import {
  articleOrCollectionSelector,
  articleSelector,
  collectionSelector,
  contentActions,
  isLibraryReadSelector,
  libraryDownloadStateSelector,
  locatableSelector,
  numberOfContainedArticlesSelector,
  packageDownloadStateSelector,
} from '.';

const packageId = 'p';
const location = { packageId, id: 'article' };
const section = { packageId, id: 'section', context: location };
const inner = { packageId, id: 'inner', context: location };
const article = {
  location,
  type: 'article',
  fullTitle: { title: 'Sleep' },
  sections: [{ location: section, subsections: [{ location: inner, subsections: [] }] }],
};
const link = { location: { packageId, id: 'link' }, target: { packageId, id: 'collection' } };
const collection = {
  location: { packageId, id: 'collection' },
  fullTitle: { title: 'Rest' },
  contents: [article, link, article],
};
const index: PackageItem[] = [article, collection, link];
const library: Package = {
  id: packageId,
  version: 1,
  fullTitle: { title: 'Living well' },
  index,
  tableOfContents: index,
};

const { downloadPackages, packagesLoaded } = contentActions;
const loaded = packagesLoaded([library]);
const option = { id: '', packageId, resourceLocation: 'there' };
const wanted = downloadPackages([option]);

function stateAfter(...actions: Action[]) {
  const store = createReduxStore();
  for (const action of actions) store.dispatch(action);
  return store.getState();
}

const reports = () => reporting.reports.map(({ error }) => error.message);

beforeEach(() => {
  reporting.reports.length = 0;
});

test('every item is found by its location, also while a new version comes', () => {
  const state = stateAfter(loaded, wanted);
  expect(locatableSelector(state, location)).toBe(article);
  expect(locatableSelector(state, inner)).toMatchObject({ location: inner });
  expect(locatableSelector(state, link.location)).toBe(link);
  expect(numberOfContainedArticlesSelector(state, collection)).toBe(2);
  expect(reports()).toEqual([]);
});

const other = { packageId: 'q', id: 'other' };
const across = { location: { packageId, id: 'across' }, target: other };
const there = { location: { packageId, id: 'there' }, target: { packageId, id: 'back' } };
const back = { location: { packageId, id: 'back' }, target: there.location };
const otherArticle = { ...article, location: other, sections: [] };
const libraries = packagesLoaded([
  { ...library, index: [...index, across, there, back] },
  { ...library, id: 'q', index: [otherArticle] },
]);
type Select = (state: RootState, location: Location) => Locatable | undefined;
const notOfKind = ({ location: { id } }: Locatable, kind: string) =>
  `Object at location ${JSON.stringify({ packageId, id })} is not ${kind}`;

test.each<[string, Select, Locatable, Locatable?, reported?: string]>([
  ['an article', articleSelector, article, article],
  ['a collection', collectionSelector, collection, collection],
  ['no article', articleSelector, link, undefined, notOfKind(link, 'an article')],
  ['no collection', collectionSelector, article, undefined, notOfKind(article, 'a collection')],
  ['a link to another package', articleOrCollectionSelector, across, otherArticle],
  ['two links in a circle', articleOrCollectionSelector, there],
  [
    'a section',
    articleOrCollectionSelector,
    { location: inner },
    undefined,
    'Resolved content must be either an article or a collection',
  ],
])('what is to be shown for %s, with one report at most', (_, select, asked, shown, reported) => {
  const state = stateAfter(libraries);
  for (const _time of '12') expect(select(state, { ...asked.location })).toBe(shown);
  expect(reports()).toEqual(reported ? [reported] : []);
});

const started = contentActions.startDownload({ id: packageId, version: 2, downloadLocation: '' });
const failed = contentActions.packageDownloadFailure(
  new ContentPackageDownloadError(packageId, '', new Error('offline')),
);
const assign = (...content: ContentProductOption[]) =>
  commonActions.assignedProductsAndOptionsUpdated.success({
    assignedProducts: [],
    newProducts: [],
    options: { ...nothingAssigned, content },
  });
const assigned = assign(option);

test.each<[string, Action[]]>([
  ['pending', [wanted]],
  ['downloading', [wanted, started]],
  ['failed', [assigned, wanted, started, failed]],
  ['downloaded', [assigned, wanted, failed, assign()]],
  ['downloaded', [assigned, loaded, wanted]],
  ['downloaded', [assigned, loaded, wanted, started]],
  ['downloaded', [assigned, loaded, wanted, started, failed]],
])('the library is %s (%#), and so is its package alone', (expected, actions) => {
  const state = stateAfter(...actions);
  expect(libraryDownloadStateSelector(state)).toBe(expected);
  expect(libraryDownloadStateSelector(state, packageId)).toBe(expected);
  expect(libraryDownloadStateSelector(state, 'another')).toBe('downloaded');
});

test.each<[string, Action[], boolean]>([
  ['while the phone looks for packages', [assigned], false],
  ['when it has found none', [assigned, packagesLoaded([])], true],
  ['where nothing is assigned', [assign()], true],
])('whether the library is known %s', (_, actions, isKnown) => {
  expect(isLibraryReadSelector(stateAfter(...actions))).toBe(isKnown);
});

const missing = { packageId, id: 'missing' };
const another = packagesLoaded([{ ...library, id: 'other', index: [] }]);

test.each<[string, Action[], boolean, string[]]>([
  ['downloaded', [loaded], false, [`Locatable not found for location ${JSON.stringify(missing)}`]],
  ['pending', [wanted], false, []],
  ['not-found', [another], false, ['Package p is not found and is not being downloaded']],
  ['not-found', [another], true, []],
  ['not-found', [], false, []],
])('an item that is missing while its package is %s is reported once, if at all', (...row) => {
  const [packageState, actions, allowMissingPackage, expected] = row;
  const state = stateAfter(...actions);
  for (const _ of '12') {
    expect(locatableSelector(state, { ...missing }, allowMissingPackage)).toBeUndefined();
  }
  expect(packageDownloadStateSelector(state, packageId, allowMissingPackage)).toBe(packageState);
  expect(reports()).toEqual(expected);
});
