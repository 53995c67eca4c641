import { IllegalStateError } from '@ql/core/errors';
import type {
  AnyQuestion,
  CustomQuestionResponseView,
  Question,
  QuestionResponse,
  QuestionResponsesModel,
  QuestionsDisplayMode,
} from '@ql/domain/questions';

import { answerKindOf, createQuestionResponseModel } from './answer-kinds';
import { QuestionName, withoutMarkup } from './question-name';
import type { QuestionResponseFrontendConfig } from './response-configs';

interface AnswerLook {
  readonly question: AnyQuestion;
  readonly displayMode: QuestionsDisplayMode;
  readonly setScrollingEnabled?: ((enabled: boolean) => void) | undefined;
  readonly CustomQuestionResponseView?: CustomQuestionResponseView | undefined;
  readonly questionResponseFrontendConfig?: QuestionResponseFrontendConfig | undefined;
}

/** Draws the answer to any question, or what a feature has put in its place. */
function DelegatingQuestionResponseView({
  question,
  responseModel,
  displayMode,
  setScrollingEnabled,
  CustomQuestionResponseView: CustomView,
  questionResponseFrontendConfig: config,
}: AnswerLook & { readonly responseModel: QuestionResponsesModel }) {
  if (CustomView) return <CustomView {...responseModel} displayMode={displayMode} />;
  const { View, config: Config, refusal } = answerKindOf(question);
  if (config && Config && !(config instanceof Config)) throw new IllegalStateError(refusal);
  return <View {...responseModel} {...{ displayMode, setScrollingEnabled, config }} />;
}

export interface QuestionAnswerProps extends AnswerLook {
  readonly response: QuestionResponse | undefined;
  readonly respond: (response: QuestionResponse) => void;
  readonly removeResponse: (response: QuestionResponse) => void;
}

/** What the patient answers with, without the question's text. */
export function QuestionAnswer({
  response,
  respond,
  removeResponse,
  ...look
}: QuestionAnswerProps) {
  const question: Question = look.question;
  const responseModel = createQuestionResponseModel(
    look.question,
    (value) => respond(question.respond(value)),
    removeResponse,
    response,
  );
  return (
    <QuestionName value={withoutMarkup(question.text)}>
      <DelegatingQuestionResponseView {...look} responseModel={responseModel} />
    </QuestionName>
  );
}
