import type { QuestionResponses } from '@ql/domain/questions';
import type { AsyncAction } from '@ql/state/kit';

import { useCompletion } from './completion';
import { DefaultQuestionFlowView, type DefaultQuestionFlowViewProps } from './default-flow';

interface RecordingFlowInputs<Made, Success> extends Omit<
  DefaultQuestionFlowViewProps,
  'onComplete'
> {
  readonly record: AsyncAction<Made, Success>;
  readonly make: (responses: QuestionResponses) => Made;
  readonly onAbandon: () => void;
}

/** Asks page by page for what becomes one record. */
export function RecordingFlow<Made, Success>({
  record,
  make,
  onAbandon,
  ...form
}: RecordingFlowInputs<Made, Success>) {
  const complete = useCompletion(record, true, onAbandon);
  return (
    <DefaultQuestionFlowView
      {...form}
      onComplete={(responses, cancel) => complete(make(responses), cancel)}
    />
  );
}
