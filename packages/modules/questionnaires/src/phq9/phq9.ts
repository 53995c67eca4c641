import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';

import { bothered, NotAtAllToNearlyEverydayFrequencyEnum } from '../gad7';
import { phq8Items, phqDescription } from '../phq8';

const help = [
  'If you have suicidal feelings or thoughts of harming yourself, please talk to your GP or your mental health team.',
  'For support at any time of day or night, call NHS <b>111</b> or the Samaritans on <b>116\u00A0123</b>.',
  'If it is urgent, call <b>999</b> or go to the accident and emergency department (<b>A&E</b>) of your nearest hospital.',
];

export const phq9AssessmentType = defineAssessment({
  key: 'PHQ-9',
  name: 'PHQ-9',
  description: phqDescription,
  frequency: Period.ofWeeks(2),
  items: () => [
    ...phq8Items(),
    bothered(
      'ThoughtsOfSelfHarm',
      'THOUGHTS_YOU_WOULD_BE_BETTER_OFF_DEAD_OR_HURTING_YOURSELF_IN_SOME_WAY',
      'Thoughts that you would be better off dead, or of hurting yourself in some way',
    ),
    { identifier: 'Information', information: help.join('\n\n') },
  ],
  storedEnums: { NotAtAllToNearlyEverydayFrequencyEnum },
  score: {
    name: 'PHQ-9',
    minimum: 0,
    maximum: 27,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
