import { ZonedDateTime, type Clock } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { ConnectionError, HttpCommunicationError } from '@ql/domain/communication';
import type { SyncFailedResult, SyncSucceededResult } from '@ql/domain/outbox';
import type { Database } from '@ql/persistence/database';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { StorageError } from '@ql/platform/files';

export type SyncResult = SyncSucceededResult | SyncFailedResult;

/** The only way in which a row of the outbox changes; what changes with it is stored with it. */
export function recordSyncResult(
  database: Database,
  id: number,
  result: SyncResult,
  changeAlso?: () => void,
) {
  database.write(() => {
    const row = throwIfUndefined(database.object(StoredSynchronisation, id));
    const item = row.toDomainObject().item.addSyncResult(result);
    database.update(row, StoredSynchronisation.from({ id, item }));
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
