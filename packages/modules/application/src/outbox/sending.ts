import { ZonedDateTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { reportOnce, reportThrown } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import type { OutboxRow } from '@ql/persistence/outbox';
import { StorageError } from '@ql/platform/files';
import { synchronisationActions } from '@ql/state/outbox';
import { jwtSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import { signedIn } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { abortable, withTimeLimit } from '../workflows';
import { SEND_LIMIT, type Sender } from './outgoing';
import { failedResult, findRow, recordSyncResult } from './results';
import { createSenders } from './senders';

/** Between attempts, and between looks at the queue. */
export const PAUSE = 1000;

const UPLOAD_LIMIT = 60 * 60_000;

const UPLOADS: readonly SyncItemType[] = [
  SyncItemType.Diary_Finished,
  SyncItemType.PinchlyMigrationBackupFile,
  SyncItemType.SharedFile,
  SyncItemType.ThermalImage,
];

const { syncItemQueued, syncItemStartingSync, syncItemSuccess, syncItemFailure } =
  synchronisationActions;

/** What came of a row, and the write that records it. */
interface Outcome {
  readonly write: () => void;
  readonly error?: Error;
}

/** Sends single rows, and sees to it that what comes of them is recorded and told. */
export function createSending(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const senders: Readonly<Record<string, Sender>> = createSenders(dependencies);

  /** Outlives the queue's loop, which ends at a logout. */
  let unwritten: (Outcome & { readonly row: OutboxRow }) | undefined;
  let refusedToken: string | undefined;

  /** Whether the last failure was a 401. A new token may have come even before that. */
  const wasTokenRefused = () => refusedToken !== undefined;
  const isTokenRefused = (state: RootState) =>
    wasTokenRefused() && jwtSelector(state)?.stringValue === refusedToken;

  function* carryOut(row: OutboxRow, snapshot: RootState): SagaGenerator<Outcome> {
    const { propName } = row.item.itemType;
    const sender = senders[propName];
    if (!sender) throw new IllegalStateError(`Unhandled SyncItemType ${propName}`);
    const { send, change } = yield* call(sender, row, snapshot);
    if (!send) {
      const result = { completed: ZonedDateTime.now(clock) };
      recordSyncResult(database, row, result, () => change?.({}));
      return { write: () => {} };
    }
    const answer = yield* abortable((signal) => send(...signedIn(snapshot), signal));
    const result = { completed: ZonedDateTime.now(clock), location: answer.location };
    return { write: () => recordSyncResult(database, row, result, () => change?.(answer)) };
  }

  function* attempt(row: OutboxRow, snapshot: RootState): SagaGenerator<Outcome> {
    const limit = UPLOADS.includes(row.item.itemType) ? UPLOAD_LIMIT : SEND_LIMIT;
    try {
      return yield* withTimeLimit(limit, () => carryOut(row, snapshot));
    } catch (thrown) {
      const error = ensureIsError(thrown);
      const result = failedResult(error, clock);
      refusedToken = result.status === 401 ? jwtSelector(snapshot)?.stringValue : undefined;
      return { write: () => recordSyncResult(database, row, result), error };
    }
  }

  function* tellResult(row: OutboxRow, error?: Error) {
    const item = findRow(database, row)?.toDomainObject().item;
    if (!item) return;
    const name = `${item.itemType.propName} ${item.localId}`;
    if (item.completed) {
      console.log(`🔄✅ SYNC SUCCESS: ${name}`);
      yield* put(syncItemSuccess(item));
      return;
    }
    console.warn(`🔄⚠️ SYNC FAILURE: ${name}`, item.lastErrorMessage);
    if (error instanceof StorageError) {
      // It recurs until there is room again, and each `syncItemFailure` makes a report.
      reportOnce(error);
      yield* put(syncItemQueued(item));
    } else {
      yield* put(syncItemFailure(item));
    }
  }

  /** Nothing else is sent before: a full disk must not make a record arrive twice. */
  function* writeResult() {
    let isReported = false;
    while (unwritten) {
      try {
        unwritten.write();
      } catch (error) {
        if (!isReported) reportThrown(error);
        isReported = true;
        yield* delay(PAUSE);
        continue;
      }
      const { row, error } = unwritten;
      unwritten = undefined;
      yield* call(tellResult, row, error);
    }
  }

  function* send(row: OutboxRow, snapshot: RootState) {
    yield* put(syncItemStartingSync(row.item));
    unwritten = { row, ...(yield* call(attempt, row, snapshot)) };
    yield* call(writeResult);
  }

  return { send, writeResult, isTokenRefused, wasTokenRefused };
}
