import { ZonedDateTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import { reportThrown } from '@ql/core/reporting';
import { StoredSynchronisation, type OutboxRow } from '@ql/persistence/outbox';
import { synchronisationActions } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { signedIn, type Sender } from './outgoing';
import { failedResult, recordSyncResult } from './results';
import { createSenders } from './senders';

/** Between attempts, and between looks at the queue. */
export const PAUSE = 1000;

const { syncItemStartingSync, syncItemSuccess, syncItemFailure } = synchronisationActions;

/** Sends single rows, and sees to it that what comes of them is recorded and told. */
export function createSending(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const senders: Readonly<Record<string, Sender>> = createSenders(dependencies);

  /** Outlives the queue's loop: on a full disk the login can't be renewed either, which ends it. */
  let unwritten: { readonly id: number; readonly write: () => void } | undefined;

  /** Gives the write that records what came of it. */
  function* attempt({ id, item }: OutboxRow, snapshot: RootState): SagaGenerator<() => void> {
    try {
      const sender = senders[item.itemType.propName];
      if (!sender) throw new IllegalStateError(`Unhandled SyncItemType ${item.itemType.propName}`);
      const { send, change } = yield* call(sender, { id, item }, snapshot);
      if (!send) {
        const result = { completed: ZonedDateTime.now(clock) };
        recordSyncResult(database, id, result, () => change?.({}));
        return () => {};
      }
      const answer = yield* call(send, ...signedIn(snapshot));
      const result = { completed: ZonedDateTime.now(clock), location: answer.location };
      return () => recordSyncResult(database, id, result, () => change?.(answer));
    } catch (error) {
      const result = failedResult(ensureIsError(error), clock);
      return () => recordSyncResult(database, id, result);
    }
  }

  function* tellResult(id: number) {
    const { item } = throwIfUndefined(database.object(StoredSynchronisation, id)).toDomainObject();
    const name = `${item.itemType.propName} ${item.localId}`;
    if (item.completed) {
      console.log(`🔄✅ SYNC SUCCESS: ${name}`);
      yield* put(syncItemSuccess(item));
    } else {
      console.warn(`🔄⚠️ SYNC FAILURE: ${name}`, item.lastErrorMessage);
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
      const { id } = unwritten;
      unwritten = undefined;
      yield* call(tellResult, id);
    }
  }

  function* send(row: OutboxRow, snapshot: RootState) {
    yield* put(syncItemStartingSync(row.item));
    unwritten = { id: row.id, write: yield* call(attempt, row, snapshot) };
    yield* call(writeResult);
  }

  return { send, writeResult };
}
