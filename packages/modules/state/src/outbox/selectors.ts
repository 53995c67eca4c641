import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import type { SyncItemType } from '@ql/domain/outbox';
import { createSelector } from 'reselect';

import { groupBy } from '../kit';
import { isLoginThrottledSelector, isNetworkConnectedSelector } from '../sign-in';
import type { RootState } from '../store';
import type { SyncItemStatus } from './slice';

/** Whether all that the patient recorded has reached the clinic, and what keeps it. */
export type SyncSummaryStatus =
  | 'UpToDate'
  | 'Offline'
  | 'LoginAttemptThrottled'
  | 'Syncing'
  | 'FailuresWithinLast24Hours';

const ENDED: readonly SyncItemStatus[] = ['Abandoned', 'Completed'];

const itemsByRecordSelector = createSelector(
  ({ synchronisation }: RootState) => synchronisation.items,
  (items) => groupBy([...items.values()], ({ item }) => item.localId),
);

/** Nothing for what had been sent before the application started. */
export const syncItemStatusSelector = (state: RootState, itemType: SyncItemType, localId: string) =>
  itemsByRecordSelector(state)
    .get(localId)
    ?.find(({ item }) => item.itemType === itemType)?.status;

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

export function recentlyAbandonedCountSelector(state: RootState): number {
  const yesterday = ZonedDateTime.now(boundClock()).minusDays(1);
  return abandonedSynchronisationSelector(state).filter(({ lastAttempted }) =>
    lastAttempted?.isAfter(yesterday),
  ).length;
}

export function syncSummaryStatusSelector(state: RootState): SyncSummaryStatus {
  if (inProgressSynchronisationSelector(state).length === 0) {
    const hasFailed = recentlyAbandonedCountSelector(state) > 0;
    return hasFailed ? 'FailuresWithinLast24Hours' : 'UpToDate';
  }
  if (!isNetworkConnectedSelector(state)) return 'Offline';
  return isLoginThrottledSelector(state) ? 'LoginAttemptThrottled' : 'Syncing';
}
