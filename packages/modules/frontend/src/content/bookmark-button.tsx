import type { ZonedDateTime } from '@ql/core/dates';
import type { Location } from '@ql/domain/content';
import {
  articleOrCollectionSelector,
  bookmarkByLocationSelector,
  bookmarksEnabledSelector,
  contentActions,
} from '@ql/state/content';
import type { RootState } from '@ql/state/store';
import { useCallback, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { IconBookmarkInCircle } from '../drawings';
import { useTheme } from '../theme';
import { NavigationHeaderButton, ThemedPressable, type IconType } from '../widgets';
import { useResolvedLocation } from './resolved-content';

/** Where the patient presses; analytics tell it. */
export type BookmarkContext =
  | 'library'
  | 'package'
  | 'collection'
  | 'article'
  | 'search'
  | 'bookmarks-list'
  | 'assessments-recommended-articles'
  | 'messages-reading-list'
  | 'messages-basic-exercise-plan';

function useToggleBookmark(location: Location, context: BookmarkContext) {
  const dispatch = useDispatch();
  const bookmark = useSelector((state: RootState) => bookmarkByLocationSelector(state, location));
  const bookmarksDisabled = !useSelector(bookmarksEnabledSelector);
  /** Whoever takes a bookmark away by mistake gets it back in its old place. */
  const whenRemovedWasCreated = useRef<ZonedDateTime>(undefined);

  function toggleBookmark() {
    if (bookmark) {
      dispatch(contentActions.deleteBookmark.request({ bookmark, context }));
      whenRemovedWasCreated.current = bookmark.whenCreated;
    } else {
      const whenBookmarked = whenRemovedWasCreated.current;
      dispatch(contentActions.addBookmark.request({ location, context, whenBookmarked }));
    }
  }

  return { isBookmarked: bookmark !== undefined, toggleBookmark, bookmarksDisabled };
}

interface BookmarkButtonProps {
  readonly location: Location;
  /** Spoken after the button's own words, which other items in a list have too. */
  readonly subject: string | undefined;
  readonly context: BookmarkContext;
  /** For what is no longer in the library. */
  readonly shouldOnlyRemoveBookmark?: boolean;
}

export function BookmarkButton({
  location,
  subject,
  context,
  shouldOnlyRemoveBookmark = false,
}: BookmarkButtonProps) {
  const { library, primitives } = useTheme();
  const { isBookmarked, toggleBookmark, bookmarksDisabled } = useToggleBookmark(location, context);
  if (bookmarksDisabled) return null;
  const disabled = shouldOnlyRemoveBookmark && !isBookmarked;
  const action = isBookmarked ? 'remove bookmark' : 'add bookmark';
  return (
    <ThemedPressable
      accessibilityLabel={subject ? `${action}, ${subject}` : action}
      disabled={disabled}
      onPress={toggleBookmark}
      borderless
      hitSlop={10}
    >
      <IconBookmarkInCircle
        width={25}
        height={25}
        fill={disabled ? primitives.colors.grey.base : primitives.colors.black}
        flagFill={isBookmarked ? library.savedBookmarkColor : undefined}
      />
    </ThemedPressable>
  );
}

interface NavHeaderBookmarkButtonInputs {
  readonly location: Location;
  readonly context: BookmarkContext;
}

/** Stands in the header of the screen that shows the item, once it is there. */
export function NavHeaderBookmarkButton({ location, context }: NavHeaderBookmarkButtonInputs) {
  const { savedBookmarkColor } = useTheme().library;
  const { isBookmarked, toggleBookmark, bookmarksDisabled } = useToggleBookmark(location, context);
  const item = useResolvedLocation(location, articleOrCollectionSelector);
  const Icon: IconType = useCallback(
    (surface) => (
      <IconBookmarkInCircle {...surface} flagFill={isBookmarked ? savedBookmarkColor : undefined} />
    ),
    [isBookmarked, savedBookmarkColor],
  );
  if (bookmarksDisabled || !(item || isBookmarked)) return null;
  return (
    <NavigationHeaderButton
      icon={Icon}
      label={isBookmarked ? 'bookmarked' : 'bookmark'}
      accessibilityLabel={isBookmarked ? 'remove bookmark' : 'add bookmark'}
      onPress={toggleBookmark}
    />
  );
}
