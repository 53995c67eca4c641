import { boundClock } from '@ql/core/container';
import { DayOfWeek, LocalTime, ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { formatTime, pascalCase } from '@ql/core/formatting';
import {
  answeredForm,
  answerTo,
  Choice,
  createValidator,
  isAnswered,
  item,
  ManyChoicesMultipleChoiceQuestion,
  PlainTextQuestion,
  TimeQuestion,
} from '@ql/domain/questions';
import { describePlannedDays, type PlanForm } from '@ql/domain/tracking-diaries';
import { random } from '@ql/platform/random';

export const whichDays = new ManyChoicesMultipleChoiceQuestion(
  'WhichDays',
  'Which days are the injections?',
  DayOfWeek.values().map((day) => new Choice(pascalCase(day.name()).slice(0, 3), day)),
);
const whatTime = new TimeQuestion(
  'WhatTime',
  'What time do you want to be reminded to record your injections?',
  'This will be the time you and any other carers receive reminders to update your diary',
);
const notes = new PlainTextQuestion(
  'Notes',
  'Notes',
  1000,
  'These will be visible to other carers',
);

const validator = createValidator((responses) => {
  const errors = [
    [whichDays.identifier, 'You must specify which days injections occur on'],
    [whatTime.identifier, 'You must specify what time the injection will be done'],
  ] as const;
  return new Map(errors.filter(([identifier]) => !isAnswered(responses, identifier)));
});

export const planForm: PlanForm = {
  validator,
  questions: answeredForm([
    item(whichDays),
    item(whatTime),
    item(notes),
    {
      identifier: 'ManageUsersInformation',
      title: 'To invite or manage other users go to:',
      information: '<b>Today > My account > Patient and carers</b>',
    },
  ]).questions,
  create(responses) {
    const plannedDays = answerTo(responses, whichDays);
    const plannedTime = answerTo(responses, whatTime);
    if (!plannedDays || !plannedTime || !validator.isValid(responses)) {
      throw new IllegalArgumentError('createPlan called with invalid responses');
    }
    const whenCreated = ZonedDateTime.now(boundClock());
    return {
      id: random.uuid(),
      whenCreated,
      effectiveFrom: whenCreated.toLocalDate(),
      plannedDays,
      plannedTime,
      notes: answerTo(responses, notes)?.trim(),
      notificationSchedules: [],
    };
  },
  describe(plan) {
    const { length } = plan.plannedDays;
    const [administrations, reminders] =
      length === 1 ? ['administration', 'a reminder'] : ['administrations', 'reminders'];
    return `
You are planning ${length} ${administrations} per week.
You will receive ${reminders} to update your injection plan on ${describePlannedDays(plan)} at ${formatTime(plan.plannedTime)}.`;
  },
  initialResponses: (current) =>
    current
      ? [
          whichDays.restore(current.plannedDays),
          whatTime.restore(current.plannedTime),
          ...(current.notes ? [notes.restore(current.notes)] : []),
        ]
      : [whatTime.respond(LocalTime.of(9))],
};
