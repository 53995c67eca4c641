import { SEARCH_TYPES, getGlobalContainer } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import type { Bookmark } from '@ql/domain/content';
import { StoredBookmark } from '@ql/persistence/content';
import { random } from '@ql/platform/random';
import { contentActions } from '@ql/state/content';
import { assignedProductOptionsSelector } from '@ql/state/products';
import { searchActions } from '@ql/state/search';

import { done, mayExit, type Row, type Section, type Tool } from '../tool';

export const contentDownload: Row = {
  label: '📚 Re-download content 📚',
  tool({ state, dispatch }) {
    const packages = assignedProductOptionsSelector(state)?.content ?? [];
    dispatch(contentActions.reset());
    const hashCode = 'value-that-will-never-match-a-real-hashcode';
    dispatch(searchActions.requestIndexUpdate({ moduleName: 'content', hashCode }));
    dispatch(contentActions.loadBookmarks.request());
    dispatch(contentActions.downloadPackages(packages));
  },
};

const createBookmarkForMissingItem: Tool = ({ database, clock, state, dispatch }) => {
  const [packageId] = state.content.packages.keys();
  if (!packageId) return { title: 'No content present, cannot create bookmark' };
  const location = { id: `missing-content-item-${random.uuid()}`, packageId };
  const bookmark: Bookmark = {
    contentIdentity: { location, fullTitle: { title: 'Getting started' } },
    packageVersionWhenBookmarked: 0,
    whenCreated: ZonedDateTime.now(clock),
  };
  database.write(() => database.create(StoredBookmark, StoredBookmark.from(bookmark)));
  dispatch(contentActions.addBookmark.success(bookmark));
  return done;
};

export const content: Section = {
  title: '📖 Content',
  rows: [
    {
      label: '🔍 Delete search index 🔍',
      needs: 'search',
      async tool() {
        await getGlobalContainer().get(SEARCH_TYPES.SearchService).deleteIndex();
        return mayExit(
          "The search index has been deleted, but search won't work unless you restart the app. \n\nDo you want to exit the app now?",
          'No',
        );
      },
    },
    { label: '🔖 Create bookmark for missing item 🔖', tool: createBookmarkForMissingItem },
  ],
};
