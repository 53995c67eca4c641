import { ZonedDateTime, type Clock } from '@ql/core/dates';
import { ConnectionError, HttpCommunicationError } from '@ql/domain/communication';
import type { Synchronisation, SyncFailedResult, SyncSucceededResult } from '@ql/domain/outbox';
import type { Database } from '@ql/persistence/database';
import { RealmSynchronisation } from '@ql/persistence/outbox';
import { throwIfUndefined } from '@ql/core/errors';

/** The only way in which a row of the outbox changes. */
export function recordSyncResult(
  realm: Database,
  id: number,
  result: SyncSucceededResult | SyncFailedResult,
): Synchronisation {
  return realm.write(() => {
    const stored = throwIfUndefined(realm.object(RealmSynchronisation, id));
    const item = stored.toDomainObject().item.addSyncResult(result);
    realm.update(stored, RealmSynchronisation.createUnmanagedObject({ id, item }));
    return item;
  });
}

function statusOf(error: Error): SyncFailedResult['status'] {
  if (error instanceof ConnectionError) return 'CONNECTION';
  return error instanceof HttpCommunicationError ? error.statusCode : 'UNKNOWN';
}

export function createSyncFailedErrorMessage(error: Error): string {
  const status = error instanceof HttpCommunicationError ? `(${error.statusCode})` : '';
  return [`${error.name}:`, error.message.trim(), status].filter(Boolean).join(' ');
}

export const failedResult = (error: Error, clock: Clock): SyncFailedResult => ({
  attempted: ZonedDateTime.now(clock),
  status: statusOf(error),
  message: createSyncFailedErrorMessage(error),
});
