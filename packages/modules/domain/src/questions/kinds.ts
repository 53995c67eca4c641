import type {
  BooleanQuestion,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
} from './choices';
import type { DateQuestion, DateTimeQuestion, DurationQuestion, TimeQuestion } from './dates';
import type {
  MeasurementOnDateQuestion,
  NumericQuestion,
  PointOnScaleQuestion,
  QuantityQuestion,
} from './numbers';
import type { PlainTextQuestion } from './texts';

/** Its `kind` tells which one it is. */
export type AnyQuestion =
  | MultipleChoiceQuestion
  | ManyChoicesMultipleChoiceQuestion
  | PointOnScaleQuestion
  | MeasurementOnDateQuestion
  | DateQuestion
  | TimeQuestion
  | DateTimeQuestion
  | NumericQuestion
  | BooleanQuestion
  | QuantityQuestion
  | DurationQuestion
  | PlainTextQuestion;

export type QuestionKind = AnyQuestion['kind'];

export type QuestionOfKind<K extends QuestionKind> = Extract<AnyQuestion, { readonly kind: K }>;
