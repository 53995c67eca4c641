import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const DelightedToTerrible = createEnum('DelightedToTerribleEnumValue', {
  Delighted: new Answer('Delighted (0)', 'DELIGHTED', 0),
  Pleased: new Answer('Pleased (1)', 'PLEASED', 1),
  MostlySatisfied: new Answer('Mostly Satisfied (2)', 'MOSTLY_SATISFIED', 2),
  Mixed: new Answer('Mixed (3)', 'MIXED', 3),
  MostlyDissatisfied: new Answer('Mostly Dissatisfied (4)', 'MOSTLY_DISSATISFIED', 4),
  Unhappy: new Answer('Unhappy (5)', 'UNHAPPY', 5),
  Terrible: new Answer('Terrible (6)', 'TERRIBLE', 6),
});

export const bothersomeQoLAssessmentType = defineAssessment({
  key: 'BOTHERSOME-QOL',
  name: 'Bothersome - Quality of Life',
  description:
    'This assessment shows how your symptoms affect your quality of life. A lower score means that your symptoms are less bothersome.',
  frequency: Period.ofWeeks(4),
  items: () => [
    choice(
      'FEELING_IF_CONDITION_SAME_FOR_LIFE',
      'FEELING_IF_CONDITION_SAME_FOR_LIFE',
      'How would you feel if your condition stayed the way it is now for the rest of your life?',
      DelightedToTerrible,
      undefined,
      'PositiveToNegative',
    ),
  ],
  storedEnums: { DelightedToTerribleEnum: DelightedToTerrible },
  score: {
    name: 'BOTHERSOME-QOL',
    minimum: 0,
    maximum: 6,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
    bands: createEnum('BothersomeQolScoreCategory', {
      Satisfied: new ScoreCategory('Satisfied', 0, 3, 'GREEN'),
      Mixed: new ScoreCategory('Mixed', 3, 4, 'AMBER'),
      Dissatisfied: new ScoreCategory('Dissatisfied', 4, 7, 'RED'),
    }),
  },
});
