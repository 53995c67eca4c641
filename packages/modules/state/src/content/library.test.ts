import type { Package, PackageItem } from '@ql/domain/content';
import { reporting } from '@ql/platform/reporting/memory';
import type { Action } from 'redux';
import { beforeEach, expect, test } from 'vitest';

import { createReduxStore } from '../store';
import {
  contentActions,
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
const wanted = downloadPackages([{ id: '', packageId, resourceLocation: 'there' }]);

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

const missing = { packageId, id: 'missing' };

test.each<[string, Action[], boolean, string[]]>([
  ['downloaded', [loaded], false, [`Locatable not found for location ${JSON.stringify(missing)}`]],
  ['pending', [wanted], false, []],
  ['not-found', [], false, ['Package p is not found and is not being downloaded']],
  ['not-found', [], true, []],
])('an item that is missing while its package is %s is reported once, if at all', (...row) => {
  const [packageState, actions, allowMissingPackage, expected] = row;
  const state = stateAfter(...actions);
  for (const _ of '12') {
    expect(locatableSelector(state, { ...missing }, allowMissingPackage)).toBeUndefined();
  }
  expect(packageDownloadStateSelector(state, packageId, allowMissingPackage)).toBe(packageState);
  expect(reports()).toEqual(expected);
});
