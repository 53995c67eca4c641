import { IllegalStateError } from '@ql/core/errors';
import { readable, reportError, reportOnce } from '@ql/core/reporting';
import { SYNC_PENDING_NOTIFICATION_ID } from '@ql/domain/outbox';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { synchronisationActions } from '@ql/state/outbox';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import { call, delay, fork, put, race, take, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { readableText } from '../support/readable-text';
import { answer, answerPreparation, putAfter } from '../workflows';
import { followCompletedHousekeeping } from './housekeeping';
import { createQueue } from './queue';
import { PAUSE } from './sending';

const { loadSyncItemStatus, syncItemFailure } = synchronisationActions;
const { manualLogin, logout } = authenticationActions;

/** Even if the database can't be read for a moment: nothing else would send what waits. */
function* keepRunning(work: () => Generator) {
  while (true) {
    try {
      yield* call(work);
    } catch (error) {
      reportOnce(error);
      yield* delay(PAUSE);
    }
  }
}

const runWhileSignedIn = (work: () => Generator) =>
  fork(function* () {
    while (true) {
      yield* take(loginSuccessActionTypes);
      yield* race([call(keepRunning, work), take(logout.success)]);
    }
  });

/** Runs the outbox while somebody is signed in, and tells how its items stand. */
export function* synchronisationSaga(dependencies: SagaDependencies) {
  const { database } = dependencies;
  const { processQueue, announceRows } = createQueue(dependencies);

  yield* answerPreparation('SyncSaga', (ids) =>
    ids.filter((id) => id === SYNC_PENDING_NOTIFICATION_ID),
  );
  yield* answer(loadSyncItemStatus, 'latest', function* () {
    const rows = database.objects(StoredSynchronisation, { where: { synced: false } });
    return readable(rows, (row) => row.toDomainObject().item);
  });
  yield* takeEvery(syncItemFailure, function* ({ payload: item }) {
    if (!item.abandoned) return;
    console.error(`🔄❌ SYNC ABANDONED: ${item.itemType.propName} ${item.localId}`);
    reportError(new IllegalStateError('Synchronisation abandoned for item'), {
      synchronisation: readableText(item),
    });
  });
  yield* followCompletedHousekeeping();
  yield* putAfter(manualLogin.success, () => loadSyncItemStatus.request());
  yield* put(loadSyncItemStatus.request());
  yield* runWhileSignedIn(announceRows);
  yield* runWhileSignedIn(processQueue);
}
