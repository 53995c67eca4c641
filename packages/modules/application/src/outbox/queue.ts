import { LocalDate } from '@ql/core/dates';
import type { Database } from '@ql/persistence/database';
import { StoredSynchronisation, type OutboxRow } from '@ql/persistence/outbox';
import { synchronisationActions } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { call, delay, put, select } from 'typed-redux-saga';

import { checkReadyToCommunicateWithQuenlowPlatform } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { createQueueEmptyReport } from './housekeeping';
import { createSending, PAUSE } from './sending';

/** In the order in which they are sent. */
export const waitingRows = (database: Database, fromId: number, limit?: number) =>
  database
    .objects(StoredSynchronisation, {
      where: { synced: false, abandoned: false, id: { from: fromId } },
      orderBy: 'id',
      limit,
    })
    .map((row) => row.toDomainObject());

/** Sends what the patient has recorded, one row after the other. */
export function createQueue(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const { send, writeResult } = createSending(dependencies);
  const reportEmptyQueue = createQueueEmptyReport(dependencies);

  /** The rows before this one are done for good, however many were given up. */
  let firstId = 0;

  function findHead(): OutboxRow | undefined {
    const [head] = waitingRows(database, firstId, 1);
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

  return function* processQueue() {
    let announcedTo = 0;
    let whenReportedEmpty: LocalDate | undefined;

    function* announceNewRows() {
      const snapshot = yield* select((state: RootState) => state);
      for (const { id, item } of waitingRows(database, announcedTo + 1)) {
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

    yield* call(writeResult);
    while (true) {
      if (findHead()) {
        whenReportedEmpty = undefined;
        const snapshot = yield* call(waitUntilReady);
        const head = findHead();
        if (head?.item.lastAttempted) yield* delay(PAUSE);
        if (head) yield* call(send, head, snapshot);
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
