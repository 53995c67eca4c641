import { contentAnalyticsEventActions } from '@ql/application/content';
import { locationToURL } from '@ql/domain/content';
import { orderedBookmarksSelector, unavailableBookmarksSelector } from '@ql/state/content';
import type { RootState } from '@ql/state/store';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useStore } from 'react-redux';

import { IconBookmark, IconBookmarkInCircle } from '../drawings';
import { EmptyScreenInformation, FlatListWithFade, useAges } from '../widgets';
import { ContentSummaryItem } from './summary-item';

const NoBookmarks = () => (
  <EmptyScreenInformation
    title="You've not yet bookmarked any articles."
    message={
      <>
        To bookmark an article <IconBookmarkInCircle width={18} height={18} fill="black" /> simply
        tap the bookmark button shown either on it's thumbnail or at the top of an opened article.
        {'\n\n'}
        Tap the button again to remove the article from your bookmarks.
      </>
    }
    Icon={IconBookmark}
  />
);

/** What is taken away in its row stays there until the patient leaves, and can be set again. */
export function BookmarksScreen() {
  const store = useStore<RootState>();
  const ageOf = useAges();
  const [shown, setShown] = useState(() => orderedBookmarksSelector(store.getState()));
  useFocusEffect(
    useCallback(() => {
      const bookmarks = orderedBookmarksSelector(store.getState());
      const unavailable = unavailableBookmarksSelector(store.getState());
      setShown(bookmarks);
      store.dispatch(
        contentAnalyticsEventActions.viewBookmarks(bookmarks.length, unavailable.length),
      );
    }, [store]),
  );

  return (
    <FlatListWithFade
      data={shown}
      keyExtractor={({ contentIdentity }) => locationToURL(contentIdentity)}
      renderItem={({ item: { contentIdentity, whenCreated } }) => (
        <ContentSummaryItem
          location={contentIdentity.location}
          fallbackTitle={contentIdentity.fullTitle}
          bookmarkContext="bookmarks-list"
          displayPackageNameIfNecessary
          userInteractionLabel={`bookmarked ${ageOf(whenCreated)}`}
        />
      )}
      ListEmptyComponent={NoBookmarks}
      contentContainerStyle={{ flexGrow: 1 }}
    />
  );
}
