import type { IndexableDocument, IndexHashCode } from '@ql/domain/search';

import { action, asyncAction } from '../kit';

export interface GatheredDocuments {
  readonly indexableDocuments: readonly IndexableDocument[];
  readonly indexHashCode: IndexHashCode;
}

/** Between those who have documents and the workflow that keeps the index; no slice follows them. */
export const searchActions = {
  gatherIndexableDocuments: asyncAction<void, GatheredDocuments>(
    '@@app-search/GATHER_INDEXABLE_DOCUMENT',
  ),
  requestIndexUpdate: action<IndexHashCode>('@@app-search/REQUEST_INDEX_UPDATE'),
};
