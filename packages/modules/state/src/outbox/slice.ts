import type { Synchronisation } from '@ql/domain/outbox';

import { reducer } from '../kit';
import { synchronisationActions } from './actions';

export const SyncItemStatus = {
  Queued: 'Queued',
  Syncing: 'Syncing',
  Retrying: 'Retrying',
  Abandoned: 'Abandoned',
  Completed: 'Completed',
} as const;
export type SyncItemStatus = keyof typeof SyncItemStatus;

export interface SynchronisationState {
  readonly items: ReadonlyMap<
    string,
    { readonly item: Synchronisation; readonly status: SyncItemStatus }
  >;
}

const initial: SynchronisationState = { items: new Map() };

/** Several things may be sent of one record: that a message was opened, and each change of an entry. */
export const keyOfItem = ({ itemType, localId, whenCreated }: Synchronisation) =>
  [itemType.propName, localId, whenCreated].join('/');

function statusOf({ completed, abandoned, lastAttempted }: Synchronisation): SyncItemStatus {
  if (completed) return 'Completed';
  if (abandoned) return 'Abandoned';
  return lastAttempted ? 'Retrying' : 'Queued';
}

function withItems(
  slice: SynchronisationState,
  changed: readonly Synchronisation[],
  status = statusOf,
): SynchronisationState {
  const items = new Map(slice.items);
  for (const item of changed) {
    items.set(keyOfItem(item), { item, status: status(item) });
  }
  return { items };
}

export const synchronisationReducer = reducer<SynchronisationState>(initial, (when) => {
  when(
    [
      synchronisationActions.syncItemQueued,
      synchronisationActions.syncItemSuccess,
      synchronisationActions.syncItemFailure,
    ],
    (slice, item) => withItems(slice, [item]),
  );
  when(synchronisationActions.syncItemStartingSync, (slice, item) =>
    withItems(slice, [item], () => 'Syncing'),
  );
  when(synchronisationActions.loadSyncItemStatus.success, (slice, items) =>
    withItems(slice, items),
  );
});
