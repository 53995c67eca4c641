import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const NeverToAlways = createEnum('NeverToAlwaysVerbose', {
  Never: new Answer('Never', 'NEVER', 0),
  Rarely: new Answer('Rarely – less than once a month', 'RARELY', 1),
  Sometimes: new Answer(
    'Sometimes – less than once a week but more than once a month',
    'SOMETIMES',
    2,
  ),
  Usually: new Answer('Usually – less than once a day but greater than once a week', 'USUALLY', 3),
  Always: new Answer('Always – more than once a day', 'ALWAYS', 4),
});

const ask = (identifier: string, event: string) =>
  choice(
    identifier,
    identifier,
    `Over the last 4 weeks, how often ${event}?`,
    NeverToAlways,
    undefined,
    'PositiveToNegative',
  );

export const wexnerAssessmentType = defineAssessment({
  key: 'WEXNER',
  name: 'Wexner',
  description:
    'The Wexner scale is used to assess the frequency and severity of faecal incontinence.',
  frequency: Period.ofWeeks(4),
  items: () => [
    ask('SOLID_STOOL', 'have you had incontinence of solid stool'),
    ask('LIQUID_STOOL', 'have you had incontinence of liquid stool'),
    ask('GAS', 'have you had incontinence of gas'),
    ask('WEARS_PAD', 'have you had to wear incontinence pads'),
    ask('LIFESTYLE_ALTERED', 'has incontinence made you change your way of life'),
  ],
  storedEnums: { NeverToAlwaysVerboseEnum: NeverToAlways },
  score: {
    name: 'WEXNER',
    minimum: 0,
    maximum: 20,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
