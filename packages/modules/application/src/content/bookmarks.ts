import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { ifReadable, readable, reportThrown } from '@ql/core/reporting';
import { locationToURL, type Bookmark, type Location, type Package } from '@ql/domain/content';
import { StoredBookmark } from '@ql/persistence/content';
import { contentActions, packageVersionSelector } from '@ql/state/content';
import { call, put, select, takeEvery, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { contentAnalyticsEventActions } from './analytics';
import { ManifestNotFoundError } from './content-service';

/** Bookmarks stay on the phone; each keeps its title for when the item is not there. */
export function* keepBookmarks({
  database,
  clock,
  contentService,
}: SagaDependencies): SagaGenerator<void> {
  const stored = () => database.objects(StoredBookmark);
  const read = () => readable(stored(), (row) => row.toDomainObject());
  const storedAt = (location: Location) =>
    stored().filter((row) => {
      const known = ifReadable(row, (bookmark) => bookmark.toDomainObject());
      return known && locationToURL(known.contentIdentity) === locationToURL(location);
    });

  /** The bookmark with the title that its item has now, or nothing when that is the same. */
  async function renamed(bookmark: Bookmark): Promise<Bookmark | undefined> {
    const { location, fullTitle: before } = bookmark.contentIdentity;
    try {
      const { fullTitle } = await contentService.summarise(location);
      const isSame = fullTitle.title === before.title && fullTitle.subtitle === before.subtitle;
      return isSame ? undefined : { ...bookmark, contentIdentity: { location, fullTitle } };
    } catch (error) {
      // The new version may well lack the item.
      if (!(error instanceof ManifestNotFoundError)) reportThrown(error);
      return undefined;
    }
  }

  async function renameBookmarks({ id, version }: Package): Promise<boolean> {
    const older = read().filter(
      ({ contentIdentity, packageVersionWhenBookmarked }) =>
        contentIdentity.location.packageId === id && packageVersionWhenBookmarked < version,
    );
    const changed = (await Promise.all(older.map(renamed))).filter((bookmark) => !!bookmark);
    database.write(() => {
      for (const bookmark of changed) {
        for (const row of storedAt(bookmark.contentIdentity.location)) {
          database.update(row, StoredBookmark.from(bookmark));
        }
      }
    });
    return changed.length > 0;
  }

  yield* answer(contentActions.loadBookmarks, 'latest', function* () {
    return read();
  });

  yield* answer(
    contentActions.addBookmark,
    'latest',
    function* ({ location, context, whenBookmarked }) {
      if (storedAt(location).length > 0) {
        throw new IllegalStateError(
          `The location has already been bookmarked. ${JSON.stringify(location)}`,
        );
      }
      const { packageId } = location;
      const version = yield* select(packageVersionSelector, packageId);
      if (version === undefined) {
        throw new IllegalStateError(`Package version is not found. Package id: ${packageId}`);
      }
      const { fullTitle } = yield* call(contentService.summarise, location);
      const bookmark: Bookmark = {
        contentIdentity: { location, fullTitle },
        packageVersionWhenBookmarked: version,
        whenCreated: whenBookmarked ?? ZonedDateTime.now(clock),
      };
      database.write(() => database.create(StoredBookmark, StoredBookmark.from(bookmark)));
      yield* put(contentAnalyticsEventActions.bookmarkAdded(bookmark, context, stored().length));
      return bookmark;
    },
  );

  yield* answer(contentActions.deleteBookmark, 'latest', function* ({ bookmark, context }) {
    const { location } = bookmark.contentIdentity;
    const rows = storedAt(location);
    if (rows.length === 0) {
      throw new IllegalStateError(`The bookmark doesn't exist. ${JSON.stringify(location)}`);
    }
    database.write(() => database.delete(rows));
    yield* put(contentAnalyticsEventActions.bookmarkRemoved(bookmark, context, stored().length));
    return bookmark;
  });

  yield* takeEvery(contentActions.packageDownloaded, function* ({ payload }) {
    if (yield* call(renameBookmarks, payload)) yield* put(contentActions.loadBookmarks.request());
  });
}
