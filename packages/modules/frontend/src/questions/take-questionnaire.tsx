import {
  assessmentTypeFromAssessment,
  assessmentTypeFrontendConfigFromType,
  type Assessment,
} from '@ql/domain/assessments';
import type { QuestionResponse } from '@ql/domain/questions';
import { isConfirmed } from '@ql/platform/dialogs';
import { assessmentActions, inProgressAssessmentSelector } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { useHeldRemoval, routing } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { VerticallyCenteredActivityIndicator } from '../widgets';
import { QuestionFlowView } from './flow';

export const TakeAssessmentScreenDefaultTitle = 'Questionnaire';

interface TakeAssessmentScreenProps extends ScreenProps<'Assessments_TakeAssessment'> {
  readonly assessment: Assessment | undefined;
  readonly respond: (response: QuestionResponse) => void;
  readonly removeResponse: (response: QuestionResponse) => void;
  readonly onComplete: () => void;
  readonly onAbandon: () => void;
}

const mayAbandon = () =>
  isConfirmed('Confirm', 'Are you sure you want to dismiss this questionnaire?', {
    title: 'Ok',
    style: 'destructive',
  });

export function TakeAssessmentScreen({
  navigation,
  assessment,
  respond,
  removeResponse,
  onComplete,
  onAbandon,
}: TakeAssessmentScreenProps) {
  const [isCompleting, setCompleting] = useState(false);
  const type = assessment && assessmentTypeFromAssessment(assessment);

  useHeldRemoval(assessment !== undefined && !isCompleting, async () => {
    const leaves = await mayAbandon();
    if (leaves) onAbandon();
    return leaves;
  });

  useEffect(() => {
    if (type?.name) navigation.setOptions({ title: type.name });
  }, [navigation, type]);

  // Only once the guard is off may the screen go.
  const finish = useEffectEvent(() => {
    onComplete();
    routing(navigation).goBack();
  });
  useEffect(() => {
    if (isCompleting) finish();
  }, [isCompleting]);

  if (!assessment || !type) {
    return <VerticallyCenteredActivityIndicator />;
  }
  const { questions, questionResponsesValidator: validator, responses } = assessment;
  const config = assessmentTypeFrontendConfigFromType(type);
  const FlowView = config?.CustomQuestionFlowView ?? QuestionFlowView;
  return (
    <FlowView
      questions={questions}
      responses={responses}
      respond={respond}
      removeResponse={removeResponse}
      isCompletable={validator.isValid(responses)}
      errors={validator.getErrors(responses)}
      onComplete={() => setCompleting(true)}
      questionResponseCustomisations={config?.questionResponseCustomisations}
      questionInformationCustomisations={config?.questionInformationCustomisations}
    />
  );
}

export function ConnectedTakeAssessmentScreen(inputs: ScreenProps<'Assessments_TakeAssessment'>) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  return (
    <TakeAssessmentScreen
      {...inputs}
      assessment={useSelector(inProgressAssessmentSelector)}
      respond={useCallback(
        (response) => dispatch(assessmentActions.addResponse(response)),
        [dispatch],
      )}
      removeResponse={useCallback(
        (response) => dispatch(assessmentActions.removeResponse(response)),
        [dispatch],
      )}
      onComplete={() => dispatch(assessmentActions.finish.request())}
      onAbandon={() => {
        // The questionnaire may have gone while the patient was asked, at a logout for example.
        if (inProgressAssessmentSelector(store.getState())) dispatch(assessmentActions.abandon());
      }}
    />
  );
}
