import type { ZonedDateTime } from '@ql/core/dates';
import { convertToLocalDateTime, formatTime } from '@ql/core/formatting';
import type { Synchronisation } from '@ql/domain/outbox';
import { latestFirst } from '@ql/state/kit';
import { abandonedSynchronisationSelector, keyOfItem } from '@ql/state/outbox';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconSyncWarning } from '../drawings';
import { styled } from '../theme';
import {
  ActivityDate,
  BasicText,
  createSectionListDataGroupedByDay,
  SectionHeader,
  SectionListWithFade,
  Text,
} from '../widgets';

/** Nothing is given up before it was tried. */
type AbandonedItem = Synchronisation & { readonly lastAttempted: ZonedDateTime };

const wasAttempted = (item: Synchronisation): item is AbandonedItem => !!item.lastAttempted;

const Row = styled(View, { flexDirection: 'row', alignItems: 'center' }, (_, { primitives }) => ({
  gap: primitives.spacing.small,
  padding: primitives.spacing.default,
}));

const Texts = styled(View, { flex: 1 });

const Name = styled(BasicText, { marginBottom: 0 });

const Reason = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

/** The error's class and status are for developers, who find them in the report. */
const inPlainWords = (message = '') => message.replaceAll(/^\w+: ?| \(\d+\)$/g, '');

function SyncIssueItem({ item }: { readonly item: AbandonedItem }) {
  const { lastAttempted, lastErrorMessage, itemType } = item;
  const time = formatTime(convertToLocalDateTime(lastAttempted, 'SameInstant'));
  const reason = inPlainWords(lastErrorMessage);
  return (
    <Row>
      <ActivityDate date={lastAttempted} />
      <Texts>
        <Name>{itemType.description}</Name>
        <Reason>{`Sending abandoned at ${time}${reason && ` - ${reason}`}`}</Reason>
      </Texts>
    </Row>
  );
}

const Introduction = () => (
  <Row>
    <IconSyncWarning width={50} height={50} />
    <Texts>
      <Name>The following was not successfully sent to your clinic:</Name>
    </Texts>
  </Row>
);

interface SyncIssuesInputs {
  readonly abandoned: readonly Synchronisation[];
}

/** All that was given up, the latest first. */
export function SyncIssues({ abandoned }: SyncIssuesInputs) {
  const sections = useMemo(() => {
    const items = latestFirst(abandoned.filter(wasAttempted), (item) => item.lastAttempted);
    return createSectionListDataGroupedByDay(items, 'lastAttempted');
  }, [abandoned]);
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={keyOfItem}
      renderItem={SyncIssueItem}
      renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
      stickySectionHeadersEnabled={false}
      ListHeaderComponent={Introduction}
    />
  );
}

export const SyncIssuesScreen = () => (
  <SyncIssues abandoned={useSelector(abandonedSynchronisationSelector)} />
);
