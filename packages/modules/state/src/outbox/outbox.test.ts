import { ZonedDateTime } from '@ql/core/dates';
import { Synchronisation, SyncItemType } from '@ql/domain/outbox';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { synchronisationActions } from '.';

const attempted = ZonedDateTime.parse('2024-03-05T08:00Z');
const started = new Synchronisation(SyncItemType.Programme_Started, 'programme');
const finished = new Synchronisation(SyncItemType.Programme_Finished, 'programme');
const message = new Synchronisation(SyncItemType.Message_Send, 'message');

test('the rows of one record share an entry, which tells the last that was heard of them', () => {
  const store = createReduxStore();
  const {
    loadSyncItemStatus,
    syncItemQueued,
    syncItemStartingSync,
    syncItemSuccess,
    syncItemFailure,
  } = synchronisationActions;
  const statusAfter = (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(action);
    return Object.fromEntries(store.getState().synchronisation.itemStatus);
  };
  const refused = message.addSyncResult({ attempted, status: 409 });

  expect(statusAfter(syncItemQueued(message))).toEqual({ message: 'Queued' });
  expect(statusAfter(loadSyncItemStatus.success([started, finished]))).toEqual({
    message: 'Queued',
    programme: 'Queued',
  });
  expect(statusAfter(syncItemStartingSync(finished)).programme).toBe('Syncing');
  expect(
    statusAfter(syncItemFailure(finished.addSyncResult({ attempted, status: 'CONNECTION' })))
      .programme,
  ).toBe('Retrying');
  expect(
    statusAfter(syncItemSuccess(finished.addSyncResult({ completed: attempted }))).programme,
  ).toBe('Completed');
  expect(statusAfter(syncItemFailure(refused)).message).toBe('Abandoned');
  expect(store.getState().synchronisation.items.get('message')).toBe(refused);
});
