import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const NeverToVeryOften = createEnum('NijmegenNeverToVeryOften', {
  Never: new Answer('Never', 'NEVER', 0),
  Rare: new Answer('Rare', 'RARE', 1),
  Sometimes: new Answer('Sometimes', 'SOMETIMES', 2),
  Often: new Answer('Often', 'OFTEN', 3),
  VeryOften: new Answer('Very often', 'VERY_OFTEN', 4),
});

const suffer = (identifier: string, apiKey: string, symptom: string) =>
  choice(
    identifier,
    apiKey,
    `Please indicate how often you suffer from <b>${symptom}</b>`,
    NeverToVeryOften,
    undefined,
    'PositiveToNegative',
  );

export const nijmegenAssessmentType = defineAssessment({
  key: 'NIJMEGEN',
  name: 'Nijmegen',
  description:
    'The Nijmegen Questionnaire (NQ) is a survey of the symptoms that go with dysfunctional breathing.',
  frequency: Period.ofWeeks(4),
  shouldBeCompletedAtLeastOnce: true,
  items: () => [
    suffer('FrequencyOfChestPain', 'FREQUENCY_OF_CHEST_PAIN', 'chest pain'),
    suffer('FrequencyOfFeelingTense', 'FREQUENCY_OF_FEELING_TENSE', 'feeling tense'),
    suffer('FrequencyOfBlurredVision', 'FREQUENCY_OF_BLURRED_VISION', 'blurred vision'),
    suffer('FrequencyOfDizzySpells', 'FREQUENCY_OF_DIZZY_SPELLS', 'dizzy spells'),
    suffer('FrequencyOfFeelingConfused', 'FREQUENCY_OF_FEELING_CONFUSED', 'feeling confused'),
    suffer(
      'FrequencyOfFasterOrDeeperBreathing',
      'FREQUENCY_OF_FASTER_OR_DEEPER_BREATHING',
      'faster or deeper breathing',
    ),
    suffer(
      'FrequencyOfShortnessOfBreath',
      'FREQUENCY_OF_SHORTNESS_OF_BREATH',
      'shortness of breath',
    ),
    suffer(
      'FrequencyOfTightFeelingsInChest',
      'FREQUENCY_OF_TIGHT_FEELINGS_IN_CHEST',
      'tight feelings in your chest',
    ),
    suffer(
      'FrequencyOfBloatedFeelingInStomach',
      'FREQUENCY_OF_BLOATED_FEELING_IN_STOMACH',
      'a bloated feeling in your stomach',
    ),
    suffer('FrequencyOfTinglingFingers', 'FREQUENCY_OF_TINGLING_FINGERS', 'tingling fingers'),
    suffer(
      'FrequencyOfUnableToBreatheDeeply',
      'FREQUENCY_OF_UNABLE_TO_BREATHE_DEEPLY',
      'being unable to breathe deeply',
    ),
    suffer(
      'FrequencyOfStiffFingersOrArms',
      'FREQUENCY_OF_STIFF_FINGERS_OR_ARMS',
      'stiff fingers or arms',
    ),
    suffer(
      'FrequencyOfTightFeelingsAroundMouth',
      'FREQUENCY_OF_TIGHT_FEELINGS_AROUND_MOUTH',
      'tight feelings around your mouth',
    ),
    suffer('FrequencyOfColdHandsOrFeet', 'FREQUENCY_OF_COLD_HANDS_OR_FEET', 'cold hands or feet'),
    suffer(
      'FrequencyOfHeartRacing',
      'FREQUENCY_OF_HEART_RACING',
      'your heart racing (palpitations)',
    ),
    suffer(
      'FrequencyOfFeelingsOfAnxiety',
      'FREQUENCY_OF_FEELINGS_OF_ANXIETY',
      'feelings of anxiety',
    ),
  ],
  storedEnums: { NijmegenNeverToVeryOftenEnum: NeverToVeryOften },
  score: {
    name: 'NIJMEGEN',
    minimum: 0,
    maximum: 64,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
    bands: createEnum('NijmegenAssessmentScoreCategory', {
      NormalAndFunctional: new ScoreCategory(
        'Within the normal and functional domain',
        0,
        20,
        'GREEN',
      ),
      PotentialBreathingPatternDisorder: new ScoreCategory(
        'Potential breathing pattern disorder',
        20,
        23,
        'AMBER',
      ),
      PotentialHyperventilationSyndrome: new ScoreCategory(
        'Potential hyperventilation syndrome',
        23,
        65,
        'RED',
      ),
    }),
  },
});
