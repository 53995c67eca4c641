import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';
import { createValidator, item, PointOnScaleQuestion, unanswered } from '@ql/domain/questions';

const rate = (
  identifier: string,
  apiKey: string,
  text: string,
  helpText?: string,
  section?: string,
) =>
  item(
    new PointOnScaleQuestion(
      identifier,
      text,
      0,
      10,
      1,
      'No distress',
      'Extreme distress',
      'LowIsPositiveHighIsNegative',
      helpText,
      section,
    ),
    apiKey,
  );

type Concern = readonly [identifier: string, apiKey: string, text: string];

const rateConcerns = (section: string, keyStart: string, concerns: readonly Concern[]) =>
  concerns.map(([identifier, apiKey, text]) =>
    rate(
      identifier,
      `${keyStart}_CONCERNS_${apiKey}`,
      text,
      'Please choose the level of distress that you have felt during the last week, including today.',
      section,
    ),
  );

export const hnaAssessmentType = defineAssessment({
  key: 'WXL-LONDON-HOLISTIC-NEEDS-ASSESSMENT',
  name: 'HNA',
  description:
    'This assessment lets you think about your concerns and find areas where it may help to discuss possible solutions. Your concerns may be physical, emotional, practical, financial or spiritual.',
  frequency: Period.ofWeeks(4),
  items: () => [
    ...rateConcerns('Practical concerns', 'PRACTICAL', [
      ['CaringResponsibilities', 'CARING_RESPONSIBILITIES', 'Caring responsibilities'],
      ['HousingOrFinances', 'HOUSING_OR_FINANCES', 'Housing or finances'],
      ['TransportOrParking', 'TRANSPORT_OR_PARKING', 'Transport or parking'],
      ['WorkOrEducation', 'WORK_OR_EDUCATION', 'Work or education'],
      ['InformationNeeds', 'INFORMATION_NEEDS', 'Information needs'],
      ['DifficultyMakingPlans', 'DIFFICULTY_MAKING_PLANS', 'Difficulty making plans'],
      ['GroceryShopping', 'GROCERY_SHOPPING', 'Grocery shopping'],
      ['PreparingFood', 'PREPARING_FOOD', 'Preparing food'],
      ['BathingOrDressing', 'BATHING_OR_DRESSING', 'Bathing or dressing'],
      ['LaundryOrHousework', 'LAUNDRY_OR_HOUSEWORK', 'Laundry or housework'],
    ]),
    ...rateConcerns('Family concerns', 'FAMILY', [
      ['RelationshipWithChildren', 'CHILD_OR_CHILDREN', 'Relationship with children'],
      ['RelationshipWithPartner', 'PARTNER', 'Relationship with partner'],
      ['RelationshipWithOthers', 'OTHER', 'Relationship with others'],
    ]),
    ...rateConcerns('Emotional concerns', 'EMOTIONAL', [
      ['LonelinessOrIsolation', 'LONELINESS_OR_ISOLATION', 'Loneliness or isolation'],
      ['SadnessOrDepression', 'SADNESS_OR_DEPRESSION', 'Sadness or depression'],
      ['WorryFearOrAnxiety', 'WORRY_FEAR_OR_ANXIETY', 'Worry, fear or anxiety'],
      ['AngerFrustrationOrGuilt', 'ANGER_FRUSTRATION_OR_GUILT', 'Anger, frustration or guilt'],
      ['MemoryOrConcentration', 'MEMORY_OR_CONCENTRATION', 'Memory or concentration'],
      ['Hopelessness', 'HOPELESSNESS', 'Hopelessness'],
      ['SexualConcerns', 'SEXUAL_CONCERNS', 'Sexual concerns'],
    ]),
    ...rateConcerns('Spiritual concerns', 'SPIRITUAL', [
      ['RegretAboutThePast', 'REGRET_ABOUT_THE_PAST', 'Regret about the past'],
      [
        'LossOfFaithOrOtherSpiritualConcern',
        'LOSS_OF_FAITH_OR_OTHER_SPIRITUAL_CONCERN',
        'Loss of faith or other spiritual concern',
      ],
      [
        'LossOfMeaningOrPurposeInLife',
        'LOSS_OF_MEANING_OR_PURPOSE_IN_LIFE',
        'Loss of meaning or purpose in life',
      ],
    ]),
    ...rateConcerns('Physical concerns', 'PHYSICAL', [
      ['HighTemperature', 'HIGH_TEMPERATURE', 'A high temperature'],
      ['WoundCare', 'WOUND_CARE', 'Wound care'],
      ['PassingUrine', 'PASSING_URINE', 'Passing urine'],
      ['ConstipationOrDiarrhoea', 'CONSTIPATION_OR_DIARRHOEA', 'Constipation or diarrhoea'],
      ['Indigestion', 'INDIGESTION', 'Indigestion'],
      ['NauseaAndorVomiting', 'NAUSEA_AND_OR_VOMITING', 'Nausea and/or vomiting'],
      ['Cough', 'COUGH', 'A cough'],
      ['ChangesInWeight', 'CHANGES_IN_WEIGHT', 'Changes in weight'],
      ['EatingOrAppetite', 'EATING_OR_APPETITE', 'Eating or appetite'],
      ['ChangesInTaste', 'CHANGES_IN_TASTE', 'Changes in taste'],
      ['SoreOrDryMouth', 'SORE_OR_DRY_MOUTH', 'A sore or dry mouth'],
      ['FeelingSwollen', 'FEELING_SWOLLEN', 'Feeling swollen'],
      ['Breathlessness', 'BREATHLESSNESS', 'Breathlessness'],
      ['Pain', 'PAIN', 'Pain'],
      ['DryItchyOrSoreSkin', 'DRY_ITCHY_OR_SORE_SKIN', 'Dry, itchy or sore skin'],
      ['TinglingInHandsOrFeet', 'TINGLING_HANDS_OR_FEET', 'Tingling in hands or feet'],
      ['HotFlushes', 'HOT_FLUSHES', 'Hot flushes'],
      ['MovingAroundOrWalking', 'MOVING_AROUND_OR_WALKING', 'Moving around or walking'],
      ['Fatigue', 'FATIGUE', 'Fatigue'],
      ['SleepProblems', 'SLEEP_PROBLEMS', 'Sleep problems'],
      ['Communication', 'COMMUNICATION', 'Communication'],
      ['PersonalAppearance', 'PERSONAL_APPEARANCE', 'Personal appearance'],
      ['OtherMedicalCondition', 'OTHER_MEDICAL_CONDITION', 'Another medical condition'],
    ]),
    rate(
      'LevelOfDistress',
      'OVERALL_CONCERN_OR_DISTRESS',
      'What is your overall level of distress during the last week, including today?',
    ),
  ],
  validator: createValidator((responses) =>
    unanswered(responses, [
      ['LevelOfDistress', "Required 'Level of distress' question was not answered"],
    ]),
  ),
  score: {
    name: 'TOTAL',
    minimum: 0,
    maximum: 470,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
