import { assessmentTypeFromAssessment } from '@ql/domain/assessments';
import type { QuestionResponse } from '@ql/domain/questions';
import { isConfirmed } from '@ql/platform/dialogs';
import { assessmentActions, inProgressAssessmentSelector } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';

import { routing, useUnsaved, type ScreenProps } from '../navigation';
import { useRequest, VerticallyCenteredActivityIndicator } from '../widgets';
import { QuestionFlowView } from './flow';

const mayAbandon = () =>
  isConfirmed('Confirm', 'Are you sure you want to dismiss this questionnaire?', {
    title: 'Ok',
    style: 'destructive',
  });

export function TakeAssessmentScreen({ navigation }: ScreenProps<'Assessments_TakeAssessment'>) {
  const store = useStore<RootState>();
  const { dispatch } = store;
  const assessment = useSelector(inProgressAssessmentSelector);
  const finish = useRequest(assessmentActions.finish);
  const type = assessment && assessmentTypeFromAssessment(assessment);

  const leave = useUnsaved(assessment !== undefined, async () => {
    const leaves = await mayAbandon();
    // The questionnaire may have gone while the patient was asked, at a logout for example.
    if (leaves && inProgressAssessmentSelector(store.getState())) {
      dispatch(assessmentActions.abandon());
    }
    return leaves;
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
      onComplete={async (cancel) => {
        if (await finish()) leave(() => routing(navigation).goBack());
        else cancel();
      }}
      questionResponseCustomisations={config?.questionResponseCustomisations}
      questionInformationCustomisations={config?.questionInformationCustomisations}
    />
  );
}
