import { ZonedDateTime } from '@ql/core/dates';
import { SyncItemType, Synchronisation } from '@ql/domain/outbox';
import type { ComponentProps } from 'react';

import { SyncIssues, SyncSummaryView } from '../outbox';
import { Example, Ground } from './section';

const waiting = ['1', '2', '3'].map((id) => new Synchronisation(SyncItemType.Measurement, id));

const states: readonly Partial<ComponentProps<typeof SyncSummaryView>>[] = [
  { syncStatus: 'UpToDate', abandonedCount: 2, activeDiariesCount: 2 },
  { syncStatus: 'Syncing', inProgressSyncItems: waiting },
  { syncStatus: 'Offline', inProgressSyncItems: waiting, activeDiariesCount: 1 },
  { syncStatus: 'LoginAttemptThrottled', inProgressSyncItems: waiting },
  { syncStatus: 'FailuresWithinLast24Hours', abandonedCount: 1, recentAbandonedCount: 1 },
];

const abandoned = ['2024-03-05T12:58Z', '2024-03-01T19:05Z', '2024-02-11T12:00Z'].map((when) =>
  new Synchronisation(SyncItemType.CompletedAssessment, when).addSyncResult({
    attempted: ZonedDateTime.parse(when),
    status: 409,
    message: 'HttpCommunicationError: Not accepted (409)',
  }),
);

/** Until My account shows it. */
export const Outbox = () => (
  <>
    {states.map((state) => (
      <Example key={state.syncStatus} name={`SyncSummaryView: ${state.syncStatus}`}>
        <SyncSummaryView
          syncStatus="UpToDate"
          inProgressSyncItems={[]}
          abandonedCount={0}
          recentAbandonedCount={0}
          activeDiariesCount={0}
          {...state}
        />
      </Example>
    ))}
    <Example name="SyncIssues">
      <Ground style={{ height: 500 }}>
        <SyncIssues abandoned={abandoned} />
      </Ground>
    </Example>
  </>
);
