import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const NoneToSevere = createEnum('NoneToSevere', {
  None: new Answer('None', 'NONE', 0),
  Mild: new Answer('Mild', 'MILD', 1),
  Moderate: new Answer('Moderate', 'MODERATE', 2),
  Severe: new Answer('Severe', 'SEVERE', 3),
});

const rate = (identifier: string, apiKey: string, statement: string) =>
  choice(
    identifier,
    apiKey,
    `Please read this item and choose the answer that best matches your breathing <b>these days</b>:\n\n<b>${statement}</b>`,
    NoneToSevere,
    undefined,
    'PositiveToNegative',
    'If it causes you no trouble, please choose "None".',
  );

export const dyspnoea12AssessmentType = defineAssessment({
  key: 'DYSPNOEA-12',
  name: 'D-12',
  description:
    'This questionnaire helps your clinic to learn how your breathing troubles you.\n\nIt lists 12 short statements, called items, and asks how much each of them applies to you.',
  frequency: Period.ofWeeks(1),
  items: () => [
    rate(
      'BreathDoesNotGoInAllTheWay',
      'BREATH_DOES_NOT_GO_IN_ALL_THE_WAY',
      'My breath does not go in all the way',
    ),
    rate(
      'BreathingRequiresMoreWork',
      'BREATHING_REQUIRES_MORE_WORK',
      'Breathing is more work than usual',
    ),
    rate('FeelShortOfBreath', 'FEEL_SHORT_OF_BREATH', 'I feel short of breath'),
    rate(
      'DifficultyCatchingMyBreath',
      'DIFFICULTY_CATCHING_BREATH',
      'I find it difficult to catch my breath',
    ),
    rate('CannotGetEnoughAir', 'CANNOT_GET_ENOUGH_AIR', 'I cannot get enough air'),
    rate('BreathingIsUncomfortable', 'BREATHING_IS_UNCOMFORTABLE', 'My breathing is uncomfortable'),
    rate('BreathingIsExhausting', 'BREATHING_IS_EXHAUSTING', 'My breathing is exhausting'),
    rate(
      'BreathingMakesMeFeelDepressed',
      'BREATHING_MAKES_ME_FEEL_DEPRESSED',
      'My breathing makes me feel depressed',
    ),
    rate(
      'BreathingMakesMeFeelMiserable',
      'BREATHING_MAKES_ME_FEEL_MISERABLE',
      'My breathing makes me feel miserable',
    ),
    rate('BreathingIsDistressing', 'BREATHING_IS_DISTRESSING', 'My breathing is distressing'),
    rate(
      'BreathingMakesMeAgitated',
      'BREATHING_MAKES_ME_AGITATED',
      'My breathing makes me agitated',
    ),
    rate('BreathingIsIrritating', 'BREATHING_IS_IRRITATING', 'My breathing is irritating'),
  ],
  storedEnums: { NoneToSevereEnum: NoneToSevere },
  score: {
    name: 'D-12',
    minimum: 0,
    maximum: 36,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
