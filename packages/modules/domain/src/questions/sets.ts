import type { AnyQuestion } from './kinds';
import { refuse } from './refuse';

/** A text between the questions. */
export interface QuestionInformation {
  readonly identifier: string;
  readonly title?: string;
  readonly subtitle?: string;
  readonly information: string;
}

export type QuestionSetItem = AnyQuestion | QuestionInformation;

export interface QuestionSet {
  /** By identifier, in the order in which they are shown. */
  readonly questionsAndInformation: ReadonlyMap<string, QuestionSetItem>;
}

export const createQuestionMapEntry = <Item extends QuestionSetItem>(item: Item) =>
  [item.identifier, item] as const;

export const isQuestion = (item: QuestionSetItem): item is AnyQuestion => 'kind' in item;

export const onlyQuestions = (set: QuestionSet) =>
  [...set.questionsAndInformation.values()].filter(isQuestion);

export function getQuestionFromQuestions(set: QuestionSet, identifier: string): AnyQuestion {
  const item = set.questionsAndInformation.get(identifier);
  if (!item) refuse(`Unable to find question with identifier ${identifier}`);
  if (!isQuestion(item)) refuse(`${identifier} is not a question`);
  return item;
}
