import {
  assessmentTypeFromCompletedAssessment,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { assessmentActions, completedAssessmentSelector } from '@ql/state/assessments';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { useDispatch } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { RecordedAnswers } from '../questions';
import { useRecord } from '../widgets';
import { AssessmentResultIcon } from './result-icon';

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
    <RecordedAnswers
      when={whenCompleted}
      name={type.name}
      icon={<AssessmentResultIcon score={score} iconSize="Compact" />}
      questions={questions}
      responses={responses}
      responseLooks={type.views?.questionResponseCustomisations?.looks}
    />
  );
}

/** A questionnaire with its answers, as the clinic has it. */
export function ViewCompletedAssessmentScreen({ route }: ScreenProps<'Assessments_ViewCompleted'>) {
  const { completedAssessmentId: id } = route.params;
  const completed = useRecord(
    (state) => completedAssessmentSelector(state, id),
    `No CompletedAssessment found in state with ID ${id}`,
  );
  return completed && <CompletedAssessmentView completed={completed} />;
}
