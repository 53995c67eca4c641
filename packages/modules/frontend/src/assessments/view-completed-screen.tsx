import { throwIfUndefined } from '@ql/core/errors';
import { formatDate } from '@ql/core/formatting';
import {
  assessmentTypeFromCompletedAssessment,
  assessmentTypeFrontendConfigFromType,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { assessmentActions, completedAssessmentSelector } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { QuestionAndQuestionResponsesView } from '../questions';
import type { ScreenProps } from '../shell/screen-table';
import { styled } from '../theme';
import { ActivityDate, Text } from '../widgets';
import { DeprecatedDateFormat } from '../widgets/date-formats';
import { AssessmentResultIcon } from './result-icon';

export const ViewCompletedAssessmentScreenDefaultTitle = 'Completed questionnaire';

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

const Name = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

const When = styled(Name, {}, (_, { primitives }) => primitives.font.size.small);

interface ViewCompletedAssessmentScreenInputs {
  readonly completedAssessment: CompletedAssessment;
  /** Called each time the patient comes to the screen. */
  readonly onOpen: (completedAssessment: CompletedAssessment) => void;
}

/** A questionnaire with its answers, as the clinic has it. */
export function ViewCompletedAssessmentScreen({
  completedAssessment,
  onOpen,
}: ViewCompletedAssessmentScreenInputs) {
  const { whenCompleted, score, responses } = completedAssessment;
  const type = assessmentTypeFromCompletedAssessment(completedAssessment);
  const { questions } = useMemo(() => new type.assessment(), [type]);
  useFocusEffect(useCallback(() => onOpen(completedAssessment), [onOpen, completedAssessment]));
  return (
    <>
      <Header>
        <ActivityDate date={whenCompleted} displayTime />
        <View style={{ flex: 1 }}>
          <Name role="heading">{type.name}</Name>
          <When>
            {formatDate(
              whenCompleted,
              DeprecatedDateFormat.LongDateWithLeadingZeroForDayAndCommaBeforeYear,
            )}
          </When>
        </View>
        <AssessmentResultIcon score={score} iconSize="Compact" />
      </Header>
      <QuestionAndQuestionResponsesView
        questions={questions}
        responses={responses}
        questionResponseFrontendConfigs={
          assessmentTypeFrontendConfigFromType(type)?.questionResponseCustomisations?.configs
        }
      />
    </>
  );
}

export function ConnectedViewCompletedAssessmentScreen({
  route,
}: ScreenProps<'Assessments_ViewCompleted'>) {
  const { completedAssessmentId: id } = route.params;
  const dispatch = useDispatch();
  return (
    <ViewCompletedAssessmentScreen
      completedAssessment={throwIfUndefined(
        useSelector((state: RootState) => completedAssessmentSelector(state, id)),
        `No CompletedAssessment found in state with ID ${id}`,
      )}
      onOpen={useCallback(
        (completed) => void dispatch(assessmentActions.completedAssessmentOpened(completed)),
        [dispatch],
      )}
    />
  );
}
