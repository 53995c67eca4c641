import type { Duration, LocalDate, LocalDateTime, LocalTime } from '@ql/core/dates';
import type { Quantity } from '@ql/domain/measurements';
import type {
  Choice,
  ChoiceScaleType,
  MeasurementOnDate,
  Picture,
  QuantityUnitConfig,
  QuestionResponsesModel as Model,
  QuestionsDisplayMode,
  ScaleType,
} from '@ql/domain/questions';

import type { QuestionResponseFrontendConfig } from './response-configs';

/** A method's type, so that a model of numbers passes for one of anything. */
type Respond<Value> = Model<Value>['respond'];

/** All that the view of an answer knows: it never sees the question. */
export class QuestionResponsesModel<Value = unknown> {
  constructor(
    readonly respond: Respond<Value>,
    readonly removeResponse: () => void,
    readonly helpText?: string,
    readonly response?: Value,
  ) {}
}

/** What the view of an answer is given. */
export type AnswerViewProps<Model, Config = QuestionResponseFrontendConfig> = Model & {
  readonly displayMode: QuestionsDisplayMode;
  readonly config?: Config | undefined;
  /** Scrolling must rest while a finger moves a slider. */
  readonly setScrollingEnabled?: (enabled: boolean) => void;
};

export class MultipleChoiceQuestionResponsesModel extends QuestionResponsesModel {
  constructor(
    respond: Respond<unknown>,
    removeResponse: () => void,
    readonly choices: readonly Choice[],
    readonly choiceScaleType: ChoiceScaleType = 'None',
    readonly selectMany = false,
    helpText?: string,
    response?: unknown,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class PointOnScaleQuestionResponseModel extends QuestionResponsesModel<number> {
  constructor(
    respond: Respond<number>,
    removeResponse: () => void,
    readonly choices: readonly number[],
    readonly minimum: number,
    readonly maximum: number,
    readonly stepAmount: number,
    readonly minimumText?: string,
    readonly maximumText?: string,
    readonly scaleType?: ScaleType,
    helpText?: string,
    response?: number,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class MeasurementOnDateQuestionResponseModel extends QuestionResponsesModel<MeasurementOnDate> {
  constructor(
    respond: Respond<MeasurementOnDate>,
    removeResponse: () => void,
    readonly checkboxLabel: string,
    readonly minimum?: number,
    readonly maximum?: number,
    readonly unitName?: string,
    helpText?: string,
    response?: MeasurementOnDate,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class DateQuestionResponseModel extends QuestionResponsesModel<LocalDate> {
  constructor(
    respond: Respond<LocalDate>,
    removeResponse: () => void,
    readonly earliestDate?: LocalDate,
    readonly latestDate?: LocalDate,
    helpText?: string,
    response?: LocalDate,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class TimeQuestionResponseModel extends QuestionResponsesModel<LocalTime> {}

export class DateTimeQuestionResponseModel extends QuestionResponsesModel<LocalDateTime> {
  constructor(
    respond: Respond<LocalDateTime>,
    removeResponse: () => void,
    readonly getEarliestDateTimeForNow: () => LocalDateTime | undefined,
    readonly getLatestDateTimeForNow: () => LocalDateTime | undefined,
    helpText?: string,
    readonly Icon?: Picture,
    response?: LocalDateTime,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class PlainTextQuestionResponseModel extends QuestionResponsesModel<string> {
  constructor(
    respond: Respond<string>,
    removeResponse: () => void,
    readonly maxLength: number,
    helpText?: string,
    response?: string,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class NumericQuestionResponseModel extends QuestionResponsesModel<number> {
  constructor(
    respond: Respond<number>,
    removeResponse: () => void,
    readonly decimalPlaces: number,
    readonly min?: number,
    readonly max?: number,
    readonly unitName?: string,
    helpText?: string,
    response?: number,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class BooleanQuestionResponseModel extends QuestionResponsesModel<boolean> {}

export class QuantityQuestionResponseModel extends QuestionResponsesModel<Quantity> {
  constructor(
    respond: Respond<Quantity>,
    removeResponse: () => void,
    readonly unitConfigs: readonly QuantityUnitConfig[],
    readonly decimalPlaces: number,
    helpText?: string,
    response?: Quantity,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}

export class DurationQuestionResponseModel extends QuestionResponsesModel<Duration> {
  constructor(
    respond: Respond<Duration>,
    removeResponse: () => void,
    helpText?: string,
    readonly minimum?: Duration,
    readonly maximum?: Duration,
    response?: Duration,
  ) {
    super(respond, removeResponse, helpText, response);
  }
}
