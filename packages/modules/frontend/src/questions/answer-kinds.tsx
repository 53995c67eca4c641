import { IllegalStateError } from '@ql/core/errors';
import type {
  AnyQuestion,
  CustomQuestionResponseView,
  QuestionKind,
  QuestionOfKind,
  QuestionResponse,
  QuestionsDisplayMode,
} from '@ql/domain/questions';
import type { ReactNode } from 'react';

import { MultipleChoiceQuestionResponseView } from './choices';
import {
  MultipleChoiceQuestionResponseFrontendConfig,
  type QuestionResponseFrontendConfig,
} from './response-configs';
import {
  MultipleChoiceQuestionResponsesModel,
  type AnswerViewProps,
  type QuestionResponsesModel,
} from './response-models';

interface Actions {
  readonly respond: (value: unknown) => void;
  readonly removeResponse: () => void;
}

interface AnswerKind<Question extends AnyQuestion = AnyQuestion> {
  // Methods, because each takes only the question, the answer and the model of its own kind.
  model(
    this: void,
    question: Question,
    actions: Actions,
    response?: ReturnType<Question['respond']>['value'],
  ): QuestionResponsesModel;
  View(this: void, inputs: AnswerViewProps<QuestionResponsesModel>): ReactNode;
  readonly config?: new (...inputs: never) => QuestionResponseFrontendConfig;
  readonly refusal?: string;
}

const choiceConfig = {
  View: MultipleChoiceQuestionResponseView,
  config: MultipleChoiceQuestionResponseFrontendConfig,
  refusal: 'questionResponseFrontendConfig must be a MultipleChoiceQuestionResponseFrontendConfig',
};

/** How each kind of question is answered. */
export const answerKinds = {
  multipleChoice: {
    ...choiceConfig,
    model: ({ choices, choiceScaleType, helpText }, { respond, removeResponse }, response) =>
      new MultipleChoiceQuestionResponsesModel(
        respond,
        removeResponse,
        choices,
        choiceScaleType,
        false,
        helpText,
        response,
      ),
  },
  manyChoices: {
    ...choiceConfig,
    model: ({ choices, helpText }, { respond, removeResponse }, response) =>
      new MultipleChoiceQuestionResponsesModel(
        respond,
        removeResponse,
        choices,
        'None',
        true,
        helpText,
        response,
      ),
  },
} satisfies Partial<{ [Kind in QuestionKind]: AnswerKind<QuestionOfKind<Kind>> }>;

const kinds: Record<string, AnswerKind> = answerKinds;

export function createQuestionResponseModel(
  question: AnyQuestion,
  respond: (value: unknown) => void,
  removeResponse: (response: QuestionResponse) => void,
  response?: QuestionResponse,
): QuestionResponsesModel {
  const removeCurrentResponse = () => {
    if (!response) {
      throw new IllegalStateError('Attempted to remove a response when a response was not present');
    }
    removeResponse(response);
  };
  return kinds[question.kind]!.model(
    question,
    { respond, removeResponse: removeCurrentResponse },
    response?.value,
  );
}

interface DelegatingQuestionResponseViewProps {
  readonly question: AnyQuestion;
  readonly responseModel: QuestionResponsesModel;
  readonly displayMode: QuestionsDisplayMode;
  readonly setScrollingEnabled?: (enabled: boolean) => void;
  readonly CustomQuestionResponseView?: CustomQuestionResponseView;
  readonly questionResponseFrontendConfig?: QuestionResponseFrontendConfig;
}

export function DelegatingQuestionResponseView({
  question,
  responseModel,
  displayMode,
  setScrollingEnabled,
  CustomQuestionResponseView: CustomView,
  questionResponseFrontendConfig: config,
}: DelegatingQuestionResponseViewProps) {
  if (CustomView) return <CustomView {...responseModel} displayMode={displayMode} />;
  const { View, config: Config, refusal } = kinds[question.kind]!;
  if (config && Config && !(config instanceof Config)) throw new IllegalStateError(refusal);
  return <View {...responseModel} {...{ displayMode, setScrollingEnabled, config }} />;
}
