import { IllegalStateError } from '@ql/core/errors';
import type {
  AnyQuestion,
  BooleanQuestionResponseModel,
  DateQuestionResponseModel,
  DateTimeQuestionResponseModel,
  DurationQuestionResponseModel,
  MeasurementOnDateQuestionResponseModel,
  MultipleChoiceQuestionResponsesModel,
  NumericQuestionResponseModel,
  PlainTextQuestionResponseModel,
  PointOnScaleQuestionResponseModel,
  QuantityQuestionResponseModel,
  QuestionKind,
  QuestionOfKind,
  QuestionResponse,
  QuestionResponsesModel,
  TimeQuestionResponseModel,
} from '@ql/domain/questions';
import type { ReactNode } from 'react';
import type { AnswerViewProps } from './answer-view-props';

import { MultipleChoiceQuestionResponseView } from './choices';
import {
  DateQuestionResponseView,
  DateTimeQuestionResponseView,
  TimeQuestionResponseView,
} from './dates';
import { MeasurementOnDateQuestionResponseView } from './measurement';
import { QuantityQuestionResponseView } from './quantity';
import {
  BooleanLook,
  MultipleChoiceLook,
  NumericLook,
  PlainTextLook,
  PointOnScaleLook,
  type ResponseLook,
} from './response-looks';
import { SliderQuestionResponseView } from './slider';
import { PlainTextQuestionResponseView } from './texts';
import { DurationQuestionResponseView, NumericQuestionResponseView } from './typed-answers';
import { BooleanQuestionResponseView } from './yes-no';

/** What the view of each kind is given. */
interface ResponseModels {
  multipleChoice: MultipleChoiceQuestionResponsesModel;
  manyChoices: MultipleChoiceQuestionResponsesModel;
  pointOnScale: PointOnScaleQuestionResponseModel;
  measurementOnDate: MeasurementOnDateQuestionResponseModel;
  date: DateQuestionResponseModel;
  time: TimeQuestionResponseModel;
  dateTime: DateTimeQuestionResponseModel;
  plainText: PlainTextQuestionResponseModel;
  numeric: NumericQuestionResponseModel;
  boolean: BooleanQuestionResponseModel;
  quantity: QuantityQuestionResponseModel;
  duration: DurationQuestionResponseModel;
}

interface AnswerKind<Question = AnyQuestion, Model = QuestionResponsesModel> {
  // Methods, because each takes only the question and the model of its own kind.
  /** What the view shows of the question, beyond what every view gets. */
  model(this: void, question: Question): Omit<Model, keyof QuestionResponsesModel>;
  View(this: void, inputs: AnswerViewProps<Model>): ReactNode;
  /** The only class of looks that the view takes. */
  readonly look?: new (...inputs: never) => ResponseLook;
  readonly refusal?: string;
}

const choiceView = {
  View: MultipleChoiceQuestionResponseView,
  look: MultipleChoiceLook,
  refusal: 'questionResponseFrontendConfig must be a MultipleChoiceQuestionResponseFrontendConfig',
};

/** How each kind of question is answered. */
const answerKinds = {
  multipleChoice: {
    ...choiceView,
    model: ({ choices, choiceScaleType }) => ({ choices, choiceScaleType, selectMany: false }),
  },
  manyChoices: {
    ...choiceView,
    model: ({ choices }) => ({ choices, selectMany: true }),
  },
  pointOnScale: {
    View: SliderQuestionResponseView,
    look: PointOnScaleLook,
    refusal:
      'questionAndResponseFrontendConfig must be a PointOnScaleQuestionResponseFrontendConfigType',
    model: (question) => ({
      choices: question.choices,
      minimum: question.minimum,
      maximum: question.maximum,
      stepAmount: question.stepAmount,
      minimumText: question.minimumText,
      maximumText: question.maximumText,
      scaleType: question.scaleType,
    }),
  },
  measurementOnDate: {
    View: MeasurementOnDateQuestionResponseView,
    model: ({ checkboxLabel, minimum, maximum, unitName }) => ({
      checkboxLabel,
      minimum,
      maximum,
      unitName,
    }),
  },
  date: {
    View: DateQuestionResponseView,
    model: ({ earliestDate, latestDate }) => ({ earliestDate, latestDate }),
  },
  time: {
    View: TimeQuestionResponseView,
    model: () => ({}),
  },
  dateTime: {
    View: DateTimeQuestionResponseView,
    model: ({ getEarliestDateTimeForNow, getLatestDateTimeForNow, Icon }) => ({
      getEarliestDateTimeForNow,
      getLatestDateTimeForNow,
      Icon,
    }),
  },
  plainText: {
    View: PlainTextQuestionResponseView,
    look: PlainTextLook,
    refusal: 'questionResponseFrontendConfig must be a PlainTextQuestionResponseFrontendConfig',
    model: ({ maximumLength }) => ({ maxLength: maximumLength }),
  },
  numeric: {
    View: NumericQuestionResponseView,
    look: NumericLook,
    refusal: 'questionResponseFrontendConfig must be a NumericQuestionResponseFrontendConfig',
    model: ({ decimalPlaces, minimum, maximum, unitName }) => ({
      decimalPlaces,
      min: minimum,
      max: maximum,
      unitName,
    }),
  },
  boolean: {
    View: BooleanQuestionResponseView,
    look: BooleanLook,
    refusal: 'questionResponseFrontendConfig must be a BooleanQuestionResponseFrontendConfig',
    model: () => ({}),
  },
  quantity: {
    View: QuantityQuestionResponseView,
    model: ({ expectedUnitConfigs, decimalPlaces }) => ({
      unitConfigs: expectedUnitConfigs,
      decimalPlaces,
    }),
  },
  duration: {
    View: DurationQuestionResponseView,
    model: ({ minimum, maximum }) => ({ minimum, maximum }),
  },
} satisfies { [Kind in QuestionKind]: AnswerKind<QuestionOfKind<Kind>, ResponseModels[Kind]> };

export const answerKindOf = ({ kind }: AnyQuestion): AnswerKind => answerKinds[kind];

export function createQuestionResponseModel(
  question: AnyQuestion,
  respond: (value: unknown) => void,
  removeResponse: (response: QuestionResponse) => void,
  response?: QuestionResponse,
): QuestionResponsesModel {
  return {
    ...answerKindOf(question).model(question),
    respond,
    removeResponse() {
      if (!response) {
        throw new IllegalStateError(
          'Attempted to remove a response when a response was not present',
        );
      }
      removeResponse(response);
    },
    helpText: question.helpText,
    response: response?.value,
  };
}
