import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, Duration, ZonedDateTime } from '@ql/core/dates';
import type { AssessmentType } from '@ql/domain/assessments';
import { onlyQuestions, type AnyQuestion, type Question } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { actAssessmentType } from './asthma-control-test';
import { attitudinalAssessmentType } from './attitudinal';
import { basdaiAssessmentType } from './basdai';
import { basfiAssessmentType } from './basfi';
import { bothersomeQoLAssessmentType } from './bothersome-qol';
import { catAssessmentType } from './copd-assessment-test';
import { covidRecoveryAssessmentType } from './covid-recovery';
import { dailyActivityRecordAssessmentType } from './daily-activity-record';
import { dailyBreathingExercisesAssessmentType } from './daily-breathing-exercises';
import { prehabDailyExerciseAssessmentType } from './daily-exercise';
import { dailyInhalerUsageAssessmentType } from './daily-inhaler-usage';
import { dailyPhysicalActivityAssessmentType } from './daily-physical-activity';
import { dds17AssessmentType } from './dds17';
import { depsRAssessmentType } from './deps-r';
import { dyspnoea12AssessmentType } from './dyspnoea12';
import { eq5D5LAssessmentType } from './eq5d5l';
import { facitFatigueAssessmentType } from './facit-fatigue';
import { fiqlAssessmentType } from './fiql';
import { gad7AssessmentType } from './gad7';
import { haqDiAssessmentType } from './haq-di';
import { hnaAssessmentType } from './hna';
import { iciqBAssessmentType } from './iciq-b';
import { iciqOabAssessmentType } from './iciq-oab';
import { iciqUiShortAssessmentType } from './iciq-ui';
import { iciqVsAssessmentType } from './iciq-vs';
import { ipaqEAssessmentType } from './ipaq-e';
import { ipssAssessmentType } from './ipss';
import { jointAssessmentType } from './joint-assessment';
import { larsAssessmentType } from './lars';
import { mrcDyspnoeaScaleAssessmentType } from './mrc-dyspnoea';
import { nijmegenAssessmentType } from './nijmegen';
import { pacSymAssessmentType } from './pac-sym';
import { painVasAssessmentType } from './pain-vas';
import { pdq5AssessmentType } from './pdq5';
import { pgqAssessmentType } from './pgq';
import { phq8AssessmentType } from './phq8';
import { phq9AssessmentType } from './phq9';
import { pcqAssessmentType } from './prolapse';
import { rapid3AssessmentType } from './rapid3';
import { shim1999AssessmentType } from './shim';
import { sitToStandAssessmentType } from './sit-to-stand';
import { snsAssessmentType } from './sns';
import { wexnerAssessmentType } from './wexner';
import { wsasAssessmentType } from './wsas';

const whenCompleted = ZonedDateTime.parse('2024-03-01T09:30:00Z');

const container = new Container();
container.bind(COMMON_TYPES.Clock, Clock.fixed(whenCompleted.toInstant(), whenCompleted.zone()));
setGlobalContainer(container);

/**
 * One for each question, in order: the position of a choice (or those of several), a number, or
 * minutes. A dot leaves the question out.
 */
type Answers = Iterable<string | number | readonly number[]>;

function valueOf(question: AnyQuestion, answers: readonly number[]): unknown {
  const [answer = 0] = answers;
  switch (question.kind) {
    case 'multipleChoice':
      return question.choices[answer]?.value;
    case 'manyChoices':
      return answers.map((position) => question.choices[position]?.value);
    case 'date':
      return question.latestDate;
    case 'measurementOnDate':
      return { measurement: answer, whenMeasured: whenCompleted.toLocalDate() };
    case 'duration':
      return Duration.ofMinutes(answer);
    default:
      return answer;
  }
}

function answered(type: AssessmentType, answers: Answers) {
  let assessment = new type.assessment();
  const questions = onlyQuestions(assessment.questions);
  for (const [index, answer] of [...answers].entries()) {
    const question = questions[index];
    if (!question || answer === '.') continue;
    const asked: Question = question;
    assessment = assessment.withResponse(
      asked.respond(valueOf(question, [answer].flat().map(Number))),
    );
  }
  return assessment;
}

