import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import { Answer, choice, type Answers } from '@ql/domain/questions';

const level = (points: number, label: string, apiValue: string) =>
  new Answer(`<b>${points}</b> - ${label}`, apiValue, points);

const ConfidenceLevelEnum = createEnum('ConfidenceLevelEnum', {
  VeryLow: level(1, 'Very low', 'VERY_LOW'),
  Low: level(2, 'Low', 'LOW'),
  Moderate: level(3, 'Moderate', 'MODERATE'),
  High: level(4, 'High', 'HIGH'),
  VeryHigh: level(5, 'Very high', 'VERY_HIGH'),
});

const AlmostNeverToAlmostAlwaysEnum = createEnum('AlmostNeverToAlmostAlwaysEnum', {
  AlmostNeverOrNever: level(1, 'Almost never or never', 'ALMOST_NEVER_OR_NEVER'),
  AFewTimes: level(2, 'A few times (much less than half the time)', 'A_FEW_TIMES'),
  Sometimes: level(3, 'Sometimes (about half the time)', 'SOMETIMES'),
  MostTimes: level(4, 'Most times (much more than half the time)', 'MOST_TIMES'),
  AlmostAlwaysOrAlways: level(5, 'Almost always or always', 'ALMOST_ALWAYS_OR_ALWAYS'),
});

const DifficultyLevelEnum = createEnum('DifficultyLevelEnum', {
  ExtremelyDifficult: level(1, 'Extremely difficult', 'EXTREMELY_DIFFICULT'),
  VeryDifficult: level(2, 'Very difficult', 'VERY_DIFFICULT'),
  Difficult: level(3, 'Difficult', 'DIFFICULT'),
  SlightlyDifficult: level(4, 'Slightly difficult', 'SLIGHTLY_DIFFICULT'),
  NotDifficult: level(5, 'Not difficult', 'NOT_DIFFICULT'),
});

const ask = (identifier: string, apiKey: string, question: string, answers: Answers) =>
  choice(
    identifier,
    apiKey,
    `Over the last six months:\n${question}`,
    { values: answers.values.toReversed() },
    undefined,
    'PositiveToNegative',
    'Choose the number that best describes your own situation.',
  );

export const shim1999AssessmentType = defineAssessment({
  key: 'SHIM1999',
  name: 'Sexual Duradu Inventory for Men (SHIM)',
  description:
    'This questionnaire can help you and your doctor to determine whether you have symptoms of erectile dysfunction (ED).',
  frequency: Period.ofWeeks(26),
  items: () => [
    {
      identifier: 'Information',
      title: 'The SHIM questionnaire is only for men who are sexually active',
      information: 'If you are not sexually active, you need not complete it.',
    },
    ask(
      'ErectionMaintainability',
      'CONFIDENCE_THAT_YOU_COULD_GET_AND_KEEP_AN_ERECTION',
      'How do you rate your confidence that you could get and keep an erection?',
      ConfidenceLevelEnum,
    ),
    ask(
      'ErectionHardness',
      'ERECTIONS_HARD_ENOUGH_FOR_PENETRATION',
      'When you had erections with sexual stimulation, how often were they hard enough for penetration?',
      AlmostNeverToAlmostAlwaysEnum,
    ),
    ask(
      'ErectionHardnessPostPenetration',
      'MAINTAIN_YOUR_ERECTION_AFTER_YOU_HAD_PENETRATED_YOUR_PARTNER',
      'During sexual intercourse, how often were you able to keep your erection after you had penetrated your partner?',
      AlmostNeverToAlmostAlwaysEnum,
    ),
    ask(
      'ErectionMaintainabilityToCompletion',
      'MAINTAIN_YOUR_ERECTION_TO_COMPLETION_OF_INTERCOURSE',
      'During sexual intercourse, how difficult was it to keep your erection to the end?',
      DifficultyLevelEnum,
    ),
    ask(
      'SexualIntercourseSatisfactory',
      'HOW_OFTEN_WAS_SEXUAL_INTERCOURSE_SATISFACTORY_FOR_YOU',
      'When you attempted sexual intercourse, how often was it satisfactory for you?',
      AlmostNeverToAlmostAlwaysEnum,
    ),
  ],
  storedEnums: { AlmostNeverToAlmostAlwaysEnum, ConfidenceLevelEnum, DifficultyLevelEnum },
  score: {
    name: 'SHIM1999',
    minimum: 5,
    maximum: 25,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
    bands: createEnum('SHIM1999ScoreCategory', {
      SevereED: new ScoreCategory('Severe erectile dysfunction', 5, 8, 'RED'),
      ModerateED: new ScoreCategory('Moderate erectile dysfunction', 8, 12, 'AMBER'),
      MildToModerateED: new ScoreCategory('Mild-to-moderate erectile dysfunction', 12, 17, 'AMBER'),
      MildED: new ScoreCategory('Mild erectile dysfunction', 17, 22, 'AMBER'),
      NoSignOfED: new ScoreCategory('No signs of erectile dysfunction', 22, 26, 'GREEN'),
    }),
  },
});
