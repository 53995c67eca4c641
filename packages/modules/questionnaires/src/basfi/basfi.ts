import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';
import { item, PointOnScaleQuestion } from '@ql/domain/questions';

const rate = (identifier: string, apiKey: string, activity: string) =>
  item(
    new PointOnScaleQuestion(
      identifier,
      `Please indicate your level of ability with the following activity <b>during the past week</b>:\n\n<b>${activity}</b>`,
      0,
      10,
      1,
      'Easy',
      'Impossible',
      'LowIsPositiveHighIsNegative',
    ),
    apiKey,
  );

export const basfiAssessmentType = defineAssessment({
  key: 'BASFI',
  name: 'BASFI',
  description:
    'The Bath Ankylosing Spondylitis Functional Index (BASFI) is a set of 10 questions that determine the degree of functional limitation in axial spondyloarthritis and ankylosing spondylitis.',
  frequency: Period.ofWeeks(4),
  shouldBeCompletedAtLeastOnce: true,
  items: () => [
    rate(
      'PuttingOnSocksOrTightsWithoutHelp',
      'PUTTING_ON_SOCKS_OR_TIGHTS',
      'Putting on your socks or tights without help or aids',
    ),
    rate(
      'BendingForwardToPickPenWithoutHelp',
      'BENDING_FORWARD_FROM_WAIST_TO_PICK_UP_PEN_FROM_FLOOR',
      'Bending forward from the waist to pick up a pen from the floor without an aid',
    ),
    rate(
      'ReachingUpHighShelfWithoutHelp',
      'REACHING_UP_TO_HIGH_SHELF',
      'Reaching up to a high shelf without help or aids',
    ),
    rate(
      'GettingUpOutOfArmlessChairWithoutUsingHandsOrHelp',
      'GETTING_UP_OUT_OF_AN_ARMLESS_CHAIR',
      'Getting up out of an armless chair without using your hands or any other help',
    ),
    rate(
      'GettingOffFloorFromLyingOnBackWithoutHelp',
      'GETTING_UP_FROM_FLOOR_WHILE_LYING_ON_YOUR_BACK',
      'Getting up off the floor without help from lying on your back',
    ),
    rate(
      'StandingUnsupportedForTenMinutesWithoutDiscomfort',
      'STANDING_UNSUPPORTED_FOR_TEN_MINUTES',
      'Standing unsupported for 10 minutes without discomfort',
    ),
    rate(
      'Climbing12To15StepsWithoutHandrailOrAid',
      'CLIMBING_TWELVE_TO_FIFTEEN_STEPS',
      'Climbing 12 to 15 steps without using a handrail or walking aid',
    ),
    rate(
      'LookingOverShoulderWithoutTurningBody',
      'LOOKING_OVER_YOUR_SHOULDER',
      'Looking over your shoulder without turning your body',
    ),
    rate(
      'DoingPhysicallyDemandingActivities',
      'DOING_PHYSICALLY_DEMANDING_ACTIVITIES',
      'Doing physically demanding activities, such as exercises, gardening or sports',
    ),
    rate(
      'DoingFullDayActivities',
      'DOING_A_FULL_DAYS_ACTIVITIES',
      'Doing a full day of activities, at home or at work',
    ),
  ],
  score: {
    name: 'BASFI',
    minimum: 0,
    maximum: 10,
    decimalPlacesToRoundScoreTo: 1,
    style: 'ValueOnly',
    displayValueWithMinimalNumberOfSignificantDigits: true,
    calculate: ({ size }, sumOfPoints) => sumOfPoints / size,
  },
});
