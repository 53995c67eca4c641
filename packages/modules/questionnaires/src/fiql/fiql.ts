import { Period } from '@ql/core/dates';
import { createEnum, type EnumValue } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  createChoicesFromTsEnum,
  item,
  MultipleChoiceQuestion,
  type Enumeration,
  type QuestionResponses,
} from '@ql/domain/questions';

const ExcellentToPoor = createEnum('ExcellentToPoor', {
  Excellent: new Answer('Excellent', 'EXCELLENT'),
  VeryGood: new Answer('Very good', 'VERY_GOOD'),
  Good: new Answer('Good', 'GOOD'),
  Fair: new Answer('Fair', 'FAIR'),
  Poor: new Answer('Poor', 'POOR'),
});

// "Not applicable" has no points: it takes its question out of the score.
const MostOfTheTimeToNone = createEnum('MostOfTheTimeToNoneWithNA', {
  Most: new Answer('Most of the time', 'MOST_OF_THE_TIME', 1),
  Some: new Answer('Some of the time', 'SOME_OF_THE_TIME', 2),
  ALittle: new Answer('A little of the time', 'A_LITTLE_OF_THE_TIME', 3),
  None: new Answer('None of the time', 'NONE_OF_THE_TIME', 4),
  NA: new Answer('Not applicable', 'NOT_APPLICABLE'),
});

const StronglyAgreeToStronglyDisagree = createEnum('StronglyAgreeToStronglyDisagreeWithNA', {
  StronglyAgree: new Answer('Strongly agree', 'STRONGLY_AGREE', 1),
  SomewhatAgree: new Answer('Somewhat agree', 'SOMEWHAT_AGREE', 2),
  SomewhatDisagree: new Answer('Somewhat disagree', 'SOMEWHAT_DISAGREE', 3),
  StronglyDisagree: new Answer('Strongly disagree', 'STRONGLY_DISAGREE', 4),
  NA: new Answer('Not applicable', 'NOT_APPLICABLE'),
});

const ExtremelySoToNotAtAll = createEnum('ExtremelySoToNotAtAll', {
  ExtremelySo: new Answer(
    'Extremely so - To the point that I have just about given up',
    'EXTREMELY_SO',
  ),
  VeryMuchSo: new Answer('Very much so', 'VERY_MUCH_SO'),
  QuiteABit: new Answer('Quite a bit', 'QUITE_A_BIT'),
  Some: new Answer('Some - Enough to bother me', 'SOME'),
  ALittleBit: new Answer('A little bit', 'A_LITTLE_BIT'),
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL'),
});

const scales = ['Lifestyle', 'Coping', 'Depression', 'Embarrassment'] as const;
type Row = readonly [identifier: string, scale: (typeof scales)[number], statement: string];

const issues: readonly Row[] = [
  ['ISSUES_AFRAID_TO_GO_OUT', 'Lifestyle', 'I am afraid to go out'],
  ['ISSUES_AVOID_VISITING_FRIENDS', 'Lifestyle', 'I avoid visiting friends'],
  [
    'ISSUES_AVOID_OVERNIGHT_AWAY_FROM_HOME',
    'Lifestyle',
    'I avoid staying overnight away from home',
  ],
  [
    'ISSUES_DIFFICULT_GOING_OUT',
    'Lifestyle',
    'It is difficult for me to go out to events, such as to a cinema or a place of worship',
  ],
  ['ISSUES_CUT_DOWN_EATING', 'Lifestyle', 'I eat less before I go out'],
  [
    'ISSUES_AWAY_FROM_HOME_STAY_NEAR_RESTROOM',
    'Coping',
    'When I am away from home, I try to stay near a toilet as much as possible',
  ],
  [
    'ISSUES_PLAN_AROUND_BOWEL_PATTERN',
    'Lifestyle',
    'It is important to plan my day around my bowel habits',
  ],
  ['ISSUES_AVOID_TRAVELING', 'Lifestyle', 'I avoid travelling'],
  [
    'ISSUES_WORRY_NOT_GET_TO_TOILET_IN_TIME',
    'Coping',
    'I worry about not getting to the toilet in time',
  ],
  [
    'ISSUES_FEEL_I_HAVE_NO_CONTROL_OVER_BOWELS',
    'Coping',
    'I feel that I have no control over my bowels',
  ],
  ['ISSUES_CANT_MAKE_IT_TO_BATHROOM', 'Coping', "I can't hold on long enough to get to the toilet"],
  ['ISSUES_LEAK_WITHOUT_KNOWING', 'Embarrassment', 'I leak stool without even knowing it'],
  [
    'ISSUES_STAY_VERY_NEAR_BATHROOM',
    'Coping',
    'I try to prevent accidents by staying very near a toilet',
  ],
];

