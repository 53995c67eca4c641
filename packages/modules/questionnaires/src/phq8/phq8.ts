import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';

import { bothered, NotAtAllToNearlyEverydayFrequencyEnum } from '../gad7';

export const phqDescription =
  'This questionnaire can help you understand whether depression or low mood is affecting your daily life.';

export const phq8Items = () => [
  bothered(
    'LittleInterestOrPleasureInDoingThings',
    'LITTLE_INTEREST_OR_PLEASURE_IN_DOING_THINGS',
    'Little interest or pleasure in doing things',
  ),
  bothered(
    'FeelingDownDepressedOrHopeless',
    'FEELING_DOWN_DEPRESSED_OR_HOPELESS',
    'Feeling down, depressed or hopeless',
  ),
  bothered(
    'TroubleFallingOrStayingAsleepOrSleepingTooMuch',
    'TROUBLE_FALLING_OR_STAYING_ASLEEP_OR_SLEEPING_TOO_MUCH',
    'Trouble falling or staying asleep, or sleeping too much',
  ),
  bothered(
    'FeelingTiredOrHavingLittleEnergy',
    'FEELING_TIRED_OR_HAVING_LITTLE_ENERGY',
    'Feeling tired or having little energy',
  ),
  bothered(
    'PoorAppetiteOrOvereating',
    'POOR_APPETITE_OR_OVEREATING',
    'Poor appetite or overeating',
  ),
  bothered(
    'FeelingBadAboutYourself',
    'FEELING_BAD_ABOUT_YOURSELF',
    'Feeling bad about yourself, or that you are a failure or have let yourself or your family down',
  ),
  bothered(
    'TroubleConcentrating',
    'TROUBLE_CONCENTRATING_ON_THINGS',
    'Trouble concentrating on things, such as reading the newspaper or watching television',
  ),
  bothered(
    'MovingOrSpeakingSlowlyOrFidgetyOrRestless',
    'MOVING_OR_SPEAKING_SLOWLY_OR_BEING_FIDGETY_OR_RESTLESS',
    'Moving or speaking so slowly that other people could have noticed, or the opposite: being so fidgety or restless that you have been moving around a lot more than usual',
  ),
];

export const phq8AssessmentType = defineAssessment({
  key: 'PHQ-8',
  name: 'PHQ-8',
  description: phqDescription,
  frequency: Period.ofWeeks(2),
  items: phq8Items,
  storedEnums: { NotAtAllToNearlyEverydayFrequencyEnum },
  score: {
    name: 'PHQ-8',
    minimum: 0,
    maximum: 24,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
