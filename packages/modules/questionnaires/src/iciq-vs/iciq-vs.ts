import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  choice,
  createValidator,
  followUpErrors,
  identifiersOf,
  item,
  requireAnswers,
  unscored,
} from '@ql/domain/questions';

import { averageOver, dateOfBirth, NeverToAllTheTimeFrequencyEnum, scale } from '../iciq';

const SexLifeEnum = createEnum('SexLife', {
  Yes: new Answer('Yes', 'YES'),
  NoBecauseOfMyVaginalSymptoms: new Answer(
    'No, because of my vaginal symptoms',
    'NO_BECAUSE_OF_VAGINAL_SYMPTOMS',
  ),
  NoBecauseOfOtherReasons: new Answer('No, for other reasons', 'NO_BECAUSE_OF_OTHER_REASONS'),
});

const NotAtAllToALotEnum = createEnum('NotAtAllToALot', {
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL'),
  ALittle: new Answer('A little', 'A_LITTLE'),
  Somewhat: new Answer('Somewhat', 'SOMEWHAT'),
  ALot: new Answer('A lot', 'A_LOT'),
});

const once = [0, 1, 2, 3, 4];
const twice = [0, 2, 4, 6, 8];

const { recall, askWithBother } = averageOver('four weeks');

const impact = (identifier: string, apiKey: string, question: string) =>
  unscored(item(scale(identifier, recall(question)), apiKey));

const symptoms = [
  ...askWithBother(
    'DraggingPain',
    'VAGINAL_SYMPTOMS_LOWER_ABDOMEN_DRAGGING_PAIN',
    'how often have you been aware of dragging pain in your lower abdomen',
    NeverToAllTheTimeFrequencyEnum,
    'this dragging pain',
    twice,
  ),
  ...askWithBother(
    'Soreness',
    'VAGINAL_SYMPTOMS_SORENESS',
    'how often have you been aware of soreness in your vagina',
    NeverToAllTheTimeFrequencyEnum,
    'this soreness',
    twice,
  ),
  ...askWithBother(
    'ReducedSensation',
    'VAGINAL_SYMPTOMS_REDUCED_SENSATION_OR_FEELING',
    'how much has the sensation or feeling in or around your vagina been reduced',
    NotAtAllToALotEnum,
    'this reduced sensation',
    once,
  ),
  ...askWithBother(
    'TooLoose',
    'VAGINAL_SYMPTOMS_LOOSE_OR_LAX',
    'how much have you felt that your vagina is too loose or lax',
    NotAtAllToALotEnum,
    'your vagina feeling too loose or lax',
    twice,
  ),
  ...askWithBother(
    'LumpOrBulge',
    'VAGINAL_SYMPTOMS_LUMP_INSIDE',
    'how often have you been aware of a lump or bulge coming down in your vagina',
    NeverToAllTheTimeFrequencyEnum,
    'this lump or bulge in your vagina',
    twice,
  ),
  ...askWithBother(
    'LumpOrBulgeOutside',
    'VAGINAL_SYMPTOMS_LUMP_OUTSIDE',
    'how often has a lump or bulge come out of your vagina, so that you could feel or see it on the outside',
    NeverToAllTheTimeFrequencyEnum,
    'this lump or bulge on the outside',
    twice,
  ),
  ...askWithBother(
    'TooDry',
    'VAGINAL_SYMPTOMS_DRY',
    'how often has your vagina felt too dry',
    NeverToAllTheTimeFrequencyEnum,
    'this dryness',
    twice,
  ),
  ...askWithBother(
    'InsertFinger',
    'VAGINAL_SYMPTOMS_FINGER_TO_HELP_EMPTY_BOWELS',
    'how often have you had to insert a finger into your vagina to help empty your bowels',
    NeverToAllTheTimeFrequencyEnum,
    'having to insert a finger',
    once,
  ),
  ...askWithBother(
    'TooTight',
    'VAGINAL_SYMPTOMS_TIGHT',
    'how often has your vagina felt too tight',
    NeverToAllTheTimeFrequencyEnum,
    'this tightness',
  ),
];

const sexLife = [
  ...askWithBother(
    'WorriesInterfereWithSexLife',
    'SEX_LIFE_WORRIES_INTERFERE',
    'how much have worries about your vagina interfered with your sex life',
    NotAtAllToALotEnum,
    'this interference',
  ),
  ...askWithBother(
    'RelationshipAffected',
    'SEX_LIFE_RELATIONSHIP_AFFECTED_BY_SYMPTOMS',
    'how much has your relationship with your partner been affected by vaginal symptoms',
    NotAtAllToALotEnum,
    'this effect on your relationship',
  ),
  impact(
    'SexLifeSpoilt',
    'SEX_LIFE_SPOILT_BY_SYMPTOMS',
    'how much has your sex life been spoilt by vaginal symptoms',
  ),
];

const order = [
  'DateOfBirth',
  ...identifiersOf(symptoms),
  'SexLife',
  ...identifiersOf(sexLife),
  'QualityOfLife',
];
const alwaysRequired = requireAnswers(
  order,
  order.filter((identifier) => !identifiersOf(sexLife).includes(identifier)),
);

export const iciqVsAssessmentType = defineAssessment({
  key: 'ICIQ-VS',
  name: 'ICIQ-VS',
  description:
    'The ICIQ-VS questionnaire evaluates vaginal symptoms, and how they affect quality of life and the outcome of treatment. It gives a measure of that impact.',
  frequency: Period.ofWeeks(4),
  items: () => [
    dateOfBirth(),
    ...symptoms,
    choice(
      'SexLife',
      'SEX_LIFE',
      recall('do you have a sex life at present'),
      SexLifeEnum,
      undefined,
      'None',
      'If you answer no, please skip to question 26.',
    ),
    ...sexLife,
    impact(
      'QualityOfLife',
      'QUALITY_OF_LIFE_IMPACT',
      'overall, how much have vaginal symptoms interfered with your everyday life',
    ),
  ],
  storedEnums: { SexLifeEnum, NotAtAllToALotEnum, NeverToAllTheTimeFrequencyEnum },
  validator: createValidator((responses) => {
    const hasSexLife = responses.get('SexLife')?.value === SexLifeEnum.Yes;
    const numberOf = (identifier: string) => order.indexOf(identifier) + 1;
    const followUps = identifiersOf(sexLife).map((identifier) => ({
      identifier,
      missing: `If question ${numberOf('SexLife')} was answered 'Yes', then question ${numberOf(identifier)} must also be answered`,
    }));
    return new Map([
      ...alwaysRequired.getErrors(responses),
      ...followUpErrors(responses, hasSexLife, followUps),
    ]);
  }),
  score: {
    name: 'VAGINAL_SYMPTOMS',
    minimum: 0,
    maximum: 53,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
