import { type Clock, ZonedDateTime } from '@ql/core/dates';
import { Synchronisation, type SyncItemType } from '@ql/domain/outbox';

import type { Database } from '../database/database';
import { StoredSynchronisation } from './records';

type Queue = (itemType: SyncItemType, localId: string, whenCreated?: ZonedDateTime) => void;

/** For a write that is going on already. */
export const queueFor =
  (database: Database, clock: Clock): Queue =>
  (itemType, localId, whenCreated = ZonedDateTime.now(clock)) => {
    const [last] = database.objects(StoredSynchronisation, {
      orderBy: 'id',
      descending: true,
      limit: 1,
    });
    const item = new Synchronisation(itemType, localId, whenCreated);
    const id = (last?.id ?? 0) + 1;
    database.create(StoredSynchronisation, StoredSynchronisation.from({ id, item }));
  };

/**
 * Stores what the platform must receive, together with its rows in the outbox: both or neither. The
 * items are sent in the order in which they are queued.
 */
export const recordForPlatform = <Result>(
  database: Database,
  clock: Clock,
  record: (queue: Queue) => Result,
): Result => database.write(() => record(queueFor(database, clock)));
