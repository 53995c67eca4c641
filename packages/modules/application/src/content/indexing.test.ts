import type { Collection, Link, Location, Package, PackageItem } from '@ql/domain/content';
import { expect, test } from 'vitest';

import { createIndexableDocuments, generatePackagesIndexHashCode } from './indexing';

const at = (url: string): Location => {
  const [packageId = '', id = ''] = url.split('/');
  return { packageId, id };
};
const article = (url: string, ...titles: (string | undefined)[]) => ({
  location: at(url),
  type: 'article',
  fullTitle: { title: url },
  sections: titles.map((title) => ({ location: at(url), title, subsections: [] })),
});
const collection = (url: string, ...contents: PackageItem[]): Collection => ({
  location: at(url),
  fullTitle: { title: url },
  contents,
});
const link = (url: string, target: string): Link => ({ location: at(url), target: at(target) });
const packageOf = (id: string, ...index: PackageItem[]): Package => ({
  id,
  version: 1,
  fullTitle: { title: `Package ${id}` },
  index,
  tableOfContents: index,
});

const found = (...packages: Package[]) => createIndexableDocuments(packages).map(({ id }) => id);

test('an item is found once, under its own package, whatever leads to it', () => {
  const shared = article('b/article', 'Intro', undefined, 'Diet');
  const packages = [packageOf('a', link('a/link', 'b/article')), packageOf('b', shared)];
  expect(createIndexableDocuments(packages)).toEqual([
    {
      id: 'content://b/article',
      title: 'b/article',
      packageTitle: 'Package b',
      sectionTitles: 'Intro Diet',
    },
  ]);
});

test('a collection that leads nowhere is left out, and circles end', () => {
  const circle = collection('a/circle', link('a/back', 'a/circle'), article('a/article'));
  const nowhere = collection('a/nowhere', link('a/lost', 'missing/article'));
  expect(found(packageOf('a', nowhere, circle, link('a/back', 'a/circle')))).toEqual([
    'content://a/article',
    'content://a/circle',
  ]);
});

test('the hash code tells of packages and versions, not of their order', () => {
  const [a, b] = [packageOf('a'), packageOf('b')];
  const hashCode = (...packages: Package[]) => generatePackagesIndexHashCode(packages).hashCode;
  expect(hashCode(a, b)).toBe(hashCode(b, a));
  expect(hashCode(a, { ...b, version: 2 })).not.toBe(hashCode(a, b));
  expect(hashCode()).toBe('2cc5d05');
});
