import { reportOnce, reportThrown } from '@ql/core/reporting';
import { searchActions } from '@ql/state/search';
import { call, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { ask, takeEverySequentially } from '../workflows';
import { SearchIndexFileDoesNotExistError } from './search-service';

/** Builds the index anew whenever the library holds something else than it did then. */
export function* searchSaga({ searchService }: SagaDependencies) {
  function* loadIndex(): SagaGenerator<void> {
    try {
      yield* call(searchService.loadIndex);
    } catch (error) {
      // The first start has none.
      if (!(error instanceof SearchIndexFileDoesNotExistError)) reportOnce(error);
    }
  }

  yield* takeEverySequentially(
    searchActions.requestIndexUpdate,
    function* ({ payload: { moduleName, hashCode } }) {
      // The start may still be reading it.
      yield* loadIndex();
      if (searchService.getIndexHashCode(moduleName) === hashCode) return;
      try {
        const { indexableDocuments, indexHashCode } = yield* ask(
          searchActions.gatherIndexableDocuments,
          undefined,
        );
        yield* call(searchService.createIndex, indexableDocuments, [indexHashCode]);
      } catch (error) {
        reportThrown(error);
        // Nothing must be found that is no longer there.
        yield* call(() => searchService.deleteIndex().catch(reportThrown));
      }
    },
  );
  yield* loadIndex();
}
