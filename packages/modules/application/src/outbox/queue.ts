import { ZonedDateTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { SyncFailedResult, SyncSucceededResult } from '@ql/domain/outbox';
import { RealmSynchronisation, type OutboxRow } from '@ql/persistence/outbox';
import { synchronisationActions } from '@ql/state/outbox';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { call, delay, put, race, select, take, takeEvery } from 'typed-redux-saga';

import { checkReadyToCommunicateWithQuenlowPlatform } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { failedResult, recordSyncResult } from './results';
import { createSenders, type Sender } from './senders';

const PAUSE = 1000;

type SyncResult = SyncSucceededResult | SyncFailedResult;

/** Sends what the patient has recorded: one row after the other, in the order of their ids. */
export function createSynchronisationSaga(dependencies: SagaDependencies) {
  const { realm, clock } = dependencies;
  const senders: Readonly<Record<string, Sender>> = createSenders(dependencies);

  const waitingRows = (from: number, limit?: number) =>
    realm
      .objects(RealmSynchronisation, {
        where: { synced: false, abandoned: false, id: { from } },
        orderBy: 'id',
        limit,
      })
      .map((row) => row.toDomainObject());

  const findHead = () => waitingRows(0, 1)[0];

  function isReady(state: RootState): boolean {
    try {
      checkReadyToCommunicateWithQuenlowPlatform(state, clock);
      return true;
    } catch {
      return false;
    }
  }

  function* send(row: OutboxRow) {
    const { localId } = row.item;
    const itemType = row.item.itemType.propName;
    try {
      const sender = senders[itemType];
      if (!sender) throw new IllegalStateError(`Unhandled SyncItemType ${itemType}`);
      const { user, authentication } = yield* select((state: RootState) => state);
      const token = throwIfUndefined(authentication.jwt, 'No JWT present in state');
      const sendNow = sender(row);
      const { location } = yield* call(sendNow, throwIfUndefined(user ?? undefined), token);
      return { completed: ZonedDateTime.now(clock), location };
    } catch (thrown) {
      const error = ensureIsError(thrown);
      console.warn(`🔄⚠️ SYNC FAILURE: ${itemType} ${localId}`, error.message);
      return failedResult(error, clock);
    }
  }

  /** Until the result is stored nothing else is sent: a full disk must not make a record arrive twice. */
  function* record(id: number, result: SyncResult) {
    let isReported = false;
    while (true) {
      try {
        return recordSyncResult(realm, id, result);
      } catch (error) {
        if (!isReported) reportError(ensureIsError(error));
        isReported = true;
        yield* delay(PAUSE);
      }
    }
  }

  function* processQueue() {
    let announcedTo = 0;

    function* announce() {
      for (const { id, item } of waitingRows(announcedTo + 1)) {
        announcedTo = id;
        const isKnown = yield* select((state: RootState) =>
          state.synchronisation.itemStatus.has(item.localId),
        );
        if (!isKnown) yield* put(synchronisationActions.syncItemQueued(item));
      }
    }

    while (true) {
      yield* call(announce);
      const mayGo = isReady(yield* select((state: RootState) => state));
      yield* delay(PAUSE);
      const head = findHead();
      if (!mayGo || !head) continue;

      if (head.item.lastAttempted) yield* delay(PAUSE);
      yield* put(synchronisationActions.syncItemStartingSync(head.item));
      const result = yield* call(send, head);
      const item = yield* call(record, head.id, result);
      if (item.completed) {
        console.log(`🔄✅ SYNC SUCCESS: ${item.itemType.propName} ${item.localId}`);
        yield* put(synchronisationActions.syncItemSuccess(item));
      } else {
        yield* put(synchronisationActions.syncItemFailure(item));
      }
    }
  }

  function* synchronisationFlow() {
    while (true) {
      yield* take(loginSuccessActionTypes);
      yield* race([
        call(processQueue),
        take([authenticationActions.logout.success, authenticationActions.automaticLogin.failure]),
      ]);
    }
  }

  return {
    *run() {
      yield* answer(synchronisationActions.loadSyncItemStatus, 'latest', function* () {
        return realm
          .objects(RealmSynchronisation, { where: { synced: false } })
          .map((row) => row.toDomainObject().item);
      });
      yield* takeEvery(synchronisationActions.syncItemFailure, function* ({ payload: item }) {
        if (!item.abandoned) return;
        console.error(`🔄❌ SYNC ABANDONED: ${item.itemType.propName} ${item.localId}`);
        reportError(new IllegalStateError('Synchronisation abandoned for item'), {
          itemType: item.itemType.propName,
          localId: item.localId,
          lastErrorMessage: item.lastErrorMessage,
        });
      });
      yield* takeEvery(authenticationActions.logout.success, function* () {
        yield* put(synchronisationActions.reset());
      });
      yield* put(synchronisationActions.loadSyncItemStatus.request());
      yield* call(synchronisationFlow);
    },
  };
}
