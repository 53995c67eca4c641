import type { Synchronisation } from '@ql/domain/outbox';

import { action, asyncAction } from '../kit';

export const synchronisationActions = {
  syncItemQueued: action<Synchronisation>('@@sync/SYNC_ITEM_QUEUED'),
  syncItemStartingSync: action<Synchronisation>('@@sync/SYNC_ITEM_STARTING_SYNC'),
  syncItemSuccess: action<Synchronisation>('@@sync/SYNC_ITEM_SUCCESS'),
  syncItemFailure: action<Synchronisation>('@@sync/SYNC_ITEM_FAILURE'),
  informPlatformSynchronisationQueueEmptySuccess: action(
    '@@sync/INFORM_PLATFORM_SYNCHRONISATION_QUEUE_EMPTY_SUCCESS',
  ),
  informPlatformSynchronisationQueueEmptyFailure: action<Error>(
    '@@sync/INFORM_PLATFORM_SYNCHRONISATION_QUEUE_EMPTY_FAILURE',
  ),
  loadSyncItemStatus: asyncAction<void, readonly Synchronisation[]>('@@sync/LOAD_SYNC_ITEM_STATUS'),
};
