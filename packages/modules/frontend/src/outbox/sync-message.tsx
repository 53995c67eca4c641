import type { SyncSummaryStatus } from '@ql/state/outbox';
import type { ReactNode } from 'react';

import { BasicText, Bold } from '../widgets';

interface Counts {
  /** Of what is still to be sent. */
  readonly queueSize: number;
  readonly recentAbandonedCount: number;
  readonly abandonedCount: number;
}

const noun = (count: number) => (count === 1 ? 'activity or message' : 'activities or messages');

const sentences: Readonly<Record<SyncSummaryStatus, (counts: Counts) => ReactNode>> = {
  Offline: ({ queueSize }) =>
    `${queueSize} ${noun(queueSize)} will be sent next time you have the app open while online.`,
  LoginAttemptThrottled: ({ queueSize }) =>
    `${queueSize} ${noun(queueSize)} can't be sent at the moment, we'll try again shortly.`,
  Syncing: () => 'Currently sending items to clinic.',
  UpToDate: ({ abandonedCount }) => (
    <>All {abandonedCount > 0 && <Bold>recent </Bold>}activity has been sent.</>
  ),
  FailuresWithinLast24Hours: ({ recentAbandonedCount: count }) => (
    <>
      {count} <Bold>recent</Bold> {noun(count)} failed to send.
    </>
  ),
};

interface SyncMessageInputs extends Counts {
  readonly syncStatus: SyncSummaryStatus;
}

export const SyncMessage = ({ syncStatus, ...counts }: SyncMessageInputs) => (
  <BasicText>{sentences[syncStatus](counts)}</BasicText>
);