const times = (count: number, answer: number) => Array.from({ length: count }, () => answer);

const firstJoints = (count: number) => Array.from({ length: count }, (_, position) => position);
const anklesAndToes = firstJoints(40).slice(28);

test.each<[AssessmentType, Answers, number?, string?]>([
  [larsAssessmentType, '00200', 0, 'No LARS'],
  [larsAssessmentType, '00002', 20, 'No LARS'],
  [larsAssessmentType, '00302', 21, 'Minor LARS'],
  [larsAssessmentType, '00012', 29, 'Minor LARS'],
  [larsAssessmentType, '00312', 30, 'Major LARS'],
  [larsAssessmentType, '22322', 42, 'Major LARS'],

  [basfiAssessmentType, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10], 5.5],
  [basfiAssessmentType, '4444444445', 4.1],

  [fiqlAssessmentType, times(29, 1), 1],
  [fiqlAssessmentType, times(29, 4), 0.25],
  [fiqlAssessmentType, '03333323322242' + '33210112121332' + '0', 0.65625],
  [fiqlAssessmentType, '00000011111111' + '11111111111111' + '0', 1],
  [fiqlAssessmentType, '00000010111111' + '11111111111111' + '0', undefined],
  [fiqlAssessmentType, times(29, 0), undefined],

  [wexnerAssessmentType, '12043', 10],
  [wexnerAssessmentType, '44444', 20],
  [pacSymAssessmentType, '123400000000', 10],
  [pacSymAssessmentType, times(12, 4), 48],
  [iciqBAssessmentType, [...times(35, 1), 1, 5, 4, 5, 0, 5, 2, 5, 7], 14],
  [iciqBAssessmentType, [...times(35, 0), 4, 0, 4, 0, 4, 0, 4, 0, 10], 26],

  [hnaAssessmentType, '.'.repeat(46) + '7', 7],
  [hnaAssessmentType, times(47, 10), 470],
  [dds17AssessmentType, times(17, 0), 1],
  [dds17AssessmentType, '01234501234501234', 57 / 17],
  [depsRAssessmentType, '0000111122223333', 24],
  [depsRAssessmentType, times(16, 5), 80],
  [pdq5AssessmentType, '01234', 10],

  [facitFatigueAssessmentType, times(13, 0), 44, 'Below average fatigue'],
  [facitFatigueAssessmentType, times(13, 4), 8, 'Severe fatigue'],
  [facitFatigueAssessmentType, '0000004400000', 52, 'Below average fatigue'],
  [facitFatigueAssessmentType, '1111114411111', 41, 'Below average fatigue'],
  [facitFatigueAssessmentType, '2111114411111', 40, 'Above average fatigue'],
  [facitFatigueAssessmentType, '2222224422222', 30, 'Above average fatigue'],
  [facitFatigueAssessmentType, '3222224422222', 29, 'Severe fatigue'],

  [gad7AssessmentType, '3333333', 21],
  [phq8AssessmentType, '11112222', 12],
  [phq9AssessmentType, '000000001', 1],
  [phq9AssessmentType, times(9, 3), 27],

  [ipaqEAssessmentType, [360, 5, 30, 2, 45, 0], 855],
  [ipaqEAssessmentType, [0, 7, 60, 0, '.', 0], 1386],
  [ipaqEAssessmentType, [0, 1, 11, 0, '.', 0], 36.3],
  [ipaqEAssessmentType, [0, 0, '.', 0, '.', 7, 1440], 80_640],
  [ipaqEAssessmentType, [1440, 0, '.', 0, 0, 0], 0],

  [bothersomeQoLAssessmentType, '2', 2, 'Satisfied'],
  [bothersomeQoLAssessmentType, '6', 6, 'Dissatisfied'],
  [attitudinalAssessmentType, '.7', undefined],
  [eq5D5LAssessmentType, [4, 4, 4, 4, 4, 90], 90],
  [eq5D5LAssessmentType, '000000', 0],

  [wsasAssessmentType, '0.8888', 32, 'RED'],
  [wsasAssessmentType, '080000', 8, 'GREEN'],
  [wsasAssessmentType, '181000', 9, 'GREEN'],
  [wsasAssessmentType, '182000', 10, 'AMBER'],
  [wsasAssessmentType, '188400', 20, 'AMBER'],
  [wsasAssessmentType, '188500', 21, 'RED'],

  [covidRecoveryAssessmentType, '2', 3],
  [mrcDyspnoeaScaleAssessmentType, '4', 5],
  [dyspnoea12AssessmentType, '111223000000', 10],
  [catAssessmentType, '12345012', 18],
  [actAssessmentType, '41243', 19],
  [nijmegenAssessmentType, '4444300000000000', 19, 'Within the normal and functional domain'],
  [nijmegenAssessmentType, '4444400000000000', 20, 'Potential breathing pattern disorder'],
  [nijmegenAssessmentType, '4444420000000000', 22, 'Potential breathing pattern disorder'],
  [nijmegenAssessmentType, '4444430000000000', 23, 'Potential hyperventilation syndrome'],
  [nijmegenAssessmentType, times(16, 4), 64, 'Potential hyperventilation syndrome'],

  [dailyInhalerUsageAssessmentType, '0', 0],
  [dailyInhalerUsageAssessmentType, [99, 15, 0], 99],
  [dailyBreathingExercisesAssessmentType, [30, 13], 30],
  [dailyActivityRecordAssessmentType, [30, 0, 2, 0, 30, 10], 7.5, 'Light'],
  [dailyActivityRecordAssessmentType, [30, 0, 6, 0, 1, 0], 11, 'Light'],
  [dailyActivityRecordAssessmentType, [30, 0, 7, 0, 1, 0], 12, 'Hard'],
  [dailyActivityRecordAssessmentType, [30, 0, 11, 0, 1, 0], 16, 'Hard'],
  [dailyActivityRecordAssessmentType, [30, 0, 15, 0, 1, 0], 20, 'Very hard'],
  [dailyActivityRecordAssessmentType, '0....7', undefined],
  [prehabDailyExerciseAssessmentType, [30, 4, 7], 7],
  [prehabDailyExerciseAssessmentType, '0.7', 7],
  [dailyPhysicalActivityAssessmentType, [45, 3, 0], 4],
  [dailyPhysicalActivityAssessmentType, '030', undefined],
  [sitToStandAssessmentType, [99, 1], 99],

  [rapid3AssessmentType, '0000000100...00', 0.3, 'Near remission'],
  [rapid3AssessmentType, [...times(10, 1), 3, 3, 3, 0.5, 0], 3.8, 'Near remission'],
  [rapid3AssessmentType, '0111111111...10', 4, 'Low severity'],
  [rapid3AssessmentType, [...times(13, 3), 2.5, 0.5], 13, 'High severity'],
  [rapid3AssessmentType, [...times(13, 3), 10, 10], 30, 'High severity'],
  [haqDiAssessmentType, '000000000..00000000000', 0, 'Mild to moderate difficulty'],
  [haqDiAssessmentType, '333333333..33333333333', 3, 'Severe to very severe disability'],
  [haqDiAssessmentType, '111111111..11111111111', 1, 'Moderate to severe disability'],
  [
    haqDiAssessmentType,
    [0, 1, ...times(5, 0), 3, 0, [4, 0], '.', ...times(11, 0)],
    0.625,
    'Mild to moderate difficulty',
  ],
  [haqDiAssessmentType, '000000000..000.....0004', 0.286, 'Mild to moderate difficulty'],
  [haqDiAssessmentType, '000000000..000.....000.2', 0.286, 'Mild to moderate difficulty'],
  [basdaiAssessmentType, '000000', 0, 'Non/Mininal'],
  [basdaiAssessmentType, [0, 0, 0, 0, 0, 15], 0.125, 'Non/Mininal'],
  [basdaiAssessmentType, '555410', 3.9, 'Non/Mininal'],
  [basdaiAssessmentType, '555500', 4, 'Moderately severe'],
  [basdaiAssessmentType, [5, 5, 5, 5, 5, 60], 5, 'Moderately severe'],
  [basdaiAssessmentType, [10, 10, 10, 5, 0, 0], 7, 'Severe'],
  [basdaiAssessmentType, [10, 10, 10, 10, 10, 120], 10, 'Severe'],
  [painVasAssessmentType, '7', 7],
  [jointAssessmentType, [firstJoints(40), firstJoints(40), 100], undefined],
  [jointAssessmentType, [[], [], 0, 0], 0.96],
  [jointAssessmentType, [anklesAndToes, anklesAndToes, 0, 0], 0.96],
  [jointAssessmentType, [firstJoints(9), firstJoints(4), 50, 9], 4.448930633477857],
  [jointAssessmentType, [firstJoints(40), firstJoints(40), 100, 300], 8.859421897898109],

  [iciqUiShortAssessmentType, '00000', 0],
  [iciqUiShortAssessmentType, '00317', 12],
  [iciqUiShortAssessmentType, [0, 1, 5, 3, 10, [1, 2, 7]], 21],
  [iciqOabAssessmentType, '0009090909', 0],
  [iciqOabAssessmentType, '0040404040', 16],
  [iciqVsAssessmentType, '0' + '1010101010101010' + '49' + '1.....9', 14],
  [iciqVsAssessmentType, '0' + '4040303040404040' + '00' + '0303099', 53],
  [pcqAssessmentType, '0', 1],
  [pcqAssessmentType, '5', 6],
  [snsAssessmentType, '00', undefined],
  [ipssAssessmentType, '00000006', 0, 'Mildly symptomatic'],
  [ipssAssessmentType, '11111110', 7, 'Mildly symptomatic'],
  [ipssAssessmentType, '11111120', 8, 'Moderately symptomatic'],
  [ipssAssessmentType, '55522000', 19, 'Moderately symptomatic'],
  [ipssAssessmentType, '55522010', 20, 'Severely symptomatic'],
  [ipssAssessmentType, '55555550', 35, 'Severely symptomatic'],
  [pgqAssessmentType, times(25, 0), 0],
  [pgqAssessmentType, '333333333333333' + '0330333333', 69],
  [pgqAssessmentType, '333333333333333' + '4334333333', 75],
  [shim1999AssessmentType, '44444', 5, 'Severe erectile dysfunction'],
  [shim1999AssessmentType, '33444', 7, 'Severe erectile dysfunction'],
  [shim1999AssessmentType, '33344', 8, 'Moderate erectile dysfunction'],
  [shim1999AssessmentType, '23333', 11, 'Moderate erectile dysfunction'],
  [shim1999AssessmentType, '22333', 12, 'Mild-to-moderate erectile dysfunction'],
  [shim1999AssessmentType, '12222', 16, 'Mild-to-moderate erectile dysfunction'],
  [shim1999AssessmentType, '11222', 17, 'Mild erectile dysfunction'],
  [shim1999AssessmentType, '01111', 21, 'Mild erectile dysfunction'],
  [shim1999AssessmentType, '00111', 22, 'No signs of erectile dysfunction'],
  [shim1999AssessmentType, '00000', 25, 'No signs of erectile dysfunction'],
])('$key answered with %j scores %s %s', (type, answers, value, band) => {
  const { score } = answered(type, answers).complete(whenCompleted);
  expect([score?.value, score?.category?.readableName]).toEqual([value, band]);
});

