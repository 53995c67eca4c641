import { LATEST_REVISION_INDEX } from '@ql/domain/tracking-diaries';
import { salvagedEntry, StoredTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';

import type { SagaDependencies } from '../start-up';
import { found, type Sender } from './outgoing';

/** A row names the entry alone, which may have been amended since, here and on other phones. */
export const entryRevision = ({ database, apiClients }: SagaDependencies): Sender =>
  function* (row) {
    const { localId, whenCreated: whenQueued } = row.item;
    const record = database.object(StoredTrackingDiaryEntry, localId);
    const entry = salvagedEntry(found(record, 'Tracking Diary Entry', row));
    const revision =
      entry.revisions.find(({ whenCreated }) => whenQueued && !whenCreated.isAfter(whenQueued)) ??
      entry.revisions[LATEST_REVISION_INDEX];
    return {
      send: (...who) =>
        apiClients.trackingDiaries.recordTrackingDiaryEntryRevision({ entry, revision }, ...who),
    };
  };
