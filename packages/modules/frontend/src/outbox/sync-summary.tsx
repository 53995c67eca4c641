import type { Synchronisation } from '@ql/domain/outbox';
import { activeDiariesSelector } from '@ql/state/diaries';
import {
  inProgressSynchronisationSelector,
  keyOfItem,
  numberOfAbandonedSyncItemsSelector,
  recentlyAbandonedCountSelector,
  syncSummaryStatusSelector,
  type SyncSummaryStatus,
} from '@ql/state/outbox';
import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconSyncing, IconSyncNoInternet, IconSyncSuccess, IconSyncWarning } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { styled } from '../theme';
import {
  BasicText,
  Bold,
  ConfirmButton,
  ContentLink,
  ProgressBar,
  Row,
  Stack,
  ThemedPressable,
} from '../widgets';
import { SyncMessage } from './sync-message';

const icons: Readonly<
  Record<SyncSummaryStatus, { readonly Icon: typeof IconSyncing; readonly label: string }>
> = {
  Syncing: { Icon: IconSyncing, label: 'Syncing' },
  UpToDate: { Icon: IconSyncSuccess, label: 'Up to date' },
  Offline: { Icon: IconSyncNoInternet, label: 'Offline' },
  LoginAttemptThrottled: { Icon: IconSyncNoInternet, label: 'Login throttled' },
  FailuresWithinLast24Hours: { Icon: IconSyncWarning, label: 'Recent failures' },
};

function SyncIcon({ syncStatus }: { readonly syncStatus: SyncSummaryStatus }) {
  const { Icon, label } = icons[syncStatus];
  return <Icon width={50} height={50} accessibilityLabel={label} />;
}

function DiaryMessage({ count }: { readonly count: number }) {
  const [diaries, them] = count === 1 ? ['diary', 'it'] : ['diaries', 'them'];
  const number = count > 1 ? ` ${count}` : '';
  return (
    <BasicText>
      {`Your${number} active ${diaries} will be shared when you finish ${them}.`}
    </BasicText>
  );
}

/** Where sending is since something was first waiting; what is recorded meanwhile counts too. */
function useProgress(inProgress: readonly Synchronisation[]) {
  const [seen, setSeen] = useState<readonly string[]>([]);
  const waiting = inProgress.map(keyOfItem);
  const known = waiting.length > 0 ? [...new Set([...seen, ...waiting])] : [];
  if (known.length !== seen.length) setSeen(known);
  return { total: known.length, current: known.length - waiting.length + 1 };
}

const Summary = styled(View, {}, (_, { primitives }) => ({
  gap: primitives.spacing.default,
  padding: primitives.spacing.default,
}));

const Sentences = styled(View, { flex: 1 });

const Centered = styled(BasicText, { textAlign: 'center' });

interface SyncSummaryInputs {
  readonly syncStatus: SyncSummaryStatus;
  readonly inProgressSyncItems: readonly Synchronisation[];
  readonly abandonedCount: number;
  readonly recentAbandonedCount: number;
  readonly activeDiariesCount: number;
}

/** Whether everything has reached the clinic, and the way to what has not. */
export function SyncSummaryView({
  syncStatus,
  inProgressSyncItems,
  abandonedCount,
  recentAbandonedCount,
  activeDiariesCount,
}: SyncSummaryInputs) {
  const { total, current } = useProgress(inProgressSyncItems);
  const showIssues = () => routing(getNavigationContainerRef()).push('Sync_SyncIssues');
  const isSyncing = syncStatus === 'Syncing';
  return (
    <Summary>
      <Row>
        <SyncIcon syncStatus={syncStatus} />
        <Sentences>
          <SyncMessage
            syncStatus={syncStatus}
            queueSize={inProgressSyncItems.length}
            recentAbandonedCount={recentAbandonedCount}
            abandonedCount={abandonedCount}
          />
          {activeDiariesCount > 0 && <DiaryMessage count={activeDiariesCount} />}
        </Sentences>
      </Row>
      {isSyncing && (
        <Stack gap="small">
          <ProgressBar name="Sent" total={total} current={current} />
          <Centered>
            Sending item <Bold>{current}</Bold> of <Bold>{total}</Bold>
          </Centered>
        </Stack>
      )}
      {!isSyncing && recentAbandonedCount > 0 && (
        <ConfirmButton title="View synchronisation issues" onPress={showIssues} />
      )}
      {!isSyncing && recentAbandonedCount === 0 && abandonedCount > 0 && (
        <ThemedPressable role="link" onPress={showIssues}>
          <ContentLink style={{ textAlign: 'center' }}>
            {`${abandonedCount} past synchronisation issues`}
          </ContentLink>
        </ThemedPressable>
      )}
    </Summary>
  );
}

export const SyncSummary = () => (
  <SyncSummaryView
    syncStatus={useSelector(syncSummaryStatusSelector)}
    inProgressSyncItems={useSelector(inProgressSynchronisationSelector)}
    abandonedCount={useSelector(numberOfAbandonedSyncItemsSelector)}
    recentAbandonedCount={useSelector(recentlyAbandonedCountSelector)}
    activeDiariesCount={useSelector(activeDiariesSelector)?.size ?? 0}
  />
);
