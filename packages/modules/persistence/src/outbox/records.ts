import { restoreSyncItemType, Synchronisation } from '@ql/domain/outbox';

import {
  absentIfDamaged,
  bool,
  filled,
  int,
  list,
  mapped,
  onlyWritten,
  optional,
  record,
  recordOf,
  text,
  zonedDateTime,
} from '../records';

interface StatusCodeErrorCount {
  readonly statusCode: number;
  readonly count: number;
}

export class StoredStatusCodeErrorCount extends recordOf<StatusCodeErrorCount>()(
  'realmStatusCodeErrorCount',
  { statusCode: int, count: int },
) {}

/** An item of the outbox and its place there: the items are sent in the order of their ids. */
export interface OutboxRow {
  readonly id: number;
  readonly item: Synchronisation;
}

/** A row that could not be read would hold back all later ones for good. */
const time = absentIfDamaged(filled(zonedDateTime));

export class StoredSynchronisation extends mapped<OutboxRow>()(
  'realmSynchronisation',
  {
    id: int,
    itemType: text,
    localId: text,
    synced: onlyWritten(bool),
    completed: time,
    lastAttempted: time,
    statusCodeErrorCounts: list(record(() => StoredStatusCodeErrorCount)),
    connectionErrorCount: int,
    unknownErrorCount: int,
    lastErrorMessage: optional(text),
    location: optional(text),
    abandoned: onlyWritten(bool),
    whenCreated: time,
  },
  {
    store: ({ id, item: { itemType, abandoned, statusCodeErrorCounts, ...item } }) => ({
      ...item,
      id,
      itemType: itemType.propName,
      synced: item.completed !== undefined,
      abandoned,
      statusCodeErrorCounts: [...statusCodeErrorCounts]
        .map(([statusCode, count]) => ({ statusCode, count }))
        .toSorted((a, b) => a.statusCode - b.statusCode),
    }),
    restore: ({ id, itemType, localId, whenCreated, statusCodeErrorCounts, ...attempts }) => ({
      id,
      item: new Synchronisation(restoreSyncItemType(itemType), localId, whenCreated, {
        ...attempts,
        statusCodeErrorCounts: new Map(
          statusCodeErrorCounts.map(({ statusCode, count }) => [statusCode, count]),
        ),
      }),
    }),
  },
) {}
