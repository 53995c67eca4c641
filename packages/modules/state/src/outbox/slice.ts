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
  readonly items: ReadonlyMap<string, Synchronisation>;
  readonly itemStatus: ReadonlyMap<string, SyncItemStatus>;
}

const initial: SynchronisationState = { items: new Map(), itemStatus: new Map() };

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
  const itemStatus = new Map(slice.itemStatus);
  for (const item of changed) {
    items.set(item.localId, item);
    itemStatus.set(item.localId, status(item));
  }
  return { items, itemStatus };
}

export const synchronisationReducer = reducer<SynchronisationState>(initial, (when) => {
  when(
    [
      synchronisationActions.syncItemQueued,
      synchronisationActions.syncItemSuccess,
      synchronisationActions.syncItemFailure,
      synchronisationActions.updateSyncItemStatus.success,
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
