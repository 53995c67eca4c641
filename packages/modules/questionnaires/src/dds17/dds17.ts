import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const HowSerious = createEnum('NotAProblemToAVerySeriousProblem', {
  NotAProblem: new Answer('Not a problem', 'NOT_A_PROBLEM', 1),
  ASlightProblem: new Answer('A slight problem', 'A_SLIGHT_PROBLEM', 2),
  AModerateProblem: new Answer('A moderate problem', 'A_MODERATE_PROBLEM', 3),
  SomewhatSeriousProblem: new Answer('Somewhat serious problem', 'SOMEWHAT_SERIOUS_PROBLEM', 4),
  ASeriousProblem: new Answer('A serious problem', 'A_SERIOUS_PROBLEM', 5),
  AVerySeriousProblem: new Answer('A very serious problem', 'A_VERY_SERIOUS_PROBLEM', 6),
});

const guide = [
  'Living with diabetes can be tough. Think about how much each of the 17 items has distressed or bothered you <b>during the past month</b>, and choose the answer that matches.',
  'Please answer by how much the item bothers you, <b>not</b> by whether it is merely true for you.',
  'If an item is no bother to you, choose "Not a problem".',
  'If it bothers you very much, you might choose "A very serious problem".',
];

const problems = {
  DIABETES_IS_TAKING_UP_TOO_MUCH_ENERGY:
    'Feeling that diabetes takes up too much of my mental and physical energy every day',
  MY_DOCTOR_DOES_NOT_KNOW_ENOUGH_ABOUT_MY_DIABETES:
    'Feeling that my doctor does not know enough about diabetes and diabetes care',
  NOT_CONFIDENT_IN_MY_ABILITY_TO_MANAGE_DIABETES:
    'Not feeling confident in my day-to-day ability to manage diabetes',
  ANGRY_SCARED_OR_DEPRESSED_WHEN_I_THINK_ABOUT_LIVING_WITH_DIABETES:
    'Feeling angry, scared or depressed when I think about living with diabetes',
  MY_DOCTOR_DOES_NOT_GIVE_ME_CLEAR_DIRECTIONS_ON_HOW_TO_MANAGE_DIABETES:
    'Feeling that my doctor does not give me clear enough directions on how to manage my diabetes',
  I_AM_NOT_TESTING_BLOOD_SUGARS_ENOUGH: 'Feeling that I am not testing my blood sugar often enough',
  I_WILL_END_UP_WITH_SERIOUS_LONG_TERM_COMPLICATIONS:
    'Feeling that I will end up with serious long-term complications, whatever I do',
  I_AM_FAILING_WITH_DIABETES_ROUTINE: 'Feeling that I often fail with my diabetes routine',
  FRIENDS_AND_FAMILY_ARE_NOT_SUPPORTIVE_OF_MY_SELF_CARE_EFFORTS:
    'Feeling that friends or family do not support my efforts to care for myself (for example, by planning things that clash with my schedule, or by encouraging me to eat the "wrong" foods)',
  DIABETES_CONTROLS_MY_LIFE: 'Feeling that diabetes controls my life',
  MY_DOCTOR_DOES_NOT_TAKE_MY_CONCERNS_SERIOUSLY:
    'Feeling that my doctor does not take my concerns seriously enough',
  I_AM_NOT_STICKING_CLOSELY_TO_A_MEAL_PLAN:
    'Feeling that I do not keep closely enough to a good meal plan',
  FRIENDS_AND_FAMILY_DO_NOT_UNDERSTAND_DIFFICULTY:
    'Feeling that friends or family do not appreciate how difficult living with diabetes can be',
  OVERWHELMED_BY_LIVING_WITH_DIABETES: 'Feeling overwhelmed by the demands of living with diabetes',
  I_DO_NOT_HAVE_A_DOCTOR_I_CAN_SEE_REGULARLY:
    'Feeling that I do not have a doctor whom I can see regularly enough about my diabetes',
  NOT_MOTIVATED_TO_KEEP_UP_SELF_MANAGEMENT:
    'Not feeling motivated to keep up managing my diabetes myself',
  FRIENDS_OR_FAMILY_DO_NOT_GIVE_ME_SUFFICIENT_EMOTIONAL_SUPPORT:
    'Feeling that friends or family do not give me the emotional support that I would like',
};

export const dds17AssessmentType = defineAssessment({
  key: 'DDS-17',
  name: 'DDS-17',
  description:
    'Living with diabetes can be tough. There may be many problems and hassles, and they can range from minor hassles to major life difficulties.\nThis questionnaire lists 17 potential problem areas. Please consider how much each of them has distressed or bothered you during the past month.',
  frequency: Period.ofWeeks(4),
  items: () => [
    {
      identifier: 'INFORMATION',
      title: 'How to complete a DDS-17 questionnaire',
      information: guide.join('\n\n'),
    },
    ...Object.entries(problems).map(([identifier, problem]) =>
      choice(identifier, identifier, problem, HowSerious),
    ),
  ],
  storedEnums: { NotAProblemToAVerySeriousProblemEnum: HowSerious },
  score: {
    name: 'DDS_17_TOTAL_DISTRESS_SCORE',
    minimum: 1,
    maximum: 6,
    decimalPlacesToRoundScoreTo: 2,
    style: 'ValueOnly',
    calculate: ({ size }, sumOfPoints) => sumOfPoints / size,
  },
});
