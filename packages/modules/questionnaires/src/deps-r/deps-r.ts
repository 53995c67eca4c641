import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const NeverToAlways = createEnum('NeverToAlwaysSixPointScale', {
  Never: new Answer('Never', 'NEVER', 0),
  Rarely: new Answer('Rarely', 'RARELY', 1),
  Sometimes: new Answer('Sometimes', 'SOMETIMES', 2),
  Often: new Answer('Often', 'OFTEN', 3),
  Usually: new Answer('Usually', 'USUALLY', 4),
  Always: new Answer('Always', 'ALWAYS', 5),
});

const statements = {
  LOSING_WEIGHT_IS_IMPORTANT: 'Losing weight is an important goal to me',
  SKIP_MEALS_OR_SNACKS: 'I skip meals or snacks',
  OTHERS_HAVE_SAID_MY_EATING_IS_OUT_OF_CONTROL:
    'Other people have told me that my eating is out of control',
  DO_NOT_TAKE_ENOUGH_INSULIN_TO_COVER_FOOD:
    "When I overeat, I don't take enough insulin to cover the food",
  EAT_MORE_WHEN_ALONE_THAN_WITH_OTHERS: 'I eat more when I am alone than when I am with others',
  IT_IS_DIFFICULT_TO_CONTROL_WEIGHT_AND_DIABETES:
    'I find it difficult to lose weight and control my diabetes at the same time',
  AVOID_CHECKING_BLOOD_SUGAR_WHEN_I_FEEL_IT_IS_OUT_OF_RANGE:
    'I avoid checking my blood sugar when I feel that it is out of range',
  MAKE_MYSELF_VOMIT: 'I make myself vomit',
  KEEP_BLOOD_SUGAR_HIGH_TO_LOSE_WEIGHT: 'I keep my blood sugar high so that I will lose weight',
  TRY_TO_EAT_TO_THE_POINT_OF_SPILLING_KETONES_WHEN_URINATING:
    'I try to eat to the point of having ketones in my urine',
  FEEL_FAT_WHEN_TAKING_ALL_INSULIN: 'I feel fat when I take all of my insulin',
  OTHERS_SAY_TO_TAKE_CARE_OF_MY_DIABETES: 'Other people tell me to take better care of my diabetes',
  SKIP_NEXT_INSULIN_DOSE_AFTER_OVEREATING: 'After I overeat, I skip my next insulin dose',
  FEEL_EATING_IS_OUT_OF_CONTROL: 'I feel that my eating is out of control',
  ALTERNATE_BETWEEN_EATING_LITTLE_AND_LOTS:
    'I alternate between eating very little and eating huge amounts',
  WOULD_RATHER_BE_THIN_THAN_HAVE_CONTROL_OF_MY_DIABETES:
    'I would rather be thin than have good control of my diabetes',
};

export const depsRAssessmentType = defineAssessment({
  key: 'DEPS-R',
  name: 'DEPS-R',
  description:
    'Sixteen statements about eating habits and diabetes care follow. For each, please choose the answer that fits you best at present. There are no right or wrong answers.',
  frequency: Period.ofWeeks(4),
  items: () =>
    Object.entries(statements).map(([identifier, statement]) =>
      choice(
        identifier,
        identifier,
        `How often is this statement true for you at present?\n\n<b>${statement}</b>`,
        NeverToAlways,
      ),
    ),
  storedEnums: { NeverToAlwaysSixPointScaleEnum: NeverToAlways },
  score: {
    name: 'DEPS-R',
    minimum: 0,
    maximum: 80,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
