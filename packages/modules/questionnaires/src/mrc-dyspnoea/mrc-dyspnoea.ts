import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice, createValidator, unanswered } from '@ql/domain/questions';

const Grade = createEnum('MRCDyspnoeaScaleGrade', {
  Grade1NotTroubledByBreathlessness: new Answer(
    'I am not troubled by breathlessness, except during strenuous exercise.',
    'GRADE_1_NOT_TROUBLED_BY_BREATHLESSNESS',
    1,
  ),
  Grade2ShortOfBreathWhenWalking: new Answer(
    'I am short of breath when I hurry on the flat or walk up a slight hill.',
    'GRADE_2_SHORT_OF_BREATH_WHEN_WALKING',
    2,
  ),
  Grade3NeedToWalkSlower: new Answer(
    'I walk slower than most people on the flat, or I have to stop for breath when I walk at my own pace.',
    'GRADE_3_NEED_TO_WALK_SLOWER',
    3,
  ),
  Grade4NeedToStopWalking: new Answer(
    'I am short of breath after walking on the flat for a few minutes, or for about 100 yards.',
    'GRADE_4_NEED_TO_STOP_WALKING',
    4,
  ),
  Grade5TooBreathlessToLeaveHouse: new Answer(
    'I am too breathless to leave the house, or I am breathless when I dress or undress.',
    'GRADE_5_TOO_BREATHLESS_TO_LEAVE_HOUSE',
    5,
  ),
});

export const mrcDyspnoeaScaleAssessmentType = defineAssessment({
  key: 'MRC-DYSPNOEA-SCALE',
  name: 'MRC Breathlessness Scale',
  description:
    'The MRC breathlessness ("dyspnoea") scale lets you say how far breathlessness affects your mobility.',
  frequency: Period.ofWeeks(4),
  items: () => [
    choice(
      'BreathlessnessDescription',
      'BREATHLESSNESS_DESCRIPTION',
      'Which of these statements best describes your breathing?',
      Grade,
      undefined,
      'PositiveToNegative',
    ),
  ],
  storedEnums: { MRCDyspnoeaScaleGradeEnum: Grade },
  validator: createValidator((responses) =>
    unanswered(responses, [['BreathlessnessDescription', 'The question was not answered']]),
  ),
  score: {
    name: 'MRC-DYSPNOEA-SCALE-GRADE',
    minimum: 1,
    maximum: 5,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
