import { type Clock, ZonedDateTime } from '@ql/core/dates';
import { Synchronisation, type SyncItemType } from '@ql/domain/outbox';

import type { Database } from '../database/database';
import { RealmSynchronisation } from './records';

type Queue = (itemType: SyncItemType, localId: string) => void;

/**
 * Stores what the platform must receive, together with its rows in the outbox: both or neither. The
 * items are sent in the order in which they are queued.
 */
export function recordForPlatform<Result>(
  realm: Database,
  clock: Clock,
  record: (queue: Queue) => Result,
): Result {
  return realm.write(() =>
    record((itemType, localId) => {
      const [last] = realm.objects(RealmSynchronisation, {
        orderBy: 'id',
        descending: true,
        limit: 1,
      });
      const item = new Synchronisation(itemType, localId, ZonedDateTime.now(clock));
      const id = (last?.id ?? 0) + 1;
      realm.create(RealmSynchronisation, RealmSynchronisation.createUnmanagedObject({ id, item }));
    }),
  );
}
