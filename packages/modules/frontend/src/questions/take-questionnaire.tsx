import { assessmentTypeFromAssessment } from '@ql/domain/assessments';
import type { QuestionResponse } from '@ql/domain/questions';
import { assessmentActions, inProgressAssessmentSelector } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { VerticallyCenteredActivityIndicator } from '../widgets';
import { useCompletion } from './completion';
import { QuestionFlowView } from './flow';

export function TakeAssessmentScreen({ navigation }: ScreenProps<'Assessments_TakeAssessment'>) {
  const store = useStore<RootState>();
  const { dispatch } = store;
  const assessment = useSelector(inProgressAssessmentSelector);
  const type = assessment && assessmentTypeFromAssessment(assessment);

  const finish = useCompletion(assessmentActions.finish, assessment !== undefined, () => {
    // The questionnaire may have gone while the patient was asked, at a logout for example.
    if (inProgressAssessmentSelector(store.getState())) dispatch(assessmentActions.abandon());
  });

  useEffect(() => {
    if (type?.name) navigation.setOptions({ title: type.name });
  }, [navigation, type]);

  const respond = useCallback(
    (response: QuestionResponse) => dispatch(assessmentActions.addResponse(response)),
    [dispatch],
  );
  const removeResponse = useCallback(
    (response: QuestionResponse) => dispatch(assessmentActions.removeResponse(response)),
    [dispatch],
  );

  if (!assessment || !type) {
    return <VerticallyCenteredActivityIndicator />;
  }
  const { questions, questionResponsesValidator: validator, responses } = assessment;
  const config = type.views;
  const FlowView = config?.CustomQuestionFlowView ?? QuestionFlowView;
  return (
    <FlowView
      questions={questions}
      responses={responses}
      respond={respond}
      removeResponse={removeResponse}
      isCompletable={validator.isValid(responses)}
      errors={validator.getErrors(responses)}
      onComplete={(cancel) => finish(undefined, cancel)}
      questionResponseCustomisations={config?.questionResponseCustomisations}
      questionInformationCustomisations={config?.questionInformationCustomisations}
    />
  );
}
