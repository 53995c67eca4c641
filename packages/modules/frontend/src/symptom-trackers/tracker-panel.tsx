import { eventActionsOf } from '@ql/application/analytics';
import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { isConfirmed } from '@ql/platform/dialogs';
import { symptomTrackerActions } from '@ql/state/symptom-trackers';
import { useNavigation } from '@react-navigation/native';
import { useDispatch } from 'react-redux';

import { IconInfo } from '../drawings';
import { routing } from '../navigation';
import { styled, useTheme } from '../theme';
import { Bold, SummaryPanel, Text } from '../widgets';
import { Observations } from './observations';

const trackAgainTapped = eventActionsOf('mental-duradu')(
  'AttemptedToRetrackSymptom',
  (existing_tracker_id: string) => ({ existing_tracker_id }),
);

const Title = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

const Line = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  paddingHorizontal: primitives.spacing.default,
}));

const AboutIcon = () => (
  <IconInfo width={20} height={20} fill="black" accessibilityLabel="About symptom" />
);

const dayOf = (when: ZonedDateTime) => <Bold>{formatDate(when, 'dd MMM, yyyy')}</Bold>;

/** One symptom that the patient follows, or has followed. */
export function TrackerPanel({ tracker }: { readonly tracker: CBTSymptomTracker }) {
  const { id, symptom, instructions, start, end, observations } = tracker;
  const { cbtSymptoms, primitives } = useTheme();
  const dispatch = useDispatch();
  const { push } = routing(useNavigation());
  const subject = [symptom.name, symptom.situation].filter(Boolean).join(' - ');
  const isObserved = observations.length > 0;
  const notes = instructions && <Line>{instructions}</Line>;

  async function stop() {
    const title = 'Stop symptom tracker?';
    const warning = `You will no longer be able to track '${subject}'`;
    const answer = { title: 'Stop tracking', style: 'destructive' } as const;
    if (!(await isConfirmed(title, warning, answer))) return;
    const whenStopped = ZonedDateTime.now(boundClock());
    dispatch(symptomTrackerActions.stopCbtSymptomTracker.request({ trackerId: id, whenStopped }));
  }

  function trackAgain() {
    dispatch(trackAgainTapped(id));
    push('MentalDuradu_StartSymptomTracker', { ...symptom, instructions });
  }

  return (
    <SummaryPanel
      title={
        <Title role={isObserved && notes ? undefined : 'heading'}>
          <Bold style={{ color: cbtSymptoms.symptomNameColor }}>{symptom.name}</Bold>
          {subject.slice(symptom.name.length)}
        </Title>
      }
      subject={subject}
      titleAlignment="Left"
      CustomIconCollapsed={AboutIcon}
      CustomIconExpanded={AboutIcon}
      expandedContent={isObserved && notes}
      bodyContent={
        (end || isObserved || notes) && (
          <>
            {end && (
              <Line style={{ marginBottom: primitives.spacing.small }}>
                {dayOf(start)} to {dayOf(end)}
              </Line>
            )}
            {isObserved ? <Observations tracker={tracker} /> : notes}
          </>
        )
      }
      {...(end
        ? { secondaryButtonTitle: 'Track again', secondaryButtonOnPress: trackAgain }
        : {
            primaryButtonTitle: 'Stop tracking',
            primaryButtonOnPress: () => void stop(),
            secondaryButtonTitle: 'Record',
            secondaryButtonOnPress: () =>
              push('MentalDuradu_RecordSymptomObservation', { symptomTrackerId: id }),
          })}
    />
  );
}