const emptySection = (name: string) =>
  `Questions in section "${name}" were not answered. You must answer at least 1 question for this section to be complete. At least 6 sections must be complete.`;

test.each<[AssessmentType, Answers, Record<string, string>]>([
  [
    larsAssessmentType,
    '0.20.',
    {
      LeakageOfLiquidStool: 'Question 2 was not answered',
      UrgeToOpenBowels: 'Question 5 was not answered',
    },
  ],
  [iciqBAssessmentType, times(43, 0), { Interfere: 'Question 44 was not answered' }],
  [
    hnaAssessmentType,
    times(46, 10),
    { LevelOfDistress: "Required 'Level of distress' question was not answered" },
  ],
  [wsasAssessmentType, '1.0000', { AbilityToWorkImpaired: 'Question 2 was not answered' }],
  [
    ipaqEAssessmentType,
    '',
    {
      SatDownDurationPerDay: 'Question 1 was not answered',
      WalkedOnNumberOfDays: 'Question 2 was not answered',
      ModeratePhysicalActivitiesOnNumberOfDays: 'Question 4 was not answered',
      VigorousPhysicalActivitiesOnNumberOfDays: 'Question 6 was not answered',
    },
  ],
  [
    ipaqEAssessmentType,
    [0, 3, '.', 3, 9, 0, 20],
    {
      WalkedDurationPerDay: 'Question 3 was not answered',
      ModeratePhysicalActivitiesDurationPerDay: 'Question 5 must be at least 10 minutes',
      VigorousPhysicalActivitiesDurationPerDay:
        'Question 7 must be zero or skipped, because you answered zero in the previous question',
    },
  ],
  [
    ipaqEAssessmentType,
    [1440, 1, 10, 0, '.', 0],
    { SatDownDurationPerDay: 'You have reported more than 7 days worth of activities.' },
  ],
  [
    covidRecoveryAssessmentType,
    '',
    { HowManyNormalActivitesCanYouDo: 'The question was not answered' },
  ],
  [
    dailyInhalerUsageAssessmentType,
    '.00',
    {
      NumberOfInhalerPuffs:
        "You didn't say how many puffs of your inhaler you used. Enter 0 if you didn't use it",
    },
  ],
  [
    dailyInhalerUsageAssessmentType,
    '5',
    {
      WhatDidYouDoBeforeYouNeededPuffs:
        'Question 2 must be answered if you used your reliever inhaler',
      TriedQuickFixBreathingExercise:
        'Question 3 must be answered if you used your reliever inhaler',
    },
  ],
  [
    dailyBreathingExercisesAssessmentType,
    '00',
    {
      WhichBreathingExercisesDone:
        "You said you didn't do any breathing exercises but selected a type of exercise.",
    },
  ],
  [
    dailyActivityRecordAssessmentType,
    [0, 1, '.', '.', 5, 7],
    {
      WhatActivitiesDidYouDo: 'Question 2 should not be answered if you did not exercise',
      HowLongDidYouDoHardestActivity: 'Question 5 should not be answered if you did not exercise',
    },
  ],
  [
    dailyActivityRecordAssessmentType,
    [30, 1, '.', 2, 31],
    {
      HowHardDidYouWork: 'Question 3 was not answered',
      WhichActivityMadeYouWorkHardest:
        'Please choose your hardest activity out of the ones you selected in Question 2',
      HowLongDidYouDoHardestActivity:
        'Please make sure the time taken on your hardest activity is not longer than your total exercise time today',
      HowConfidentThatFitnessImproving: 'Question 6 was not answered',
    },
  ],
  [prehabDailyExerciseAssessmentType, '5.7', { MODIFIED_BORG: 'Question 2 was not answered' }],
  [
    dailyPhysicalActivityAssessmentType,
    '52',
    { TypesOfPhysicalActivity: 'Question 3 must be answered if you did exercise' },
  ],
  [
    rapid3AssessmentType,
    '0000000000',
    {
      PainInLastWeek: 'Question 14 was not answered',
      HowAreYouDoing: 'Question 15 was not answered',
    },
  ],
  [
    haqDiAssessmentType,
    '000000000..0',
    {
      ReachAndGetDownFivePoundObject: emptySection('Reach'),
      OpenCarDoors: emptySection('Grip'),
      RunErrandsAndShop: emptySection('Activities'),
    },
  ],
  [
    painVasAssessmentType,
    '',
    { LevelOfPainLastWeek: "You didn't say what your level of pain was last week" },
  ],
  [
    iciqUiShortAssessmentType,
    [0, 0, 0, 0, 0, [0, 3]],
    {
      WhenDoesUrineLeak:
        "Please select either 'Never – urine does not leak' or any number of the other answers.",
    },
  ],
  [
    iciqVsAssessmentType,
    [...times(20, 0), '.', 0],
    {
      WorriesInterfereWithSexLife:
        "If question 20 was answered 'Yes', then question 21 must also be answered",
      RelationshipAffected:
        "If question 20 was answered 'Yes', then question 23 must also be answered",
      RelationshipAffectedBother:
        "If question 20 was answered 'Yes', then question 24 must also be answered",
      SexLifeSpoilt: "If question 20 was answered 'Yes', then question 25 must also be answered",
      QualityOfLife: 'Question 26 was not answered',
    },
  ],
  [sitToStandAssessmentType, '5', { DidYouUseYourHands: 'Question 2 was not answered' }],
])('$key answered with %j is not complete', (type, answers, messages) => {
  const assessment = answered(type, answers);
  const errors = assessment.questionResponsesValidator.getErrors(assessment.responses);
  expect(Object.fromEntries(errors)).toEqual(messages);
  expect(() => assessment.complete(whenCompleted)).toThrow(
    'Assessment cannot be completed, response set is not valid',
  );
});

