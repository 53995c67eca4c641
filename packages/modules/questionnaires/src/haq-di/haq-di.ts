import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { throwIfUndefined } from '@ql/core/errors';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import {
  answerTo,
  Choice,
  createChoicesFromTsEnum,
  createValidator,
  item,
  ManyChoicesMultipleChoiceQuestion,
  PointOnScaleQuestion,
  type QuestionResponses,
} from '@ql/domain/questions';

import { LevelOfDifficultyEnum } from '../rapid3';
import { HaqDiQuestionCategoryEnum, type Category } from './categories';

const { Dressing, Arising, Eating, Walking, Hygiene, Reach, Grip, Activities } =
  HaqDiQuestionCategoryEnum;

/** What a score is raised to where the patient needs help or an aid. */
const LEVEL_WITH_HELP = 2;

/** Of the eight categories the patient may pass over two. */
const DISPENSABLE_CATEGORIES = 2;

/** Under the name that is stored; each helps in one category. */
type Aids = Readonly<Record<string, readonly [label: string, apiValue: string, Category]>>;

/** One half of the questions ends with the help that the patient needs for them. */
function half(number: 1 | 2, categories: readonly Category[], aids: Aids) {
  const aidsQuestion = new ManyChoicesMultipleChoiceQuestion(
    `AidsOrDevices${number}`,
    'Which aids or devices do you usually use for the activities that you were just asked about?',
    Object.entries(aids).map(([name, [label]]) => new Choice(label, name)),
  );
  const helpQuestion = new ManyChoicesMultipleChoiceQuestion(
    `HelpFromOthers${number}`,
    'For which of these do you usually need help from another person?',
    createChoicesFromTsEnum({ values: categories }),
  );
  const aid = (name: string) => throwIfUndefined(aids[name]);
  return {
    items: [
      ...categories.flatMap(({ items }) => items),
      item(aidsQuestion, `AIDS_OR_DEVICES_${number}`, { toApiValue: (name) => aid(name)[1] }),
      item(helpQuestion, `HELP_FROM_OTHERS_${number}`),
    ],
    helpedIn: (responses: QuestionResponses) => [
      ...(answerTo(responses, helpQuestion) ?? []),
      ...(answerTo(responses, aidsQuestion) ?? []).map((name) => aid(name)[2]),
    ],
  };
}

const halves = [
  half(1, [Dressing, Arising, Eating, Walking], {
    Cane: ['Cane', 'CANE', Walking],
    Walker: ['Walker', 'WALKER', Walking],
    Crutches: ['Crutches', 'CRUTCHES', Walking],
    Wheelchair: ['Wheelchair', 'WHEELCHAIR', Walking],
    DressingDevices: ['Devices used for dressing', 'DRESSING_DEVICES', Dressing],
    SpecialUtensils: ['Built up or special utensils', 'SPECIAL_UTENSILS', Eating],
    SpecialChair: ['Special or built up chair', 'SPECIAL_CHAIR', Arising],
  }),
  half(2, [Hygiene, Reach, Grip, Activities], {
    RaisedToiletSeat: ['Raised toilet seat', 'RAISED_TOILET_SEAT', Hygiene],
    BathtubBar: ['Bathtub bar', 'BATHTUB_BAR', Hygiene],
    BathtubSeat: ['Bathtub seat', 'BATHTUB_SEAT', Hygiene],
    LongHandledReachAppliances: [
      'Long-handled appliances for reach',
      'LONG_HANDLED_REACH_APPLIANCES',
      Reach,
    ],
    JarOpener: ['Jar opener', 'JAR_OPENER', Grip],
    LongHandledBathroomAppliances: [
      'Long-handled appliances in bathroom',
      'LONG_HANDLED_BATHROOM_APPLIANCES',
      Hygiene,
    ],
  }),
];

const levelsOf = ({ items }: Category, responses: QuestionResponses) =>
  items.flatMap(({ question }) => answerTo(responses, question)?.points ?? []);

const unansweredCategories = (responses: QuestionResponses) =>
  HaqDiQuestionCategoryEnum.values.filter((category) => levelsOf(category, responses).length === 0);

const isAnswered = (responses: QuestionResponses) =>
  unansweredCategories(responses).length <= DISPENSABLE_CATEGORIES;

function disabilityIndex(responses: QuestionResponses): number | undefined {
  if (!isAnswered(responses)) return undefined;
  const helped = halves.flatMap(({ helpedIn }) => helpedIn(responses));
  const scores = HaqDiQuestionCategoryEnum.values.flatMap((category) => {
    const levels = levelsOf(category, responses);
    if (helped.includes(category)) levels.push(LEVEL_WITH_HELP);
    return levels.length > 0 ? Math.max(...levels) : [];
  });
  const index = scores.reduce((sum, score) => sum + score, 0) / scores.length;
  return Number(index.toFixed(3));
}

const scale = (identifier: string, apiKey: string, text: string, lowest: string, highest: string) =>
  item(
    new PointOnScaleQuestion(
      identifier,
      text,
      0,
      100,
      1,
      lowest,
      highest,
      'LowIsPositiveHighIsNegative',
    ),
    apiKey,
  );

export const haqDiAssessmentType = defineAssessment({
  key: 'HAQ-DI',
  name: 'HAQ-DI',
  description:
    'The Duradu Assessment Questionnaire Disability Index (HAQ-DI) is a questionnaire for the assessment of rheumatoid arthritis.',
  frequency: Period.ofWeeks(4),
  items: () => [
    ...halves.flatMap(({ items }) => items),
    scale(
      'HowAreYouDoing',
      'DURADU',
      'Considering all the ways in which your condition may affect you, how are you doing at present?',
      'Very well',
      'Very poorly',
    ),
    scale(
      'PainInLastWeek',
      'PAIN',
      'How much pain have you had because of your condition over the past week?',
      'No pain',
      'As bad as it could be',
    ),
  ],
  storedEnums: { LevelOfDifficultyEnum, HaqDiQuestionCategoryEnum },
  validator: createValidator(
    (responses) =>
      new Map(
        unansweredCategories(responses).map(({ description, items }) => [
          throwIfUndefined(items[0]).question.identifier,
          `Questions in section "${description}" were not answered. You must answer at least 1 question for this section to be complete. At least 6 sections must be complete.`,
        ]),
      ),
    isAnswered,
  ),
  score: {
    name: 'HAQ-DIScore',
    minimum: 0,
    maximum: 3,
    decimalPlacesToRoundScoreTo: 3,
    style: 'ValueOutOfMaximum',
    bands: createEnum('HaqDiScoreCategory', {
      MildToModerateDifficulty: new ScoreCategory('Mild to moderate difficulty', 0, 1, 'GREEN'),
      ModerateToSevereDisability: new ScoreCategory('Moderate to severe disability', 1, 2, 'AMBER'),
      SevereToVerySevereDisability: new ScoreCategory(
        'Severe to very severe disability',
        2,
        Infinity,
        'RED',
      ),
    }),
    calculate: disabilityIndex,
  },
});
