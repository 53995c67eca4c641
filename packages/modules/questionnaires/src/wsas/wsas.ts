import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import {
  Answer,
  choice,
  createValidator,
  followUpErrors,
  requireAnswers,
} from '@ql/domain/questions';

const YesNo = createEnum('YesNoEnum', {
  Yes: new Answer('Yes', 'YES'),
  No: new Answer('No', 'NO'),
});

const Impairment = createEnum('WsasEnum', {
  NotAtAll: new Answer('0: Not at all', 'NOT_AT_ALL', 0),
  BetweenNotAtAllAndSlightly: new Answer(
    '1: Between not at all and slightly',
    'BETWEEN_NOT_AT_ALL_AND_SLIGHTLY',
    1,
  ),
  Slightly: new Answer('2: Slightly', 'SLIGHTLY', 2),
  BetweenSlightlyAndDefinitely: new Answer(
    '3: Between slightly and definitely',
    'BETWEEN_SLIGHTLY_AND_DEFINITELY',
    3,
  ),
  Definitely: new Answer('4: Definitely', 'DEFINITELY', 4),
  BetweenDefinitelyAndMarkedly: new Answer(
    '5: Between definitely and markedly',
    'BETWEEN_DEFINITELY_AND_MARKEDLY',
    5,
  ),
  Markedly: new Answer('6: Markedly', 'MARKEDLY', 6),
  BetweenMarkedlyAndVerySeverely: new Answer(
    '7: Between markedly and very severely',
    'BETWEEN_MARKEDLY_AND_VERY_SEVERELY',
    7,
  ),
  VerySeverely: new Answer('8: Very severely', 'VERY_SEVERELY', 8),
});

const impaired = (identifier: string, apiKey: string, area: string) =>
  choice(
    identifier,
    apiKey,
    `Because of the way I feel, ${area} impaired.`,
    Impairment,
    undefined,
    'PositiveToNegative',
  );

const order = [
  'RetiredOrChooseNotToHaveAJob',
  'AbilityToWorkImpaired',
  'HomeManagementImpaired',
  'SocialLeisureImpaired',
  'PrivateLeisureImpaired',
  'CloseRelationshipsImpaired',
];
const alwaysRequired = requireAnswers(
  order,
  order.filter((identifier) => identifier !== 'AbilityToWorkImpaired'),
);

export const wsasAssessmentType = defineAssessment({
  key: 'WSAS',
  name: 'WSAS',
  description:
    "People's problems sometimes affect their ability to do day-to-day tasks. For each question, please rate on the scale how much your problem impairs your ability to carry out the activity.",
  frequency: Period.ofWeeks(4),
  items: () => [
    choice(
      'RetiredOrChooseNotToHaveAJob',
      'RETIRED_OR_CHOOSE_NOT_TO_HAVE_A_JOB',
      'Are you retired, or do you choose not to have a job for reasons unrelated to your problem?',
      YesNo,
    ),
    impaired('AbilityToWorkImpaired', 'ABILITY_TO_WORK_IMPAIRED', 'my <b>ability to work</b> is'),
    impaired(
      'HomeManagementImpaired',
      'HOME_MANAGEMENT_IMPAIRED',
      'my <b>home management</b> (such as cleaning, tidying, shopping, cooking, looking after home or children, paying bills) is',
    ),
    impaired(
      'SocialLeisureImpaired',
      'SOCIAL_LEISURE_IMPAIRED',
      'my <b>social leisure activities</b> (with other people, such as parties, outings, visits, home entertaining) are',
    ),
    impaired(
      'PrivateLeisureImpaired',
      'PRIVATE_LEISURE_IMPAIRED',
      'my <b>private leisure activities</b> (done alone, such as reading, gardening, collecting, sewing, walking) are',
    ),
    impaired(
      'CloseRelationshipsImpaired',
      'CLOSE_RELATIONSHIPS_IMPAIRED',
      'my ability to form and maintain <b>close relationships</b> with others, including those I live with, is',
    ),
  ],
  storedEnums: { WsasEnum: Impairment, YesNoEnum: YesNo },
  validator: createValidator((responses) => {
    const mayHaveJob = responses.get('RetiredOrChooseNotToHaveAJob')?.value !== YesNo.Yes;
    const ofWork = { identifier: 'AbilityToWorkImpaired', missing: 'Question 2 was not answered' };
    return new Map([
      ...alwaysRequired.getErrors(responses),
      ...followUpErrors(responses, mayHaveJob, [ofWork]),
    ]);
  }),
  score: {
    name: 'WSAS',
    minimum: 0,
    maximum: 40,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
    bands: createEnum('WsasScoreCategory', {
      Green: new ScoreCategory('GREEN', 0, 10, 'GREEN'),
      Amber: new ScoreCategory('AMBER', 10, 21, 'AMBER'),
      Red: new ScoreCategory('RED', 21, Infinity, 'RED'),
    }),
  },
});
