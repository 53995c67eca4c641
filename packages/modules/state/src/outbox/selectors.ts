import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import type { SyncItemType } from '@ql/domain/outbox';
import { createSelector } from 'reselect';

import { isLoginThrottledSelector, isNetworkConnectedSelector } from '../sign-in';
import type { RootState } from '../store';
import { keyOfItem, type SyncItemStatus } from './slice';

/** Whether all that the patient recorded has reached the clinic, and what keeps it. */
export type SyncSummaryStatus =
  | 'UpToDate'
  | 'Offline'
  | 'LoginAttemptThrottled'
  | 'Syncing'
  | 'FailuresWithinLast24Hours';

const ENDED: readonly SyncItemStatus[] = ['Abandoned', 'Completed'];

/** Nothing for what had been sent before the application started. */
export const syncItemStatusSelector = (
  { synchronisation }: RootState,
  itemType: SyncItemType,
  localId: string,
) => synchronisation.items.get(keyOfItem({ itemType, localId }))?.status;

const itemsWhoseStatus = (isWanted: (status: SyncItemStatus) => boolean) =>
  createSelector([(state: RootState) => state.synchronisation.items], (items) =>
    [...items.values()].filter(({ status }) => isWanted(status)).map(({ item }) => item),
  );

export const inProgressSynchronisationSelector = itemsWhoseStatus(
  (status) => !ENDED.includes(status),
);

export const abandonedSynchronisationSelector = itemsWhoseStatus(
  (status) => status === 'Abandoned',
);

export const numberOfAbandonedSyncItemsSelector = (state: RootState) =>
  abandonedSynchronisationSelector(state).length;

/** As of the last change of the outbox. */
export const recentlyAbandonedCountSelector = createSelector(
  abandonedSynchronisationSelector,
  (abandoned) => {
    const yesterday = ZonedDateTime.now(boundClock()).minusDays(1);
    return abandoned.filter(({ lastAttempted }) => lastAttempted?.isAfter(yesterday)).length;
  },
);

export function syncSummaryStatusSelector(state: RootState): SyncSummaryStatus {
  if (inProgressSynchronisationSelector(state).length === 0) {
    const hasFailed = recentlyAbandonedCountSelector(state) > 0;
    return hasFailed ? 'FailuresWithinLast24Hours' : 'UpToDate';
  }
  if (!isNetworkConnectedSelector(state)) return 'Offline';
  return isLoginThrottledSelector(state) ? 'LoginAttemptThrottled' : 'Syncing';
}
