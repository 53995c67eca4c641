import { ZonedDateTime } from '@ql/core/dates';
import { Synchronisation, SyncItemType } from '@ql/domain/outbox';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import {
  abandonedSynchronisationSelector,
  syncItemStatusSelector,
  synchronisationActions,
} from '.';

const attempted = ZonedDateTime.parse('2024-03-05T08:00Z');
const started = new Synchronisation(SyncItemType.Programme_Started, 'programme');
const finished = new Synchronisation(SyncItemType.Programme_Finished, 'programme');
const message = new Synchronisation(SyncItemType.Message_Send, 'message');
const amendedAt = (time: string) =>
  new Synchronisation(
    SyncItemType.TrackingDiaryEntry_Revision,
    'entry',
    ZonedDateTime.parse(`2024-03-05T${time}Z`),
  );

test('what is sent of one record has its own status each', () => {
  const store = createReduxStore();
  const {
    loadSyncItemStatus,
    syncItemQueued,
    syncItemStartingSync,
    syncItemSuccess,
    syncItemFailure,
  } = synchronisationActions;
  const statusesAfter = (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(action);
    return [message, started, finished].map(({ itemType, localId }) =>
      syncItemStatusSelector(store.getState(), itemType, localId),
    );
  };
  const refused = message.addSyncResult({ attempted, status: 409 });
  const unanswered = started.addSyncResult({ attempted, status: 'CONNECTION' });
  const sent = finished.addSyncResult({ completed: attempted });

  expect(statusesAfter(syncItemQueued(message))).toEqual(['Queued', undefined, undefined]);
  expect(statusesAfter(loadSyncItemStatus.success([unanswered, finished]))).toEqual([
    'Queued',
    'Retrying',
    'Queued',
  ]);
  expect(statusesAfter(syncItemStartingSync(finished))).toEqual(['Queued', 'Retrying', 'Syncing']);
  expect(statusesAfter(syncItemSuccess(sent))).toEqual(['Queued', 'Retrying', 'Completed']);
  expect(statusesAfter(syncItemFailure(refused))).toEqual(['Abandoned', 'Retrying', 'Completed']);

  const refusedToo = amendedAt('07:00').addSyncResult({ attempted, status: 409 });
  store.dispatch(syncItemFailure(refusedToo));
  store.dispatch(syncItemSuccess(amendedAt('07:05').addSyncResult({ completed: attempted })));
  expect(abandonedSynchronisationSelector(store.getState())).toEqual([refused, refusedToo]);
});
