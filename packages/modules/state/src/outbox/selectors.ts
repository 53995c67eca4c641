import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { createSelector } from 'reselect';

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

const syncItemSelector = (state: RootState) => state.synchronisation.items;
export const syncItemStatusSelector = (state: RootState) => state.synchronisation.itemStatus;

export const inProgressSynchronisationSelector = createSelector(
  syncItemSelector,
  syncItemStatusSelector,
  (items, itemStatus) =>
    [...items.values()].filter(({ localId }) => {
      const status = itemStatus.get(localId);
      return status !== undefined && !ENDED.includes(status);
    }),
);

export const abandonedSynchronisationSelector = createSelector(
  syncItemSelector,
  syncItemStatusSelector,
  (items, itemStatus) =>
    [...items.values()].filter(({ localId }) => itemStatus.get(localId) === 'Abandoned'),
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
