import { throwIfUndefined } from '@ql/core/errors';
import type { InvoluntaryEvent } from '@ql/domain/involuntary-events';
import { answerTo, textChoice, type Picture } from '@ql/domain/questions';

export interface Scale {
  readonly identifier: string;
  readonly apiKey: string;
  readonly text: string;
  readonly helpText?: string;
  /** Stands above the word in the summary. */
  readonly title: string;
  /** From none upwards. */
  readonly levels: readonly (readonly [
    label: string,
    stored: string,
    apiValue: string,
    word: string,
  ])[];
}

/** How bad something was: the question, and the answer as the summary shows it. */
export function scale(
  { identifier, apiKey, text, helpText, title, levels }: Scale,
  pictogramOf: (level: number) => Picture,
  choiceIconOf: (pictogram: Picture, level: number) => Picture,
) {
  const shown = levels.map(([, stored, , word], level) => ({
    stored,
    title,
    word,
    Icon: pictogramOf(level),
  }));
  const choiceIcons = shown.map(({ Icon }, level) => choiceIconOf(Icon, level));
  const row = textChoice(identifier, apiKey, text, levels, helpText, choiceIcons);
  return {
    row,
    levelIn({ responses }: InvoluntaryEvent) {
      const answer = answerTo(responses, row.question);
      return throwIfUndefined(shown.find(({ stored }) => stored === answer));
    },
  };
}
