import { lowercaseExcludingAcronyms } from '@ql/core/formatting';
import {
  whenItHappened,
  type InvoluntaryEvent,
  type InvoluntaryEventType,
} from '@ql/domain/involuntary-events';
import { involuntaryEventsOfTypeSelector } from '@ql/state/involuntary-events';
import type { RootState } from '@ql/state/store';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { routing } from '../navigation';
import { styled } from '../theme';
import { PanelText, RecentRecords, SummaryPanel, Text, useAges } from '../widgets';
import { involuntaryEventLook } from './registry';

const Centred = styled(View, { flexDirection: 'row', justifyContent: 'center' });

const Age = styled(
  Text,
  { textAlign: 'center', textTransform: 'uppercase', borderTopWidth: StyleSheet.hairlineWidth },
  (_, { activityScore, primitives: { colors, font, spacing } }) => ({
    ...font.size.smallest,
    marginTop: spacing.smaller,
    paddingTop: spacing.smaller,
    borderTopColor: colors.grey.dark,
    color: activityScore.scoreTitleColour,
  }),
);

function RecentSymptom({ event }: { readonly event: InvoluntaryEvent }) {
  const { summaryIconRenderer: Icon } = involuntaryEventLook(event.type);
  const ageOf = useAges();
  return (
    <>
      <Icon involuntaryEvent={event} />
      <Age>{ageOf(whenItHappened(event))}</Age>
    </>
  );
}

/** One kind of symptom: what it is about, and how it was of late. */
export function KeySymptomSummaryItem({ type }: { readonly type: InvoluntaryEventType }) {
  const { key } = type;
  const { name, description } = involuntaryEventLook(type);
  const { push } = routing(useNavigation());
  const events = useSelector((state: RootState) => involuntaryEventsOfTypeSelector(state, type));
  const about = <PanelText>{description}</PanelText>;
  const hasEvents = events.length > 0;
  return (
    <SummaryPanel
      title={name}
      expandedContent={hasEvents && about}
      bodyContent={
        hasEvents ? (
          <Centred>
            <RecentRecords
              items={events}
              whenOf={whenItHappened}
              iconOf={(event) => <RecentSymptom event={event} />}
              module="involuntary-events"
              type={key}
              openHistory={() => push('InvoluntaryEvents_ViewHistory')}
            />
          </Centred>
        ) : (
          about
        )
      }
      secondaryButtonTitle={`Record ${lowercaseExcludingAcronyms(name)}`}
      secondaryButtonOnPress={() => push('InvoluntaryEvents_RecordEvent', { key })}
    />
  );
}
