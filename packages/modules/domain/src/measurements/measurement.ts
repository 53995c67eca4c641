import type { LocalDateTime, ZonedDateTime } from '@ql/core/dates';

import type {
  QuantityQuestion,
  QuestionInformation,
  QuestionResponsesValidator,
} from '../questions';
import type { Quantity } from './units';

export interface MeasurementType {
  readonly key: string;
  readonly question: QuantityQuestion;
  readonly questionInformation: QuestionInformation;
  readonly questionResponsesValidator: QuestionResponsesValidator;
}

export interface Measurement {
  readonly id: string;
  readonly type: MeasurementType;
  readonly whenMeasured: ZonedDateTime;
  readonly whenRecorded: ZonedDateTime;
  /** In the unit in which it was entered. */
  readonly quantity: Quantity;
}

/** No screen makes these two any more; stored ones are still sent. */
export interface GripStrengthMeasurement {
  readonly id: string;
  readonly whenCompleted: ZonedDateTime;
  readonly leftHandStrengthInGrams?: number;
  readonly rightHandStrengthInGrams?: number;
}

export interface ThermalImage {
  readonly id: string;
  readonly whenTaken: LocalDateTime;
  readonly file: {
    readonly name: string;
    readonly mimeType: string;
    readonly size: number;
    readonly whenCreated: ZonedDateTime;
    readonly pathToFile: string;
  };
  readonly comment?: string;
}
