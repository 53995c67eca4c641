import { Duration, Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';
import {
  answerTo,
  createValidator,
  DurationQuestion,
  identifiersOf,
  item,
  NumericQuestion,
  requireAnswers,
  type QuestionErrors,
  type QuestionResponses,
} from '@ql/domain/questions';

const timePerDay = (identifier: string, apiKey: string, text: string, helpText?: string) =>
  item(
    new DurationQuestion(identifier, text, helpText, undefined, Duration.ZERO, Duration.ofDays(1)),
    apiKey,
  );

const numberOfDays = (identifier: string, apiKey: string, text: string, helpText: string) =>
  item(new NumericQuestion(identifier, text, 0, 0, 7, 'days', helpText), apiKey);

const sitting = timePerDay(
  'SatDownDurationPerDay',
  'SAT_DOWN_DURATION_PER_DAY',
  'During the last 7 days, how much time did you spend sitting on a day?',
  'Include time spent sitting at work, at home, while studying and in your free time: at a desk, visiting friends, reading, travelling, or sitting or lying down to watch television.',
);

const activities = [
  {
    // Tenths, because 3.3 has no exact binary form.
    tenthsOfMet: 33,
    days: numberOfDays(
      'WalkedOnNumberOfDays',
      'WALKED_ON_NUMBER_OF_DAYS',
      'During the last 7 days, on how many days did you walk for at least 10 minutes at a time?',
      'Include walking at work and at home, walking to get from place to place, and any other walking for recreation, sport, exercise or leisure. If there was no such day, enter "0".',
    ),
    time: timePerDay(
      'WalkedDurationPerDay',
      'WALKED_DURATION_PER_DAY',
      'How much time did you usually spend walking on one of those days?',
    ),
  },
  {
    tenthsOfMet: 40,
    days: numberOfDays(
      'ModeratePhysicalActivitiesOnNumberOfDays',
      'MODERATE_PHYSICAL_ACTIVITIES_ON_NUMBER_OF_DAYS',
      'During the last 7 days, on how many days did you do <b>moderate</b> physical activities, like gardening, cleaning, cycling at a regular pace or swimming?',
      'Count only activities that you did for at least 10 minutes at a time. Do <i>not</i> include walking. If there was no such day, enter "0".',
    ),
    time: timePerDay(
      'ModeratePhysicalActivitiesDurationPerDay',
      'MODERATE_PHYSICAL_ACTIVITIES_DURATION_PER_DAY',
      'How much time did you usually spend doing <b>moderate</b> physical activities on one of those days?',
    ),
  },
  {
    tenthsOfMet: 80,
    days: numberOfDays(
      'VigorousPhysicalActivitiesOnNumberOfDays',
      'VIGOROUS_PHYSICAL_ACTIVITIES_ON_NUMBER_OF_DAYS',
      'During the last 7 days, on how many days did you do <b>vigorous</b> physical activities, like heavy lifting, digging, aerobics, running or fast cycling?',
      'Count <i>only</i> activities that you did for at least 10 minutes at a time. If there was no such day, enter "0".',
    ),
    time: timePerDay(
      'VigorousPhysicalActivitiesDurationPerDay',
      'VIGOROUS_PHYSICAL_ACTIVITIES_DURATION_PER_DAY',
      'How much time did you usually spend doing <b>vigorous</b> physical activities on one of those days?',
    ),
  },
];

const items = [sitting, ...activities.flatMap(({ days, time }) => [days, time])];

const order = identifiersOf(items);
const alwaysRequired = requireAnswers(order, [
  sitting.question.identifier,
  ...activities.map(({ days }) => days.question.identifier),
]);

const SHORTEST_ACTIVITY_MINUTES = 10;
const MINUTES_OF_WEEK = 7 * 24 * 60;

type Activity = (typeof activities)[number];

function weeklyMinutes(responses: QuestionResponses, { days, time }: Activity): number {
  const minutes = answerTo(responses, time.question)?.toMinutes() ?? 0;
  return (answerTo(responses, days.question) ?? 0) * minutes;
}

function isAnswered(responses: QuestionResponses, { days, time }: Activity): boolean {
  const numberOfDays = answerTo(responses, days.question);
  return numberOfDays === 0 || (!!numberOfDays && !!answerTo(responses, time.question));
}

const sumOver = (valueOf: (activity: Activity) => number) =>
  activities.reduce((sum, activity) => sum + valueOf(activity), 0);

function timeProblem(days: number | undefined, time: Duration | undefined): string | undefined {
  if (days === undefined) return undefined;
  if (days === 0) {
    return time && !time.isZero()
      ? 'must be zero or skipped, because you answered zero in the previous question'
      : undefined;
  }
  if (!time) return 'was not answered';
  return time.toMinutes() < SHORTEST_ACTIVITY_MINUTES
    ? `must be at least ${SHORTEST_ACTIVITY_MINUTES} minutes`
    : undefined;
}

function getErrors(responses: QuestionResponses): QuestionErrors {
  const errors = new Map(alwaysRequired.getErrors(responses));
  for (const { days, time } of activities) {
    const { identifier } = time.question;
    const problem = timeProblem(
      answerTo(responses, days.question),
      answerTo(responses, time.question),
    );
    if (problem) errors.set(identifier, `Question ${order.indexOf(identifier) + 1} ${problem}`);
  }
  const sat = 7 * (answerTo(responses, sitting.question)?.toMinutes() ?? 0);
  if (sat + sumOver((activity) => weeklyMinutes(responses, activity)) > MINUTES_OF_WEEK) {
    const message = 'You have reported more than 7 days worth of activities.';
    errors.set(sitting.question.identifier, message);
  }
  return errors;
}

const introduction = {
  identifier: 'OverallIntroduction',
  title: 'Please answer all questions, even if you do not think of yourself as an active person.',
  information: [
    'The questions tell two kinds of physical activity apart:',
    '<b>Moderate</b> activities take moderate physical effort and make you breathe somewhat harder than normal.',
    '<b>Vigorous</b> activities take hard physical effort and make you breathe much harder than normal.',
  ].join('\n\n'),
};

export const ipaqEAssessmentType = defineAssessment({
  key: 'IPAQ-E',
  name: 'IPAQ Physical Activity',
  description: 'This questionnaire covers your physical activity over the past week.',
  frequency: Period.ofWeeks(4),
  items: () => [introduction, ...items],
  validator: createValidator(getErrors),
  chart: { axisStep: 100 },
  score: {
    name: 'TOTAL_METS_MINUTES',
    minimum: 0,
    maximum: 8 * MINUTES_OF_WEEK,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
    calculate: (responses) =>
      activities.every((activity) => isAnswered(responses, activity))
        ? sumOver((activity) => activity.tenthsOfMet * weeklyMinutes(responses, activity)) / 10
        : undefined,
  },
  views: {
    questionInformationCustomisations: {
      looks: new Map([
        [
          introduction.identifier,
          { showInformationIcon: false, questionInformationTextAlignment: 'left' },
        ],
      ]),
    },
  },
});
