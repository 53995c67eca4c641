import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { readable, reportError } from '@ql/core/reporting';
import { SYNC_PENDING_NOTIFICATION_ID } from '@ql/domain/outbox';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { synchronisationActions, syncItemStatusSelector } from '@ql/state/outbox';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import type { ActionPattern } from 'redux-saga/effects';
import { call, fork, put, race, select, take, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { readableText } from '../support/readable-text';
import { answer, answerPreparation, putAfter } from '../workflows';
import { followCompletedHousekeeping } from './housekeeping';
import { createQueue } from './queue';

const { loadSyncItemStatus, updateSyncItemStatus, syncItemFailure, reset } = synchronisationActions;
const { automaticLogin, manualLogin, logout } = authenticationActions;

const runFromLogin = (work: () => Generator, ends: ActionPattern) =>
  fork(function* () {
    while (true) {
      yield* take(loginSuccessActionTypes);
      yield* race([call(work), take(ends)]);
    }
  });

/** Runs the outbox while somebody is signed in, and tells how its items stand. */
export function* synchronisationSaga(dependencies: SagaDependencies) {
  const { database } = dependencies;
  const { processQueue, announceRows } = createQueue(dependencies);

  function findItem(localId: string) {
    const query = { where: { localId }, orderBy: 'id', limit: 1 } as const;
    const [row] = database.objects(StoredSynchronisation, query);
    if (row) return row.toDomainObject().item;
    throw new IllegalStateError(`No RealmSynchronisation found for item ID [${localId}]`);
  }

  yield* answerPreparation('SyncSaga', (ids) =>
    ids.filter((id) => id === SYNC_PENDING_NOTIFICATION_ID),
  );
  yield* answer(loadSyncItemStatus, 'latest', function* () {
    const rows = database.objects(StoredSynchronisation, { where: { synced: false } });
    return readable(rows, (row) => row.toDomainObject().item);
  });
  yield* takeEvery(updateSyncItemStatus.request, function* ({ payload: localId }) {
    // Whatever is being sent tells by itself how that ends.
    const status = yield* select(syncItemStatusSelector);
    if (status.get(localId) === 'Syncing') return;
    try {
      yield* put(updateSyncItemStatus.success(findItem(localId)));
    } catch (error) {
      yield* put(updateSyncItemStatus.failure(ensureIsError(error)));
    }
  });
  yield* takeEvery(syncItemFailure, function* ({ payload: item }) {
    if (!item.abandoned) return;
    console.error(`🔄❌ SYNC ABANDONED: ${item.itemType.propName} ${item.localId}`);
    reportError(new IllegalStateError('Synchronisation abandoned for item'), {
      synchronisation: readableText(item),
    });
  });
  yield* followCompletedHousekeeping();
  yield* putAfter(logout.success, () => reset());
  yield* putAfter(manualLogin.success, () => loadSyncItemStatus.request());
  yield* put(loadSyncItemStatus.request());
  yield* runFromLogin(announceRows, [logout.success]);
  yield* runFromLogin(processQueue, [logout.success, automaticLogin.failure]);
}
