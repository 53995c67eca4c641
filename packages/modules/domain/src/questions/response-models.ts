import type { Duration, LocalDate, LocalDateTime, LocalTime } from '@ql/core/dates';

import type { Quantity } from '../measurements';
import type { MultipleChoiceQuestion } from './choices';
import type { DateQuestion, DateTimeQuestion, DurationQuestion } from './dates';
import type {
  MeasurementOnDate,
  MeasurementOnDateQuestion,
  NumericQuestion,
  PointOnScaleQuestion,
  QuantityQuestion,
} from './numbers';

/** All that the view of an answer knows: it never sees the question. */
export interface QuestionResponsesModel<V = unknown> {
  respond(this: void, value: V): void;
  removeResponse(this: void): void;
  readonly helpText?: string;
  readonly response?: V;
}

export interface MultipleChoiceQuestionResponsesModel
  extends QuestionResponsesModel, Pick<MultipleChoiceQuestion, 'choices' | 'choiceScaleType'> {
  readonly selectMany: boolean;
}

type Scale = Pick<
  PointOnScaleQuestion,
  'choices' | 'minimum' | 'maximum' | 'stepAmount' | 'minimumText' | 'maximumText' | 'scaleType'
>;
export interface PointOnScaleQuestionResponseModel extends QuestionResponsesModel<number>, Scale {}

type MeasurementLimits = Pick<
  MeasurementOnDateQuestion,
  'checkboxLabel' | 'minimum' | 'maximum' | 'unitName'
>;
export interface MeasurementOnDateQuestionResponseModel
  extends QuestionResponsesModel<MeasurementOnDate>, MeasurementLimits {}

export interface DateQuestionResponseModel
  extends QuestionResponsesModel<LocalDate>, Pick<DateQuestion, 'earliestDate' | 'latestDate'> {}

export type TimeQuestionResponseModel = QuestionResponsesModel<LocalTime>;

type MovingLimits = Pick<
  DateTimeQuestion,
  'getEarliestDateTimeForNow' | 'getLatestDateTimeForNow' | 'Icon'
>;
export interface DateTimeQuestionResponseModel
  extends QuestionResponsesModel<LocalDateTime>, MovingLimits {}

export interface PlainTextQuestionResponseModel extends QuestionResponsesModel<string> {
  readonly maxLength: number;
}

export interface NumericQuestionResponseModel
  extends QuestionResponsesModel<number>, Pick<NumericQuestion, 'decimalPlaces' | 'unitName'> {
  readonly min?: number;
  readonly max?: number;
}

export type BooleanQuestionResponseModel = QuestionResponsesModel<boolean>;

export interface QuantityQuestionResponseModel
  extends QuestionResponsesModel<Quantity>, Pick<QuantityQuestion, 'decimalPlaces'> {
  readonly unitConfigs: QuantityQuestion['expectedUnitConfigs'];
}

export interface DurationQuestionResponseModel
  extends QuestionResponsesModel<Duration>, Pick<DurationQuestion, 'minimum' | 'maximum'> {}
