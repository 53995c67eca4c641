import { createEnum, EnumValue } from '@ql/core/enumerations';
import { IllegalArgumentError } from '@ql/core/errors';
import { entryType, WHEN } from '@ql/domain/diaries';
import {
  createChoicesFromTsEnum,
  item,
  ManyChoicesMultipleChoiceQuestion,
  PlainTextQuestion,
  PointOnScaleQuestion,
  ScaleType,
} from '@ql/domain/questions';

import { IconDiaries } from '../../drawings';
import { PointOnScaleLook } from '../../questions';
import { defineDiary } from './define-diary';

const FatigueActivityEntryQuestionActivityChoiceEnum = createEnum(
  'FatigueActivityEntryQuestionActivityChoice',
  {
    SleepingWell: new EnumValue('Sleeping well'),
    SleepingBadly: new EnumValue('Sleeping badly'),
    RestingSittingUp: new EnumValue('Resting sitting up'),
    RestingLyingDown: new EnumValue('Resting lying down'),
    RestingTVHobbiesSittingDown: new EnumValue('Relaxing/watching TV/hobbies sitting down'),
    MeetingOrChattingOnThePhone: new EnumValue('Meeting friends or family/chatting on the phone'),
    GettingUpAndDressed: new EnumValue('Getting up and dressed'),
    ShowerOrBath: new EnumValue('Shower or bath'),
    MealPreparation: new EnumValue('Meal preparation'),
    Eating: new EnumValue('Eating (meal or snacks)'),
    ChildCare: new EnumValue('Child care'),
    Housework: new EnumValue('Housework'),
    HouseholdAdmin: new EnumValue('Household admin (e.g. paying bills, shopping online)'),
    Gardening: new EnumValue('Gardening'),
    GoingToShop: new EnumValue('Going to shops'),
    WalkingOutside: new EnumValue('Walking outside'),
    SportOrExercise: new EnumValue('Sport or exercise'),
    Working: new EnumValue('Working (paid or volunteer)'),
    VisitingDoctorHospitalClinic: new EnumValue('Visiting doctor, hospital, clinic or similar'),
    Traveling: new EnumValue('Travelling by car or public transport'),
  },
);

const entry = entryType({
  key: 'FATIGUE-ACTIVITY-ENTRY',
  rows: [
    item(
      new PointOnScaleQuestion(
        'Fatigue',
        'How fatigued (tired) have you felt? ',
        0,
        10,
        1,
        'Not at all',
        'Severely',
        ScaleType.LowIsPositiveHighIsNegative,
      ),
    ),
    item(
      new ManyChoicesMultipleChoiceQuestion(
        'Activities',
        'Which of the following activities have you been doing in this time period?',
        createChoicesFromTsEnum(FatigueActivityEntryQuestionActivityChoiceEnum),
        'Select all that apply:',
      ),
    ),
    item(
      new PlainTextQuestion(
        'Notes',
        'Anything else to note?',
        150,
        'Other symptoms or activities, or ideas about what affects how you feel.',
      ),
    ),
  ],
  errors: [
    [WHEN, 'Please specify the date and time'],
    ['Fatigue', 'Please specify how fatigued (tired) you have felt'],
  ],
  storedEnums: { FatigueActivityEntryQuestionActivityChoiceEnum },
  whenHelpText:
    'This is the start of the period you’re covering in this entry. You can record your activities hour by hour if you like. Or group everything you did into longer periods, like morning, afternoon, evening, night.',
});

const degrees = [
  { upTo: 0, name: 'Not at all' },
  { upTo: 4, name: 'Mildly' },
  { upTo: 8, name: 'Moderately' },
  { upTo: 10, name: 'Severely' },
];

function describeFatigue(value: number): string {
  const degree = degrees.find(({ upTo }) => value <= upTo);
  if (degree && value >= 0) return `${value} - ${degree.name}`;
  throw new IllegalArgumentError(
    `Fatigue invalid. Should be in increments of 1 from 0 - 10. Provided value: ${value}`,
  );
}

const fatigueSlider = new PointOnScaleLook({
  hideValuesInExtentLabels: true,
  sliderOrientation: 'horizontal',
  selectedValueFormatter: describeFatigue,
});

export const fatigueActivityDiary = defineDiary({
  key: 'FATIGUE-ACTIVITY',
  name: 'Fatigue activity diary',
  description:
    'Having 2 weeks completed in this diary lets you and your healthcare team understand your personal fatigue. It’s the starting point for treating your fatigue. It’s how you find what will help you. When you\'re ready to share, select "Finish diary and share with clinic". You can start a new diary if you’d like to keep going after 2 weeks, but you don\'t have to.',
  typicalWeeks: 2,
  entries: [
    [
      entry,
      {
        name: 'Fatigue activity',
        Icon: IconDiaries,
        captions: { Fatigue: 'Fatigued', Activities: 'Activities', Notes: 'Notes' },
        questionResponseCustomisations: { looks: new Map([['Fatigue', fatigueSlider]]) },
      },
    ],
  ],
});
