import { ZonedDateTime, type Clock } from '@ql/core/dates';
import { ConnectionError, HttpCommunicationError } from '@ql/domain/communication';
import type { SyncFailedResult, SyncSucceededResult } from '@ql/domain/outbox';
import type { Database } from '@ql/persistence/database';
import { StoredSynchronisation, type OutboxRow } from '@ql/persistence/outbox';
import { StorageError } from '@ql/platform/files';

export type SyncResult = SyncSucceededResult | SyncFailedResult;

/** As it is stored now. Damage to the database may have taken it, and another may have got its number. */
export function findRow(database: Database, { id, item: { localId } }: OutboxRow) {
  return database.objects(StoredSynchronisation, { where: { id, localId } })[0];
}

/** The only way in which a row of the outbox changes; what changes with it is stored with it. */
export function recordSyncResult(
  database: Database,
  row: OutboxRow,
  result: SyncResult,
  changeAlso?: () => void,
) {
  database.write(() => {
    const stored = findRow(database, row);
    if (!stored) return;
    const item = stored.toDomainObject().item.addSyncResult(result);
    database.update(stored, StoredSynchronisation.from({ id: row.id, item }));
    changeAlso?.();
  });
}

function statusOf(error: Error): SyncFailedResult['status'] {
  if (error instanceof ConnectionError || error instanceof StorageError) return 'CONNECTION';
  return error instanceof HttpCommunicationError ? error.statusCode : 'UNKNOWN';
}

function createSyncFailedErrorMessage(error: Error): string {
  const status = error instanceof HttpCommunicationError ? `(${error.statusCode})` : '';
  return [`${error.name}:`, error.message.trim(), status].filter(Boolean).join(' ');
}

export const failedResult = (error: Error, clock: Clock): SyncFailedResult => ({
  attempted: ZonedDateTime.now(clock),
  status: statusOf(error),
  message: createSyncFailedErrorMessage(error),
});