test.each<[AssessmentType, Answers, string, Record<string, unknown>]>([
  [
    larsAssessmentType,
    '01210',
    'LARS-SCORE',
    {
      HAVE_OCCASIONS_WHERE_CANNOT_CONTROL_FLATUS: 'NEVER',
      HAVE_ACCIDENTAL_LEAKAGE_OF_LIQUID_STOOL: 'LESS_THAN_ONCE_PER_WEEK',
      OPEN_BOWELS_FREQUENCY: 'ONE_TO_THREE_TIMES_PER_DAY',
      OPEN_BOWELS_AGAIN_WITHIN_ONE_HOUR_OF_LAST_OPENING: 'LESS_THAN_ONCE_PER_WEEK',
      HAVE_TO_RUSH_TO_TOILET_DUE_TO_URGE: 'NEVER',
    },
  ],
  [
    dailyActivityRecordAssessmentType,
    [90, 2, 2, 2, 30, 7],
    'BORG_RPE',
    {
      TIME_SPENT_PERFORMING_PHYSICAL_ACTIVITY_DURATION: 'PT1H30M',
      WHICH_ACTIVITIES_DONE: ['JOGGING'],
      BORG_RPE: 7.5,
      HARDEST_ACTIVITY: 'JOGGING',
      TIME_SPENT_DOING_HARDEST_ACTIVITY_DURATION: 'PT30M',
      CONFIDENCE_OF_IMPROVEMENT: 7,
    },
  ],
  [
    jointAssessmentType,
    [[31, 7, 17], [], 40, 9],
    'DAS28-CRP4',
    {
      SWOLLEN_JOINTS: ['LEFT_FOOT_SECOND_TOE', 'RIGHT_KNEE', 'LEFT_HAND_THUMB_INTERPHALANGEAL'],
      TENDER_JOINTS: [],
      GENERAL_DURADU_SCORE: 40,
      C_REACTIVE_PROTEIN_LEVEL: { measurement: 9, whenMeasured: '2024-03-01' },
    },
  ],
])('the platform gets each answer of $key under its key', (type, answers, score, sent) => {
  const { scoreName, questionIdToApiKey, questionResponseToApiValue } = type.apiSerialisationConfig;
  const entries = [...answered(type, answers).responses].map(([identifier, response]) => [
    questionIdToApiKey.get(identifier),
    questionResponseToApiValue.get(identifier)?.(response),
  ]);
  expect(scoreName).toBe(score);
  expect(JSON.parse(JSON.stringify(Object.fromEntries(entries)))).toEqual(sent);
});
