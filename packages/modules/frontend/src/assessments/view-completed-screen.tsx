import { IllegalArgumentError } from '@ql/core/errors';
import { formatDate } from '@ql/core/formatting';
import {
  assessmentTypeFromCompletedAssessment,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { assessmentActions, completedAssessmentSelector } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { QuestionAndQuestionResponsesView } from '../questions';
import { styled } from '../theme';
import { ActivityDate, Text, useRecord } from '../widgets';
import { AssessmentResultIcon } from './result-icon';

const Header = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { layout, questionAndResponse, primitives: { spacing } }) => ({
    gap: spacing.default,
    paddingVertical: spacing.default,
    paddingHorizontal: layout.screenPadding,
    backgroundColor: questionAndResponse.headerBackgroundColor,
  }),
);

const Name = styled(Text, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: text.defaultColor,
}));

const When = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

function CompletedAssessmentView({ completed }: { readonly completed: CompletedAssessment }) {
  const dispatch = useDispatch();
  const { whenCompleted, score, responses } = completed;
  const type = assessmentTypeFromCompletedAssessment(completed);
  const { questions } = useMemo(() => new type.assessment(), [type]);
  useFocusEffect(
    useCallback(
      () => void dispatch(assessmentActions.completedAssessmentOpened(completed)),
      [dispatch, completed],
    ),
  );
  return (
    <>
      <Header>
        <ActivityDate date={whenCompleted} displayTime />
        <View style={{ flex: 1 }}>
          <Name role="heading">{type.name}</Name>
          <When>{formatDate(whenCompleted, 'dd MMMM, yyyy')}</When>
        </View>
        <AssessmentResultIcon score={score} iconSize="Compact" />
      </Header>
      <QuestionAndQuestionResponsesView
        questions={questions}
        responses={responses}
        questionResponseFrontendConfigs={type.views?.questionResponseCustomisations?.configs}
      />
    </>
  );
}

/** A questionnaire with its answers, as the clinic has it. */
export function ViewCompletedAssessmentScreen({ route }: ScreenProps<'Assessments_ViewCompleted'>) {
  const { completedAssessmentId: id } = route.params;
  const completed = useRecord(
    useSelector((state: RootState) => completedAssessmentSelector(state, id)),
    () => new IllegalArgumentError(`No CompletedAssessment found in state with ID ${id}`),
  );
  return completed && <CompletedAssessmentView completed={completed} />;
}