const concerns: readonly Row[] = [
  ['CONCERNS_I_FEEL_ASHAMED', 'Embarrassment', 'I feel ashamed'],
  ['CONCERNS_I_CANT_DO_THINGS', 'Lifestyle', "I can't do many of the things I want to do"],
  ['CONCERNS_WORRY_ABOUT_ACCIDENTS', 'Coping', 'I worry about bowel accidents'],
  ['CONCERNS_I_FEEL_DEPRESSED', 'Depression', 'I feel depressed'],
  ['CONCERNS_WORRY_I_SMELL', 'Embarrassment', 'I worry that others can smell stool on me'],
  ['CONCERNS_FEEL_NOT_DURADUY', 'Depression', 'I feel that I am not a healthy person'],
  ['CONCERNS_ENJOY_LIFE_LESS', 'Depression', 'I enjoy life less'],
  ['CONCERNS_HAVE_SEX_LESS_THAN_WOULD_LIKE', 'Coping', 'I have sex less often than I would like'],
  ['CONCERNS_FEEL_DIFFERENT_TO_OTHERS', 'Depression', 'I feel different from other people'],
  [
    'CONCERNS_POSSIBLE_ACCIDENTS_ALWAYS_ON_MIND',
    'Coping',
    'The possibility of bowel accidents is always on my mind',
  ],
  ['CONCERNS_AFRAID_TO_HAVE_SEX', 'Depression', 'I am afraid to have sex'],
  ['CONCERNS_AVOID_PLANE_OR_TRAIN', 'Lifestyle', 'I avoid travelling by plane or train'],
  ['CONCERNS_AVOID_EATING_OUT', 'Lifestyle', 'I avoid going out to eat'],
  [
    'CONCERNS_LOCATE_BATHROOMS_IN_NEW_LOCATION',
    'Coping',
    'Whenever I go somewhere new, I make sure I know where the toilets are',
  ],
];

const ask = (
  identifier: string,
  text: string,
  answers: readonly EnumValue[],
  helpText?: string,
) => {
  const choices = createChoicesFromTsEnum({ values: answers });
  return item(
    new MultipleChoiceQuestion(identifier, text, choices, 'PositiveToNegative', helpText),
    identifier,
  );
};

const bestFirst = ({ values }: Enumeration) => values.toReversed();

const askEach = (rows: readonly Row[], answers: Enumeration, helpText: string) =>
  rows.map(([identifier, , statement]) =>
    ask(identifier, `Due to accidental bowel leakage: ${statement}`, bestFirst(answers), helpText),
  );

/** From 0.25 to 1, unless less than half of the scale applies to the patient. */
function meanOfScale(responses: QuestionResponses, scale: Row[1]): number | undefined {
  const members = [...issues, ...concerns].filter((row) => row[1] === scale);
  const answers = members.map(([identifier]) => responses.get(identifier)?.value);
  const points = answers.flatMap((answer) =>
    answer instanceof Answer && answer.points > 0 ? answer.points : [],
  );
  if (answers.includes(undefined) || points.length < members.length / 2) return undefined;
  return points.reduce((sum, value) => sum + value, 0) / (4 * points.length);
}

function qualityOfLife(responses: QuestionResponses): number | undefined {
  const means = scales.flatMap((scale) => meanOfScale(responses, scale) ?? []);
  if (means.length < scales.length) return undefined;
  return means.reduce((sum, mean) => sum + mean, 0) / means.length;
}

export const fiqlAssessmentType = defineAssessment({
  key: 'FIQL',
  name: 'FIQL Questionnaire',
  description:
    'The Faecal Incontinence Quality of Life Scale (FIQL) is used to assess the impact of faecal incontinence on your quality of life. It contains items to assess social, emotional, occupational and functional aspects.',
  frequency: Period.ofWeeks(13),
  items: () => [
    ask('GENERAL_DURADU', 'In general, would you say your health is:', ExcellentToPoor.values),
    ...askEach(
      issues,
      MostOfTheTimeToNone,
      'Please say how much of the time this is a concern for you.',
    ),
    ...askEach(
      concerns,
      StronglyAgreeToStronglyDisagree,
      'Please say how much you AGREE or DISAGREE with this statement.',
    ),
    ask(
      'WONDERED_IF_ANYTHING_WAS_WORTHWHILE',
      'During the past month, have you felt so sad, discouraged or hopeless, or had so many problems, that you wondered if anything was worthwhile?',
      bestFirst(ExtremelySoToNotAtAll),
    ),
  ],
  storedEnums: {
    ExcellentToPoorEnum: ExcellentToPoor,
    MostOfTheTimeToNoneWithNAEnum: MostOfTheTimeToNone,
    StronglyAgreeToStronglyDisagreeWithNAEnum: StronglyAgreeToStronglyDisagree,
    ExtremelySoToNotAtAllEnum: ExtremelySoToNotAtAll,
  },
  score: {
    name: 'GLOBAL-FIQL',
    minimum: 0.25,
    maximum: 1,
    decimalPlacesToRoundScoreTo: 2,
    style: 'ValueOutOfMaximum',
    calculate: qualityOfLife,
  },
});
