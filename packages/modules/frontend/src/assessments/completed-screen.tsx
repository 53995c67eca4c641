import { throwIfUndefined } from '@ql/core/errors';
import { assessmentTypeFromCompletedAssessment } from '@ql/domain/assessments';
import { assessmentsSelector } from '@ql/state/assessments';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { styled } from '../theme';
import { Bold, ScrollViewWithFade, Text } from '../widgets';
import { AssessmentResultIcon } from './result-icon';

const Band = styled(View, {}, (_, { assessment, primitives: { spacing } }) => ({
  paddingHorizontal: spacing.large,
  paddingBottom: spacing.large,
  backgroundColor: assessment.questionBackgroundColor,
}));

const HeadingBox = styled(View, { minHeight: 70, justifyContent: 'center' });

const Heading = styled(Text, { textAlign: 'center' }, (_, { assessment, primitives }) => ({
  ...primitives.font.size.larger,
  color: assessment.color,
}));

const Message = styled(Text, { textAlign: 'center' }, (_, { assessment, primitives }) => ({
  ...primitives.font.size.large,
  color: assessment.color,
}));

const ScoreCard = styled(
  View,
  { alignSelf: 'center' },
  (_, { assessment, button, primitives: { spacing } }) => ({
    marginVertical: spacing.larger,
    padding: spacing.large,
    borderRadius: button.default.borderRadius,
    backgroundColor: assessment.completedScoreBackground,
  }),
);

/** Thanks the patient for the questionnaire that was finished last, and shows its score. */
export function ConnectedAssessmentCompletedScreen() {
  const { lastCompletedId = '', completed } = useSelector(assessmentsSelector);
  const assessment = throwIfUndefined(
    completed.get(lastCompletedId),
    `No assessment found for id ${lastCompletedId}`,
  );
  const { name } = assessmentTypeFromCompletedAssessment(assessment);
  return (
    <ScrollViewWithFade>
      <Band>
        <HeadingBox>
          <Heading role="heading">Questionnaire complete</Heading>
        </HeadingBox>
        <Message>
          Thank you, your <Bold>{name}</Bold> will be shared with your clinic.
        </Message>
      </Band>
      <ScoreCard>
        <AssessmentResultIcon score={assessment.score} iconSize="Large" />
      </ScoreCard>
    </ScrollViewWithFade>
  );
}
