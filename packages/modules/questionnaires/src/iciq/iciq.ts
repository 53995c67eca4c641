import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import {
  Answer,
  choice,
  DateQuestion,
  item,
  PointOnScaleQuestion,
  unscored,
  type Answers,
} from '@ql/domain/questions';

export const SexEnum = createEnum('Sex', {
  Female: new Answer('Female', 'FEMALE'),
  Male: new Answer('Male', 'MALE'),
});

export const sex = () => choice('Sex', 'GENDER', 'Are you:', SexEnum);

export function dateOfBirth() {
  const today = LocalDate.now(boundClock());
  return item(
    new DateQuestion(
      'DateOfBirth',
      'What is your date of birth?',
      today.minusYears(130),
      today.minusYears(16),
    ),
    'DATE_OF_BIRTH',
  );
}

export const NeverToAllTheTimeFrequencyEnum = createEnum('NeverToAllTheTimeFrequency', {
  Never: new Answer('Never', 'NEVER'),
  Occasionally: new Answer('Occasionally', 'OCCASIONALLY'),
  Sometimes: new Answer('Sometimes', 'SOMETIMES'),
  MostOfTheTime: new Answer('Most of the time', 'MOST_OF_THE_TIME'),
  AllOfTheTime: new Answer('All of the time', 'ALL_OF_THE_TIME'),
});

export const scale = (identifier: string, text: string) =>
  new PointOnScaleQuestion(
    identifier,
    text,
    0,
    10,
    1,
    'Not at all',
    'A great deal',
    'LowIsPositiveHighIsNegative',
  );

/** Questions on how the patient was on average over a period, such as "four weeks". */
export function averageOver(period: string) {
  const recall = (question: string) => `On average, over the past ${period}; ${question}?`;

  const ask = (
    identifier: string,
    apiKey: string,
    question: string,
    answers: Answers,
    points?: readonly number[],
  ) => choice(identifier, apiKey, recall(question), answers, points, 'PositiveToNegative');

  const bother = (symptomIdentifier: string, symptomApiKey: string, symptom: string) =>
    unscored(
      item(
        scale(`${symptomIdentifier}Bother`, recall(`how much does ${symptom} bother you`)),
        `${symptomApiKey}_IMPACT`,
      ),
    );

  const askWithBother = (
    identifier: string,
    apiKey: string,
    question: string,
    answers: Answers,
    symptom: string,
    points?: readonly number[],
  ) => [ask(identifier, apiKey, question, answers, points), bother(identifier, apiKey, symptom)];

  return { recall, ask, bother, askWithBother };
}
