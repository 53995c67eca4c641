import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import { reportThrown } from '@ql/core/reporting';
import type { Database } from '@ql/persistence/database';
import { RealmSynchronisation, type OutboxRow } from '@ql/persistence/outbox';
import { synchronisationActions } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { call, delay, put, select, type SagaGenerator } from 'typed-redux-saga';

import { checkReadyToCommunicateWithQuenlowPlatform } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { createQueueEmptyReport } from './housekeeping';
import { signedIn, type Sender } from './outgoing';
import { failedResult, recordSyncResult } from './results';
import { createSenders } from './senders';

const PAUSE = 1000;

/** In the order in which they are sent. */
export const waitingRows = (realm: Database, fromId: number, limit?: number) =>
  realm
    .objects(RealmSynchronisation, {
      where: { synced: false, abandoned: false, id: { from: fromId } },
      orderBy: 'id',
      limit,
    })
    .map((row) => row.toDomainObject());

/** Sends what the patient has recorded, one row after the other. */
export function createQueue(dependencies: SagaDependencies) {
  const { realm, clock } = dependencies;
  const senders: Readonly<Record<string, Sender>> = createSenders(dependencies);
  const reportEmptyQueue = createQueueEmptyReport(dependencies);

  /** Outlives the loop: on a full disk the login can't be renewed either, which ends the loop. */
  let unwritten: { readonly id: number; readonly write: () => void } | undefined;

  /** All rows before this one are done: many may have been given up, and none comes back. */
  let firstId = 0;

  function findHead(): OutboxRow | undefined {
    const [head] = waitingRows(realm, firstId, 1);
    if (head) firstId = head.id;
    return head;
  }

  function isReady(state: RootState): boolean {
    try {
      checkReadyToCommunicateWithQuenlowPlatform(state, clock);
      return true;
    } catch {
      return false;
    }
  }

  /** Gives the write that records what came of it. */
  function* attempt(row: OutboxRow, snapshot: RootState): SagaGenerator<() => void> {
    const { id, item } = row;
    try {
      const sender = senders[item.itemType.propName];
      if (!sender) throw new IllegalStateError(`Unhandled SyncItemType ${item.itemType.propName}`);
      const { send, change } = yield* call(sender, row, snapshot);
      if (!send) {
        const result = { completed: ZonedDateTime.now(clock) };
        recordSyncResult(realm, id, result, () => change?.({}));
        return () => {};
      }
      const answer = yield* call(send, ...signedIn(snapshot));
      const result = { completed: ZonedDateTime.now(clock), location: answer.location };
      return () => recordSyncResult(realm, id, result, () => change?.(answer));
    } catch (error) {
      const result = failedResult(ensureIsError(error), clock);
      return () => recordSyncResult(realm, id, result);
    }
  }

  function* announceResult(id: number) {
    const { item } = throwIfUndefined(realm.object(RealmSynchronisation, id)).toDomainObject();
    const name = `${item.itemType.propName} ${item.localId}`;
    if (item.completed) {
      console.log(`🔄✅ SYNC SUCCESS: ${name}`);
      yield* put(synchronisationActions.syncItemSuccess(item));
    } else {
      console.warn(`🔄⚠️ SYNC FAILURE: ${name}`, item.lastErrorMessage);
      yield* put(synchronisationActions.syncItemFailure(item));
    }
  }

  /** Nothing else is sent before: a full disk must not make a record arrive twice. */
  function* conclude(id: number, write: () => void) {
    unwritten = { id, write };
    let isReported = false;
    while (unwritten) {
      try {
        write();
        unwritten = undefined;
      } catch (error) {
        if (!isReported) reportThrown(error);
        isReported = true;
        yield* delay(PAUSE);
      }
    }
    yield* call(announceResult, id);
  }

  return function* processQueue() {
    let announcedTo = 0;
    let whenReportedEmpty: LocalDate | undefined;

    function* announceNewRows() {
      const snapshot = yield* select((state: RootState) => state);
      for (const { id, item } of waitingRows(realm, announcedTo + 1)) {
        announcedTo = id;
        if (!snapshot.synchronisation.itemStatus.has(item.localId)) {
          yield* put(synchronisationActions.syncItemQueued(item));
        }
      }
      return snapshot;
    }

    function* waitUntilReady() {
      let snapshot = yield* call(announceNewRows);
      let wasReady: boolean;
      do {
        wasReady = isReady(snapshot);
        yield* delay(PAUSE);
        snapshot = yield* call(announceNewRows);
      } while (!wasReady);
      return snapshot;
    }

    if (unwritten) yield* call(conclude, unwritten.id, unwritten.write);
    while (true) {
      if (findHead()) {
        whenReportedEmpty = undefined;
        const snapshot = yield* call(waitUntilReady);
        const head = findHead();
        if (!head) continue;
        if (head.item.lastAttempted) yield* delay(PAUSE);
        yield* put(synchronisationActions.syncItemStartingSync(head.item));
        yield* call(conclude, head.id, yield* call(attempt, head, snapshot));
      } else {
        const today = LocalDate.now(clock);
        if (whenReportedEmpty?.isBefore(today) ?? true) {
          whenReportedEmpty = today;
          yield* call(reportEmptyQueue);
        }
        yield* delay(PAUSE);
      }
    }
  };
}
