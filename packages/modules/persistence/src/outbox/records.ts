import type { ZonedDateTime } from '@ql/core/dates';
import { ensureIsError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { restoreSyncItemType, Synchronisation } from '@ql/domain/outbox';

import {
  bool,
  filled,
  int,
  list,
  mapped,
  optional,
  record,
  recordOf,
  text,
  zonedDateTime,
  type Codec,
} from '../records';

interface StatusCodeErrorCount {
  readonly statusCode: number;
  readonly count: number;
}

export class RealmStatusCodeErrorCount extends recordOf<StatusCodeErrorCount>()(
  'realmStatusCodeErrorCount',
  { statusCode: int, count: int },
) {}

/** An item of the outbox and its place there: the items are sent in the order of their ids. */
export interface OutboxRow {
  readonly id: number;
  readonly item: Synchronisation;
}

const storedTime = filled(zonedDateTime);

/** A row that could not be read would hold back all later ones for good. */
const time: Codec<ZonedDateTime | undefined, string | null> = {
  ...storedTime,
  restore: (stored) => {
    try {
      return storedTime.restore(stored, undefined);
    } catch (error) {
      reportError(ensureIsError(error));
      return undefined;
    }
  },
};

export class RealmSynchronisation extends mapped<OutboxRow>()(
  'realmSynchronisation',
  {
    id: int,
    itemType: text,
    localId: text,
    synced: bool,
    completed: time,
    lastAttempted: time,
    statusCodeErrorCounts: list(record(() => RealmStatusCodeErrorCount)),
    connectionErrorCount: int,
    unknownErrorCount: int,
    lastErrorMessage: optional(text),
    location: optional(text),
    abandoned: bool,
    whenCreated: time,
  },
  {
    store: ({ id, item }) => ({
      id,
      itemType: item.itemType.propName,
      localId: item.localId,
      synced: item.completed !== undefined,
      completed: item.completed,
      lastAttempted: item.lastAttempted,
      statusCodeErrorCounts: [...item.statusCodeErrorCounts]
        .map(([statusCode, count]) => ({ statusCode, count }))
        .toSorted((a, b) => a.statusCode - b.statusCode),
      connectionErrorCount: item.connectionErrorCount,
      unknownErrorCount: item.unknownErrorCount,
      lastErrorMessage: item.lastErrorMessage,
      location: item.location,
      abandoned: item.abandoned,
      whenCreated: item.whenCreated,
    }),
    restore: ({ id, itemType, localId, whenCreated, statusCodeErrorCounts, ...row }) => ({
      id,
      item: new Synchronisation(restoreSyncItemType(itemType), localId, whenCreated, {
        completed: row.completed,
        lastAttempted: row.lastAttempted,
        location: row.location,
        lastErrorMessage: row.lastErrorMessage,
        connectionErrorCount: row.connectionErrorCount,
        unknownErrorCount: row.unknownErrorCount,
        statusCodeErrorCounts: new Map(
          statusCodeErrorCounts.map(({ statusCode, count }) => [statusCode, count]),
        ),
      }),
    }),
  },
) {}
