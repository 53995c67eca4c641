import { LocalDate } from '@ql/core/dates';
import type { Database } from '@ql/persistence/database';
import { StoredSynchronisation, type OutboxRow } from '@ql/persistence/outbox';
import { appState } from '@ql/platform/app-state';
import { keyOfItem, synchronisationActions } from '@ql/state/outbox';
import { authenticationActions, jwtSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { eventChannel } from 'redux-saga';
import { call, delay, fork, put, race, select, take } from 'typed-redux-saga';

import { checkReadyForPlatform } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { waitFor } from '../workflows';
import { createQueueEmptyReport } from './housekeeping';
import { removeLeftovers } from './leftovers';
import { createSending, PAUSE } from './sending';

const A_MINUTE = 60_000;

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
  const { send, writeResult, isTokenRefused, wasTokenRefused } = createSending(dependencies);
  const reportEmptyQueue = createQueueEmptyReport(dependencies);

  /** Never in browsers: what a page begins to send while it is closed is sent again later. */
  const fallingAsleep = eventChannel<true>((tell) =>
    appState.onChange(() => {
      if (!appState.isAwake()) tell(true);
    }),
  );
  let leftoversRemoved: Promise<void> | undefined;

  /** From the beginning each time: after damage to the database new rows get numbers that others had. */
  const findHead = (): OutboxRow | undefined => waitingRows(database, 0, 1)[0];

  /** The state to send with, or nothing as long as nobody can send. */
  function readyState(state: RootState): RootState | undefined {
    try {
      checkReadyForPlatform(state, clock);
      return isTokenRefused(state) ? undefined : state;
    } catch {
      return undefined;
    }
  }

  /** A token is refused when it was withdrawn, or when the phone's clock has been changed. */
  function* replaceRefusedTokens() {
    while (true) {
      yield* waitFor(isTokenRefused);
      yield* put(authenticationActions.automaticLogin.request());
      yield* delay(A_MINUTE);
    }
  }

  /**
   * Android's timers rest until the return: leaving ends the pause, and after that only a row that
   * has failed gets one. Nothing else ends that: three failures can be the end of a record.
   */
  function* pauseBefore({ item: { lastAttempted } }: OutboxRow) {
    const pause = delay(lastAttempted ? 2 * PAUSE : PAUSE);
    if (appState.isAwake()) yield* race([pause, take(fallingAsleep)]);
    // After a 401 only another token is waited for.
    else if (lastAttempted && !wasTokenRefused()) yield* pause;
  }

  function* processQueue() {
    let whenReportedEmpty: LocalDate | undefined;

    yield* call(() => (leftoversRemoved ??= removeLeftovers()));
    yield* call(writeResult);
    yield* fork(replaceRefusedTokens);
    while (true) {
      const waiting = findHead();
      if (waiting) {
        whenReportedEmpty = undefined;
        yield* call(pauseBefore, waiting);
        const snapshot = yield* waitFor(readyState);
        const head = findHead();
        if (head) yield* call(send, head, snapshot);
      } else {
        const today = LocalDate.now(clock);
        if (!(yield* select(jwtSelector))) whenReportedEmpty = undefined;
        else if (whenReportedEmpty?.isBefore(today) ?? true) {
          whenReportedEmpty = today;
          yield* fork(reportEmptyQueue);
        }
        // What was pressed last may be stored a moment after the patient has left.
        yield* race([delay(PAUSE), appState.isAwake() ? take(fallingAsleep) : take('*')]);
      }
    }
  }

  /** Tells of what waits, whether or not anything can be sent. */
  function* announceRows() {
    let announcedTo = 0;
    while (true) {
      const head = findHead();
      const rows = head ? [head, ...waitingRows(database, announcedTo + 1)] : [];
      for (const { id, item } of rows) {
        announcedTo = Math.max(announcedTo, id);
        const { items } = yield* select(({ synchronisation }: RootState) => synchronisation);
        if (!items.has(keyOfItem(item))) yield* put(synchronisationActions.syncItemQueued(item));
      }
      yield* delay(PAUSE);
    }
  }

  return { processQueue, announceRows };
}
