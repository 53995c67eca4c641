import { throwIfUndefined } from '@ql/core/errors';

import {
  Choice,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  type Picture,
} from './choices';
import { item } from './items';

/** An answer that is stored as a text: what the patient reads, the text, and what is sent. */
type TextAnswer = readonly [
  label: string,
  stored: string,
  apiValue: string,
  ...more: readonly unknown[],
];

const conversions = (answers: readonly TextAnswer[]) => ({
  toApiValue: (given: string) =>
    throwIfUndefined(answers.find(([, stored]) => stored === given))[2],
});

/** One answer out of a few texts. */
export const textChoice = (
  identifier: string,
  apiKey: string,
  text: string,
  answers: readonly TextAnswer[],
  helpText?: string,
  icons: readonly Picture[] = [],
) =>
  item(
    new MultipleChoiceQuestion(
      identifier,
      text,
      answers.map(([label, stored], place) => new Choice(label, stored, icons[place])),
      undefined,
      helpText,
    ),
    apiKey,
    conversions(answers),
  );

/** Any number of a few texts. */
export const textChoices = (
  identifier: string,
  apiKey: string,
  text: string,
  answers: readonly TextAnswer[],
  helpText?: string,
) =>
  item(
    new ManyChoicesMultipleChoiceQuestion(
      identifier,
      text,
      answers.map(([label, stored]) => new Choice(label, stored)),
      helpText,
    ),
    apiKey,
    conversions(answers),
  );
