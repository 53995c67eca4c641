import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import type { SyncItemStatus } from '@ql/state/outbox';
import {
  isNetworkConnectedSelector,
  isUserAutomaticallyLoggedInWhileThrottledSelector,
} from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { createSelector } from 'reselect';

export type SyncSummaryStatus =
  | 'UpToDate'
  | 'Offline'
  | 'LoginAttemptThrottled'
  | 'Syncing'
  | 'FailuresWithinLast24Hours';

const FINAL: readonly SyncItemStatus[] = ['Abandoned', 'Completed'];

/** Whether all that the patient recorded has reached the clinic, and what keeps it. */
export const syncSummaryStatusSelector = createSelector(
  (state: RootState) => state.synchronisation,
  isNetworkConnectedSelector,
  isUserAutomaticallyLoggedInWhileThrottledSelector,
  ({ items, itemStatus }, isConnected, isThrottled): SyncSummaryStatus => {
    const statuses = [...itemStatus];
    if (statuses.some(([, status]) => !FINAL.includes(status))) {
      if (!isConnected) return 'Offline';
      return isThrottled ? 'LoginAttemptThrottled' : 'Syncing';
    }
    const yesterday = ZonedDateTime.now(getGlobalContainer().get(COMMON_TYPES.Clock)).minusDays(1);
    const hasFailed = statuses.some(
      ([id, status]) => status === 'Abandoned' && items.get(id)?.lastAttempted?.isAfter(yesterday),
    );
    return hasFailed ? 'FailuresWithinLast24Hours' : 'UpToDate';
  },
);
