import { Duration, LocalDateTime, LocalTime } from '@ql/core/dates';
import { createEnum, EnumValue, type MemberOf } from '@ql/core/enumerations';
import { entryType, WHEN } from '@ql/domain/diaries';
import {
  createChoicesFromTsEnum,
  item,
  MultipleChoiceQuestion,
  PlainTextQuestion,
  type QuestionErrors,
  type QuestionResponses,
} from '@ql/domain/questions';

import type { Colour } from '../../theme';

class Energy extends EnumValue {
  constructor(
    description: string,
    /** In grid, chart and report. */
    readonly colour: Colour,
  ) {
    super(description);
  }
}

export const EnergyUseEnum = createEnum('EnergyUse', {
  Sleep: new Energy('Sleep', '#FFF279'),
  Rest: new Energy('Rest', '#AACFF5'),
  Low: new Energy('Low energy use', '#42C903'),
  High: new Energy('High energy use', '#FF1A00'),
});
export type EnergyUse = MemberOf<typeof EnergyUseEnum>;

export const energyQuestion = new MultipleChoiceQuestion(
  'Energy',
  'How much energy did you use?',
  createChoicesFromTsEnum(EnergyUseEnum),
);

export const activityQuestion = new PlainTextQuestion(
  'Activity',
  'What activity were you doing at the time?',
  25,
);

const isQuarterHour = (when: unknown) =>
  when instanceof LocalDateTime &&
  when.minute() % 15 === 0 &&
  when.second() === 0 &&
  when.nano() === 0;

function problems(responses: QuestionResponses): QuestionErrors {
  const energy = responses.get(energyQuestion.identifier)?.value;
  const hasActivity = responses.has(activityQuestion.identifier);
  const errors = new Map<string, string>();
  if (!isQuarterHour(responses.get(WHEN)?.value)) errors.set(WHEN, 'Not a quarter of an hour');
  if (energy === undefined && !hasActivity) errors.set(energyQuestion.identifier, 'No answer');
  if (energy === EnergyUseEnum.Sleep && hasActivity) {
    errors.set(activityQuestion.identifier, 'An activity in sleep');
  }
  return errors;
}

/** A quarter of an hour. */
export const activityEnergyEntry = entryType({
  key: 'ACTIVITY-ENERGY-ENTRY',
  rows: [item(energyQuestion), item(activityQuestion)],
  errors: [],
  // The diary's own screen never makes such an entry, and shows no messages.
  rule: problems,
  storedEnums: { EnergyUseEntryQuestionChoiceEnum: EnergyUseEnum },
  ahead: (now) => Duration.between(now, now.toLocalDate().atTime(LocalTime.MAX)),
});
