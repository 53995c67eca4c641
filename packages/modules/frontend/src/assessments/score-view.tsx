import { getPrintableFrequencyShort } from '@ql/core/formatting';
import {
  assessmentTypeFromCompletedAssessment,
  type AssessmentOccurrence,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { routing } from '../navigation';
import { styled } from '../theme';
import { Bold, ConfirmButton, defaultDropShadow, NavButton, Text } from '../widgets';
import { Repetition } from './repetition';
import { AssessmentResultIcon } from './result-icon';

const Card = styled(
  View,
  { alignItems: 'center', ...defaultDropShadow },
  (_, { assessment, button, layout, primitives: { spacing } }) => ({
    gap: spacing.large,
    marginVertical: spacing.larger,
    marginHorizontal: layout.screenPadding,
    padding: spacing.large,
    borderRadius: button.default.borderRadius,
    backgroundColor: assessment.completedScoreBackground,
  }),
);

const ScheduleSection = styled(
  View,
  { alignSelf: 'stretch', borderTopWidth: StyleSheet.hairlineWidth },
  (_, { primitives: { colors, spacing } }) => ({
    gap: spacing.large,
    paddingTop: spacing.large,
    borderTopColor: colors.grey.lighter,
  }),
);

const ScheduleText = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.linkColor,
}));

interface AssessmentScoreViewInputs {
  readonly assessment: CompletedAssessment;
  readonly next: AssessmentOccurrence | undefined;
}

/** The score, and when the questionnaire comes again. */
export function AssessmentScoreView({ assessment, next }: AssessmentScoreViewInputs) {
  const { push } = routing(useNavigation());
  const { key, name, frequency } = assessmentTypeFromCompletedAssessment(assessment);
  const openSchedule = () => push('Assessments_Schedule', { key });
  return (
    <Card>
      <View accessible>
        <AssessmentResultIcon score={assessment.score} iconSize="Large" />
      </View>
      {frequency && (
        <ScheduleSection>
          {next ? (
            <>
              <ScheduleText>
                Scheduled for <Repetition frequency={frequency} date={next.date} />
              </ScheduleText>
              <NavButton title="Amend schedule" onPress={openSchedule} />
            </>
          ) : (
            <>
              <View>
                <ScheduleText>
                  <Bold>{name}</Bold> is a{' '}
                  <Bold>{getPrintableFrequencyShort(frequency).toLowerCase()}</Bold> questionnaire.
                </ScheduleText>
                <ScheduleText>A schedule will remind you to do it.</ScheduleText>
              </View>
              <ConfirmButton title="Set up a schedule now" onPress={openSchedule} />
            </>
          )}
        </ScheduleSection>
      )}
    </Card>
  );
}
