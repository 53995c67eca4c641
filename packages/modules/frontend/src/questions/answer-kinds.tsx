import { IllegalStateError } from '@ql/core/errors';
import type {
  AnyQuestion,
  QuestionKind,
  QuestionOfKind,
  QuestionResponse,
} from '@ql/domain/questions';
import type { ReactNode } from 'react';

import { MultipleChoiceQuestionResponseView } from './choices';
import {
  DateQuestionResponseView,
  DateTimeQuestionResponseView,
  TimeQuestionResponseView,
} from './dates';
import { MeasurementOnDateQuestionResponseView } from './measurement';
import { QuantityQuestionResponseView } from './quantity';
import {
  BooleanQuestionResponseFrontendConfig,
  MultipleChoiceQuestionResponseFrontendConfig,
  NumericQuestionResponseFrontendConfig,
  PlainTextQuestionResponseFrontendConfig,
  PointOnScaleQuestionResponseFrontendConfig,
  type QuestionResponseFrontendConfig,
} from './response-configs';
import * as Models from './response-models';
import type { AnswerViewProps, QuestionResponsesModel } from './response-models';
import { SliderQuestionResponseView } from './slider';
import { PlainTextQuestionResponseView } from './texts';
import { DurationQuestionResponseView, NumericQuestionResponseView } from './typed-answers';
import { BooleanQuestionResponseView } from './yes-no';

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
  /** The one class of configurations that the view takes; without it any is ignored. */
  readonly config?: new (...inputs: never) => QuestionResponseFrontendConfig;
  readonly refusal?: string;
}

const choices = {
  View: MultipleChoiceQuestionResponseView,
  config: MultipleChoiceQuestionResponseFrontendConfig,
  refusal: 'questionResponseFrontendConfig must be a MultipleChoiceQuestionResponseFrontendConfig',
};

/** How each kind of question is answered. */
export const answerKinds = {
  multipleChoice: {
    ...choices,
    model: (question, { respond, removeResponse }, response) =>
      new Models.MultipleChoiceQuestionResponsesModel(
        respond,
        removeResponse,
        question.choices,
        question.choiceScaleType,
        false,
        question.helpText,
        response,
      ),
  },
  manyChoices: {
    ...choices,
    model: (question, { respond, removeResponse }, response) =>
      new Models.MultipleChoiceQuestionResponsesModel(
        respond,
        removeResponse,
        question.choices,
        'None',
        true,
        question.helpText,
        response,
      ),
  },
  pointOnScale: {
    View: SliderQuestionResponseView,
    config: PointOnScaleQuestionResponseFrontendConfig,
    refusal:
      'questionAndResponseFrontendConfig must be a PointOnScaleQuestionResponseFrontendConfigType',
    model: (question, { respond, removeResponse }, response) =>
      new Models.PointOnScaleQuestionResponseModel(
        respond,
        removeResponse,
        question.choices,
        question.minimum,
        question.maximum,
        question.stepAmount,
        question.minimumText,
        question.maximumText,
        question.scaleType,
        question.helpText,
        response,
      ),
  },
  measurementOnDate: {
    View: MeasurementOnDateQuestionResponseView,
    model: (question, { respond, removeResponse }, response) =>
      new Models.MeasurementOnDateQuestionResponseModel(
        respond,
        removeResponse,
        question.checkboxLabel,
        question.minimum,
        question.maximum,
        question.unitName,
        question.helpText,
        response,
      ),
  },
  date: {
    View: DateQuestionResponseView,
    model: (question, { respond, removeResponse }, response) =>
      new Models.DateQuestionResponseModel(
        respond,
        removeResponse,
        question.earliestDate,
        question.latestDate,
        question.helpText,
        response,
      ),
  },
  time: {
    View: TimeQuestionResponseView,
    model: (question, { respond, removeResponse }, response) =>
      new Models.TimeQuestionResponseModel(respond, removeResponse, question.helpText, response),
  },
  dateTime: {
    View: DateTimeQuestionResponseView,
    model: (question, { respond, removeResponse }, response) =>
      new Models.DateTimeQuestionResponseModel(
        respond,
        removeResponse,
        question.getEarliestDateTimeForNow,
        question.getLatestDateTimeForNow,
        question.helpText,
        question.Icon,
        response,
      ),
  },
  plainText: {
    View: PlainTextQuestionResponseView,
    config: PlainTextQuestionResponseFrontendConfig,
    refusal: 'questionResponseFrontendConfig must be a PlainTextQuestionResponseFrontendConfig',
    model: (question, { respond, removeResponse }, response) =>
      new Models.PlainTextQuestionResponseModel(
        respond,
        removeResponse,
        question.maximumLength,
        question.helpText,
        response,
      ),
  },
  numeric: {
    View: NumericQuestionResponseView,
    config: NumericQuestionResponseFrontendConfig,
    refusal: 'questionResponseFrontendConfig must be a NumericQuestionResponseFrontendConfig',
    model: (question, { respond, removeResponse }, response) =>
      new Models.NumericQuestionResponseModel(
        respond,
        removeResponse,
        question.decimalPlaces,
        question.minimum,
        question.maximum,
        question.unitName,
        question.helpText,
        response,
      ),
  },
  boolean: {
    View: BooleanQuestionResponseView,
    config: BooleanQuestionResponseFrontendConfig,
    refusal: 'questionResponseFrontendConfig must be a BooleanQuestionResponseFrontendConfig',
    model: (question, { respond, removeResponse }, response) =>
      new Models.BooleanQuestionResponseModel(respond, removeResponse, question.helpText, response),
  },
  quantity: {
    View: QuantityQuestionResponseView,
    model: (question, { respond, removeResponse }, response) =>
      new Models.QuantityQuestionResponseModel(
        respond,
        removeResponse,
        question.expectedUnitConfigs,
        question.decimalPlaces,
        question.helpText,
        response,
      ),
  },
  duration: {
    View: DurationQuestionResponseView,
    model: (question, { respond, removeResponse }, response) =>
      new Models.DurationQuestionResponseModel(
        respond,
        removeResponse,
        question.helpText,
        question.minimum,
        question.maximum,
        response,
      ),
  },
} satisfies { [Kind in QuestionKind]: AnswerKind<QuestionOfKind<Kind>> };

export const answerKindOf = ({ kind }: AnyQuestion): AnswerKind => answerKinds[kind];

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
  const actions = { respond, removeResponse: removeCurrentResponse };
  return answerKindOf(question).model(question, actions, response?.value);
}
