import { locationToURL, type Location } from '@ql/domain/content';
import { createSelector } from 'reselect';

import { latestFirst, mapBy } from '../kit';
import type { RootState } from '../store';

export const packagesSelector = (state: RootState) => state.content.packages;
export const packageSelector = (state: RootState, id: string) => state.content.packages.get(id);
export const packageVersionSelector = (state: RootState, id: string) =>
  packageSelector(state, id)?.version;

/** The library shows only packages that list something. */
export const visiblePackagesSelector = createSelector(packagesSelector, (packages) =>
  [...packages.values()].filter(({ tableOfContents }) => tableOfContents.length > 0),
);
export const sortedVisiblePackagesSelector = createSelector(visiblePackagesSelector, (packages) =>
  packages.toSorted((a, b) => a.fullTitle.title.localeCompare(b.fullTitle.title)),
);

/** Until then the library only seems to be empty. Where nothing is assigned, nothing is read. */
export const isLibraryReadSelector = ({ content, common }: RootState) =>
  content.isRead || !common.assignedProductOptions?.content.length;

export const pendingPackagesSelector = (state: RootState) => state.content.downloadPending;
export const downloadingPackagesSelector = (state: RootState) => state.content.downloading;
export const failedPackagesSelector = (state: RootState) => state.content.downloadFailed;

export type LibraryDownloadState = 'downloading' | 'pending' | 'downloaded' | 'failed';

/** Of one package, or of all. What the phone holds can be read, whatever its update does. */
export function libraryDownloadStateSelector(
  {
    content: { packages, downloading, downloadPending, downloadFailed },
    common: { assignedProductOptions },
  }: RootState,
  packageId?: string,
): LibraryDownloadState {
  const isMissing = (id: string) => !packages.has(id) && (!packageId || id === packageId);
  if ([...downloading.keys()].some(isMissing)) return 'downloading';
  if ([...downloadPending.keys()].some(isMissing)) return 'pending';
  const hasFailed = assignedProductOptions?.content.some(
    ({ packageId }) => downloadFailed.has(packageId) && isMissing(packageId),
  );
  return hasFailed ? 'failed' : 'downloaded';
}

export const youTubePlaybackConsentedSelector = (state: RootState) =>
  state.content.youtubePlaybackConsented;

export const bookmarksEnabledSelector = (state: RootState) => state.appInfo.featureFlags.bookmarks;
const bookmarksSelector = (state: RootState) => state.content.bookmarks;
export const orderedBookmarksSelector = createSelector(bookmarksSelector, (bookmarks) =>
  latestFirst(bookmarks, ({ whenCreated }) => whenCreated),
);

const bookmarksByUrlSelector = createSelector(bookmarksSelector, (bookmarks) =>
  mapBy(bookmarks, ({ contentIdentity }) => locationToURL(contentIdentity)),
);
export const bookmarkByLocationSelector = (state: RootState, location: Location) =>
  bookmarksByUrlSelector(state).get(locationToURL(location));
