import { textChoice } from '@ql/domain/questions';

import { brandColors } from '../theme';
import { defineKeySymptom, observations } from './define-key-symptom';

export const bladderSymptoms = defineKeySymptom({
  key: 'OAB-SYMPTOMS',
  look: {
    name: 'Bladder symptoms',
    description:
      'Keeping a record of level of urgency, whether you leak and other relevant information can give your clinician a better understanding of your symptoms and help with treatment of bladder control problems.',
  },
  colour: brandColors.darkBlueGradient[0],
  whenText: 'When did you experience these symptoms?',
  leak: {
    identifier: 'LeakScore',
    apiKey: 'LEAK',
    text: 'Did you accidentally leak?',
    title: 'leak',
    levels: [
      ["No, I didn't leak", 'No', 'NO', 'no'],
      ['Mild leak, affecting underwear', 'Mild', 'MILD', 'mild'],
      ['Moderate leak, affecting outerwear', 'Moderate', 'MODERATE', 'moderate'],
      ['Severe leak, running down legs', 'Severe', 'SEVERE', 'severe'],
    ],
  },
  urge: {
    identifier: 'UrgeScore',
    apiKey: 'URGE',
    text: 'Did you feel an urge to go to the toilet?',
    title: 'urge',
    levels: [
      ['No urgency', 'No', 'NO', '0'],
      ['Mild urgency', 'Mild', 'MILD', '1'],
      ['Moderate urgency', 'Moderate', 'MODERATE', '2'],
      ['Severe urgency', 'Severe', 'SEVERE', '3'],
      [
        'Urge incontinence, I leaked before arriving at the toilet',
        'UrgeIncontinence',
        'URGE_INCONTINENCE',
        '4',
      ],
    ],
  },
  more: [
    textChoice('WokeDueToUrge', 'WOKE_DUE_TO_URGE', 'Did the urge wake you up from sleep?', [
      ['Yes', 'yes', 'YES'],
      ['No', 'no', 'NO'],
    ]),
    observations('Observations', 'OBSERVATIONS', 'Please record any relevant observations.'),
  ],
});
