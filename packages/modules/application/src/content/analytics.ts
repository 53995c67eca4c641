import { locationToURL, type Bookmark, type Location } from '@ql/domain/content';
import type { MediaConsent } from '@ql/state/content';

import { eventActionsOf } from '../analytics';

export const contentModuleName = 'content';

const event = eventActionsOf(contentModuleName);

const ofSection = ({ id, packageId, context }: Location) => ({
  section_id: id,
  article_id: context?.id ?? null,
  package_id: packageId,
});

const ofBookmark = (bookmark: Bookmark, context: string, numberOfBookmarks: number) => ({
  location_url: locationToURL(bookmark.contentIdentity),
  context,
  number_of_bookmarks: String(numberOfBookmarks),
  package_version_when_bookmarked: String(bookmark.packageVersionWhenBookmarked),
});

export const contentAnalyticsEventActions = {
  packageOpened: event('PackageOpened', (packageId: string) => ({ package_id: packageId })),
  collectionOpened: event('CollectionOpened', ({ id, packageId }: Location) => ({
    collection_id: id,
    package_id: packageId,
  })),
  articleOpened: event('ArticleOpened', ({ id, packageId }: Location) => ({
    article_id: id,
    package_id: packageId,
  })),
  sectionCollapsed: event('SectionCollapsed', ofSection),
  sectionExpanded: event('SectionExpanded', ofSection),
  bookmarkAdded: event('BookmarkAdded', ofBookmark),
  bookmarkRemoved: event('BookmarkRemoved', ofBookmark),
  viewBookmarks: event('ViewBookmarks', (bookmarks: number, unavailable: number) => ({
    number_of_bookmarks: String(bookmarks),
    number_of_unavailable_bookmarks: String(unavailable),
  })),
  mediaConsentGiven: event(
    'MediaConsentGiven',
    ({ service, relatedId, isAppWide }: MediaConsent) => ({
      service,
      related_id: relatedId ?? null,
      is_app_wide: String(isAppWide),
    }),
  ),
  mediaConsentRevoked: event('MediaConsentRevoked', ({ service, isAppWide }: MediaConsent) => ({
    service,
    is_app_wide: String(isAppWide),
  })),
};
