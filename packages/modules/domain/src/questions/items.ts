import { EnumValue } from '@ql/core/enumerations';
import { throwIfUndefined } from '@ql/core/errors';

import {
  createChoicesFromTsEnum,
  MultipleChoiceQuestion,
  type ChoiceScaleType,
  type Picture,
} from './choices';
import type { AnyQuestion } from './kinds';
import type { Question } from './question';

/** An answer to choose, what the platform knows it by, and what it adds to a score. */
export class Answer extends EnumValue {
  constructor(
    label: string,
    readonly apiValue: string | number,
    readonly points = 0,
    readonly Icon?: Picture,
  ) {
    super(label);
  }
}

/** Of an answer that is a list, each element is converted. */
interface Conversions<A> {
  toApiValue(this: void, answer: A): unknown;
  toPoints(this: void, answer: A): number;
}

/** One row of a form. */
export interface Item<Q extends AnyQuestion = AnyQuestion> extends Conversions<unknown> {
  readonly question: Q;
  /** Without one the answer is not sent among the responses. */
  readonly apiKey?: string;
  readonly isOptional?: boolean;
}

type ValueOf<Q> = Q extends Question<infer V> ? V : never;
type ElementOf<V> = V extends readonly (infer Element)[] ? Element : V;

const standardConversions: Conversions<unknown> = {
  toApiValue: (answer) => (answer instanceof Answer ? answer.apiValue : answer),
  toPoints(answer) {
    if (answer instanceof Answer) return answer.points;
    return typeof answer === 'number' ? answer : 0;
  },
};

export const item = <Q extends AnyQuestion>(
  question: Q,
  apiKey?: string,
  conversions?: Partial<Conversions<ElementOf<ValueOf<Q>>>>,
): Item<Q> => ({ question, apiKey, ...standardConversions, ...conversions });

/** The form is also complete without an answer to it. */
export const optional = <Q extends AnyQuestion>(row: Item<Q>): Item<Q> => ({
  ...row,
  isOptional: true,
});

/** Numbers and answers with points count towards the sum unless told otherwise. */
export const unscored = <Q extends AnyQuestion>(row: Item<Q>): Item<Q> => ({
  ...row,
  toPoints: () => 0,
});

/** An enumeration, or those of its members that a question offers, in their order. */
export interface Answers<A extends Answer = Answer> {
  readonly values: readonly A[];
}

/** One answer out of an enumeration. Questions that weigh the same answers differently give `points`. */
export function choice<A extends Answer>(
  identifier: string,
  apiKey: string,
  text: string,
  answers: Answers<A>,
  points?: readonly number[],
  scale?: ChoiceScaleType,
  helpText?: string,
  sectionTitle?: string,
): Item<MultipleChoiceQuestion<A>> {
  const choices = createChoicesFromTsEnum(answers);
  const row = item(
    new MultipleChoiceQuestion(identifier, text, choices, scale, helpText, sectionTitle),
    apiKey,
  );
  if (!points) return row;
  const positionOf = (answer: unknown) => choices.findIndex(({ value }) => value === answer);
  return { ...row, toPoints: (answer) => throwIfUndefined(points[positionOf(answer)]) };
}
