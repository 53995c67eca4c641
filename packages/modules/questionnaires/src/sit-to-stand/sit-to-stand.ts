import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice, item, NumericQuestion } from '@ql/domain/questions';

import { SitToStandExerciseInstructionsView } from './instructions';
import { ExerciseTimerView } from './timer';

const DidYouUseYourHands = createEnum('DidYouUseYourHands', {
  No: new Answer('No, I did not use my hands', 'NO'),
  Yes: new Answer('Yes, I used my hands', 'YES'),
});

const steps = [
  '<b>•</b> Get ready, and wait until you breathe calmly.',
  '<b>•</b> Press "Start timer" when you are ready.',
  '<b>•</b> Count how many times you stand up while the timer runs.',
  '<b>•</b> Try not to use your hands. If you need them, that is fine.',
  '<b>• Stop if you feel unwell.</b>',
  '<b>•</b> You need not complete the full minute.',
];

export const sitToStandAssessmentType = defineAssessment({
  key: 'MORVA-SIT-TO-STAND',
  name: 'Sit-to-Stand',
  description:
    'This test measures how many times you can stand up from a seated position within one minute.',
  frequency: Period.ofWeeks(1),
  items: () => [
    { identifier: 'Refresher', title: 'The sit-to-stand test', information: 'N/A' },
    {
      identifier: 'GettingReady',
      title: 'How to do the test',
      information: steps.join('\n\n'),
    },
    {
      identifier: 'ExerciseTimer',
      title: 'Count how many times you stand up',
      subtitle: 'Press start when you are ready. The minute begins a few seconds later.',
      information: 'N/A',
    },
    item(
      new NumericQuestion(
        'HowManyTimesDidYouStandUp',
        'How many times did you stand up?',
        0,
        0,
        99,
        undefined,
        'If you were still standing up when the minute ended, count that too.',
      ),
      'EXERCISE_REPETITIONS',
    ),
    choice(
      'DidYouUseYourHands',
      'EXERCISE_USED_HANDS',
      'Did you use your hands to help you with the exercise?',
      DidYouUseYourHands,
    ),
  ],
  storedEnums: { DidYouUseYourHands },
  score: {
    name: 'MORVA_SIT_TO_STAND_EXERCISE_REPETITIONS_SCORE',
    minimum: 0,
    maximum: 99,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
  views: {
    questionInformationCustomisations: {
      looks: new Map([
        ['Refresher', { CustomView: SitToStandExerciseInstructionsView }],
        ['GettingReady', { questionInformationTextAlignment: 'left' }],
        [
          'ExerciseTimer',
          {
            CustomView: ExerciseTimerView,
            showInformationIcon: false,
          },
        ],
      ]),
    },
  },
});
