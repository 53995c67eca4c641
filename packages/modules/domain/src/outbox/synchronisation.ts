import type { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';

import type { SyncItemType } from './item-types';

export const SYNC_PENDING_NOTIFICATION_ID = 'sync-pending-notification';

export interface SyncSucceededResult {
  readonly completed: ZonedDateTime;
  readonly location?: string;
}

export interface SyncFailedResult {
  readonly attempted: ZonedDateTime;
  /** The HTTP status, or what else stood in the way. */
  readonly status: number | 'CONNECTION' | 'UNKNOWN';
  readonly message?: string;
}

const UNKNOWN_ERRORS_TO_ABANDON = 3;
const STATUS_ERRORS_TO_ABANDON: ReadonlyMap<number, number> = new Map([
  [400, 3],
  [404, 3],
  [409, 1],
  [413, 1],
  [452, 1],
]);

type Attempts = Partial<
  Omit<Synchronisation, 'itemType' | 'localId' | 'whenCreated' | 'abandoned' | 'addSyncResult'>
>;

/** One item of the outbox, with what came of sending it. */
export class Synchronisation {
  readonly completed?: ZonedDateTime;
  readonly lastAttempted?: ZonedDateTime;
  readonly location?: string;
  readonly lastErrorMessage?: string;
  readonly statusCodeErrorCounts: ReadonlyMap<number, number> = new Map();
  readonly connectionErrorCount: number = 0;
  readonly unknownErrorCount: number = 0;

  constructor(
    readonly itemType: SyncItemType,
    readonly localId: string,
    readonly whenCreated?: ZonedDateTime,
    attempts: Attempts = {},
  ) {
    Object.assign(this, attempts);
  }

  /** Given up for good. A lost connection never leads here. */
  get abandoned(): boolean {
    if (this.completed) return false;
    if (this.unknownErrorCount >= UNKNOWN_ERRORS_TO_ABANDON) return true;
    return [...this.statusCodeErrorCounts].some(
      ([status, count]) => count >= (STATUS_ERRORS_TO_ABANDON.get(status) ?? Infinity),
    );
  }

  /** The item as it is after this attempt. */
  addSyncResult(result: SyncSucceededResult | SyncFailedResult): Synchronisation {
    if (this.completed) {
      throw new IllegalStateError(
        `Item [${this.itemType.propName}/${this.localId}] already marked as synced, you should not be attempting to sync this again`,
      );
    }
    const changes = 'completed' in result ? afterSuccess(result) : afterFailure(this, result);
    const attempts = Object.assign({}, this, changes);
    return new Synchronisation(this.itemType, this.localId, this.whenCreated, attempts);
  }
}

function afterSuccess({ completed, location }: SyncSucceededResult): Attempts {
  return { completed, lastAttempted: completed, location };
}

function afterFailure(item: Synchronisation, result: SyncFailedResult): Attempts {
  const { attempted, status, message } = result;
  const attempt = { lastAttempted: attempted, lastErrorMessage: message };
  switch (status) {
    case 'CONNECTION':
      return { ...attempt, connectionErrorCount: item.connectionErrorCount + 1 };
    case 'UNKNOWN':
      return { ...attempt, unknownErrorCount: item.unknownErrorCount + 1 };
    default: {
      const counts = item.statusCodeErrorCounts;
      const count = (counts.get(status) ?? 0) + 1;
      return { ...attempt, statusCodeErrorCounts: new Map(counts).set(status, count) };
    }
  }
}
