import { LATEST_REVISION_INDEX } from '@ql/domain/tracking-diaries';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { salvagedEntry, StoredTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';

import { signedIn } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { found, type Sender } from './outgoing';

/** A row names the entry alone, which others may have amended since, and the user again. */
export const entryRevision = ({ database, apiClients }: SagaDependencies): Sender =>
  function* (row, snapshot) {
    const { localId, itemType } = row.item;
    const record = database.object(StoredTrackingDiaryEntry, localId);
    const entry = salvagedEntry(found(record, 'Tracking Diary Entry', row));
    const [{ identity }] = signedIn(snapshot);
    const own = entry.revisions.filter(({ createdBy }) => createdBy.personId === identity.personId);
    const { length: madeSince } = database.objects(StoredSynchronisation, {
      where: { localId, itemType: itemType.propName, id: { from: row.id + 1 } },
    });
    const revision = own[madeSince] ?? entry.revisions[LATEST_REVISION_INDEX];
    return {
      send: (...who) =>
        apiClients.trackingDiaries.recordTrackingDiaryEntryRevision({ entry, revision }, ...who),
    };
  };
