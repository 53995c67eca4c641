import type {
  QuestionFlowViewProps,
  QuestionResponse,
  QuestionResponses,
  QuestionResponsesValidator,
} from '@ql/domain/questions';

import { QuestionFlowView } from './flow';
import { useOwnResponses } from './own-responses';

export interface DefaultQuestionFlowViewProps extends Pick<
  QuestionFlowViewProps,
  'questions' | 'questionResponseCustomisations'
> {
  readonly questionResponsesValidator: QuestionResponsesValidator;
  readonly initialResponses?: readonly QuestionResponse[];
  readonly onComplete: (responses: QuestionResponses, cancel: () => void) => void;
}

/** A flow that keeps the answers until they are complete. */
export function DefaultQuestionFlowView({
  questionResponsesValidator: validator,
  initialResponses,
  onComplete,
  ...inputs
}: DefaultQuestionFlowViewProps) {
  const own = useOwnResponses(initialResponses);
  return (
    <QuestionFlowView
      {...inputs}
      {...own}
      isCompletable={validator.isValid(own.responses)}
      errors={validator.getErrors(own.responses)}
      onComplete={(cancel) => onComplete(own.responses, cancel)}
    />
  );
}
