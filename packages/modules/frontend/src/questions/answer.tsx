import { IllegalStateError } from '@ql/core/errors';
import type {
  AnyQuestion,
  CustomQuestionResponseView,
  Question,
  QuestionResponse,
  QuestionResponsesModel,
  QuestionsDisplayMode,
} from '@ql/domain/questions';
import type { SliderInputs } from '@ql/platform/slider';

import { answerKindOf, createQuestionResponseModel } from './answer-kinds';
import { QuestionName, withoutMarkup } from './question-name';
import type { ResponseLook } from './response-looks';

interface AnswerInputs {
  readonly question: AnyQuestion;
  readonly displayMode: QuestionsDisplayMode;
  readonly setScrollingEnabled?: SliderInputs['setScrollingEnabled'];
  readonly CustomQuestionResponseView?: CustomQuestionResponseView | undefined;
  readonly responseLook?: ResponseLook | undefined;
}

/** Draws the answer to any question, or what a feature has put in its place. */
function DelegatingQuestionResponseView({
  question,
  responseModel,
  displayMode,
  setScrollingEnabled,
  CustomQuestionResponseView: CustomView,
  responseLook: look,
}: AnswerInputs & { readonly responseModel: QuestionResponsesModel }) {
  if (CustomView) return <CustomView {...responseModel} displayMode={displayMode} />;
  const { View, look: Look, refusal } = answerKindOf(question);
  if (look && Look && !(look instanceof Look)) throw new IllegalStateError(refusal);
  return <View {...responseModel} {...{ displayMode, setScrollingEnabled, look }} />;
}

export interface QuestionAnswerProps extends AnswerInputs {
  readonly response: QuestionResponse | undefined;
  readonly respond: (response: QuestionResponse) => void;
  readonly removeResponse: (response: QuestionResponse) => void;
}

/** What the patient answers with, without the question's text. */
export function QuestionAnswer({
  response,
  respond,
  removeResponse,
  ...inputs
}: QuestionAnswerProps) {
  const question: Question = inputs.question;
  const responseModel = createQuestionResponseModel(
    inputs.question,
    (value) => respond(question.respond(value)),
    removeResponse,
    response,
  );
  return (
    <QuestionName value={withoutMarkup(question.text)}>
      <DelegatingQuestionResponseView {...inputs} responseModel={responseModel} />
    </QuestionName>
  );
}
