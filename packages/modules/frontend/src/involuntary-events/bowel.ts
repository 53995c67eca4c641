import { optional, textChoices } from '@ql/domain/questions';

import { brandColors } from '../theme';
import { defineKeySymptom, observations } from './define-key-symptom';

export const bowelSymptoms = defineKeySymptom({
  key: 'BOWEL-LEAK',
  look: {
    name: 'Bowel symptoms',
    description:
      'The bowel symptoms tracker enables you to keep a record of when and how much you leak, the level of urgency that you felt and any other relevant information. Any entries that you save will be shared with your clinic, so that your clinician can get a better understanding of your symptoms and help to treat them accordingly.',
  },
  colour: brandColors.purpleGradient[1],
  whenText: 'Date and time of leak',
  leak: {
    identifier: 'VolumeOfLeak',
    apiKey: 'VOLUME_OF_LEAK',
    text: 'Volume of leak',
    title: 'volume',
    levels: [
      ['None', 'None', 'NONE', 'none'],
      ['Minor', 'Minor', 'MINOR', 'minor'],
      ['Moderate', 'Moderate', 'MODERATE', 'moderate'],
      ['Severe', 'Severe', 'SEVERE', 'severe'],
    ],
  },
  urge: {
    identifier: 'UrgeScore',
    apiKey: 'URGE',
    text: 'Urge',
    helpText: 'Please indicate the urge that you felt during this leak',
    title: 'urge',
    levels: [
      ['None', 'None', 'NONE', 'none'],
      ['Mild', 'Mild', 'MILD', 'mild'],
      ['Moderate', 'Moderate', 'MODERATE', 'moderate'],
      ['Strong', 'Strong', 'STRONG', 'strong'],
    ],
  },
  more: [
    optional(
      textChoices(
        'IssuesEncountered',
        'ISSUES_ENCOUNTERED',
        'Leak details',
        [
          [
            'Did not make it to toilet in time',
            'DidNotMakeItToToilet',
            'DID_NOT_MAKE_IT_TO_THE_TOILET',
          ],
          [
            'Leaked after emptying bowels',
            'LeakedAfterEmptyingBowels',
            'LEAKED_AFTER_EMPTYING_BOWELS',
          ],
          [
            'Smearing or soiling of underwear that you were unaware of',
            'UnawareOfSmearingOrSoiling',
            'UNAWARE_OF_SMEARING_OR_SOILING',
          ],
        ],
        'If you experienced any leakage, please indicate which of the following apply',
      ),
    ),
    observations(
      'Comments',
      'COMMENT',
      'Please record any relevant observations that you have regarding this leak.',
    ),
  ],
});
