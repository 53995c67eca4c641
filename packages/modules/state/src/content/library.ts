import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import {
  isArticle,
  isCollection,
  isLink,
  isSection,
  locationToURL,
  resolveLinkFromPackages,
  type Collection,
  type Location,
  type Package,
  type PackageItem,
  type Section,
} from '@ql/domain/content';
import { createSelector } from 'reselect';

import type { RootState } from '../store';
import {
  downloadingPackagesSelector,
  failedPackagesSelector,
  libraryDownloadStateSelector,
  orderedBookmarksSelector,
  packagesSelector,
  pendingPackagesSelector,
} from './selectors';

export type LibraryItem = PackageItem | Section;

function partsOf(item: LibraryItem): readonly LibraryItem[] {
  if (isArticle(item)) return item.sections;
  if (isCollection(item)) return item.contents;
  return isSection(item) ? item.subsections : [];
}

function* withAllParts(item: LibraryItem): Generator<LibraryItem> {
  yield item;
  for (const part of partsOf(item)) yield* withAllParts(part);
}

/** Every item of the library, by its content URL. */
export const libraryMapOfLocatablesSelector = createSelector(
  packagesSelector,
  (packages): ReadonlyMap<string, LibraryItem> => {
    const items = new Map<string, LibraryItem>();
    for (const { index } of packages.values()) {
      for (const entry of index) {
        for (const item of withAllParts(entry)) items.set(locationToURL(item), item);
      }
    }
    return items;
  },
);

/** Those of items that no package on the phone holds. */
export const unavailableBookmarksSelector = createSelector(
  [orderedBookmarksSelector, libraryMapOfLocatablesSelector],
  (bookmarks, items) =>
    bookmarks.filter(({ contentIdentity }) => !items.has(locationToURL(contentIdentity))),
);

export type PackageDownloadState =
  | 'downloading'
  | 'pending'
  | 'downloaded'
  | 'not-found'
  | 'failed';

/** A logout empties the library while its screens are still drawn. Then nothing is missing. */
const isInUse = (packages: ReadonlyMap<string, Package>) => packages.size > 0;

/** Before that a link may lead to what is still on its way. */
export const isLibraryWholeSelector = (state: RootState) =>
  isInUse(packagesSelector(state)) && libraryDownloadStateSelector(state) === 'downloaded';

/** A package that nobody knows of is reported, unless whoever asks can do without it. */
export const packageDownloadStateSelector = createSelector(
  [
    packagesSelector,
    downloadingPackagesSelector,
    pendingPackagesSelector,
    failedPackagesSelector,
    (_: RootState, packageId: string) => packageId,
    (_state: RootState, _packageId: string, allowMissingPackage = false) => allowMissingPackage,
  ],
  (packages, downloading, pending, failed, id, allowMissingPackage): PackageDownloadState => {
    if (downloading.has(id)) return 'downloading';
    if (pending.has(id)) return 'pending';
    if (failed.has(id)) return 'failed';
    if (packages.has(id)) return 'downloaded';
    if (!allowMissingPackage && isInUse(packages)) {
      reportError(new IllegalStateError(`Package ${id} is not found and is not being downloaded`));
    }
    return 'not-found';
  },
);

/** The item at a location; a link is given as it is. */
export const locatableSelector = createSelector(
  [
    (state: RootState, location: Location) =>
      libraryMapOfLocatablesSelector(state).get(locationToURL(location)),
    (state: RootState, { packageId }: Location, allowMissingPackage = false) =>
      packageDownloadStateSelector(state, packageId, allowMissingPackage),
    (_: RootState, location: Location) => JSON.stringify(location),
  ],
  (item, packageState, location) => {
    if (!item && packageState === 'downloaded') {
      reportError(new IllegalStateError(`Locatable not found for location ${location}`));
    }
    return item;
  },
);

/** What stands at a location, if it is of the wanted kind. */
const itemSelector = <Item extends LibraryItem>(
  isWanted: (item: LibraryItem) => item is Item,
  wanted: string,
) =>
  createSelector(
    [
      (state: RootState, location: Location) => locatableSelector(state, location),
      (_: RootState, location: Location) => JSON.stringify(location),
    ],
    (item, location): Item | undefined => {
      if (!item || isWanted(item)) return item;
      reportError(new IllegalStateError(`Object at location ${location} is not ${wanted}`));
      return undefined;
    },
  );

export const articleSelector = itemSelector(isArticle, 'an article');
export const collectionSelector = itemSelector(isCollection, 'a collection');

/** The article or collection at a location, or at the end of the links that begin there. */
export const articleOrCollectionSelector = createSelector(
  [
    (state: RootState, location: Location) => locatableSelector(state, location),
    packagesSelector,
    isLibraryWholeSelector,
  ],
  (item, packages, isWhole) => {
    const content = item && isLink(item) ? resolveLinkFromPackages(item, packages, isWhole) : item;
    if (!content || !isSection(content)) return content;
    reportError(
      new IllegalStateError('Resolved content must be either an article or a collection'),
    );
    return undefined;
  },
);

function countArticles(
  contents: readonly PackageItem[],
  packages: ReadonlyMap<string, Package>,
  isWhole: boolean,
  above: readonly string[],
): number {
  let count = 0;
  for (const entry of contents) {
    const item = isLink(entry) ? resolveLinkFromPackages(entry, packages, isWhole) : entry;
    if (!item) continue;
    const url = locationToURL(item);
    if (isArticle(item)) count += 1;
    else if (!above.includes(url)) {
      count += countArticles(item.contents, packages, isWhole, [...above, url]);
    }
  }
  return count;
}

/** Those behind links and in collections within it count too. */
export const numberOfContainedArticlesSelector = createSelector(
  [packagesSelector, isLibraryWholeSelector, (_: RootState, collection: Collection) => collection],
  (packages, isWhole, collection) =>
    countArticles(collection.contents, packages, isWhole, [locationToURL(collection)]),
);
