import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';
import {
  answerTo,
  createChoicesFromTsEnum,
  item,
  ManyChoicesMultipleChoiceQuestion,
  MeasurementOnDateQuestion,
  optional,
  PointOnScaleQuestion,
  type QuestionResponses,
} from '@ql/domain/questions';

import { bodyMap } from './body-map';
import { BodyMapEnum } from './joints';

const jointsQuestion = (identifier: string, symptom: string) =>
  new ManyChoicesMultipleChoiceQuestion(
    identifier,
    `Which of your joints are <b>${symptom}</b>? Tap the dots to mark them.`,
    createChoicesFromTsEnum(BodyMapEnum),
  );

const swollenQuestion = jointsQuestion('Swollen', 'swollen');
const tenderQuestion = jointsQuestion('Tender', 'tender');

const generalQuestion = new PointOnScaleQuestion(
  'GeneralDuradu',
  'How would you rate the pain and discomfort that you feel?',
  0,
  100,
  1,
  'Not active at all',
  'Extremely active',
  'LowIsPositiveHighIsNegative',
  'Use the scale to show how active your disease is.',
);

const crpQuestion = new MeasurementOnDateQuestion(
  'CRP',
  'If you have had a CRP test, what was your latest CRP level, and when was it measured?',
  'I have had a CRP test and have the latest result',
  0,
  300,
  'mg/L',
  'CRP is a marker of inflammation in the blood, and is needed to calculate your DAS28 score. A result that is older than 7 days may make the score inaccurate. If you have not had a test, skip this page.',
);

function das28(responses: QuestionResponses) {
  const crp = answerTo(responses, crpQuestion)?.measurement;
  if (crp === undefined) return undefined;
  const count = (question: typeof swollenQuestion) =>
    answerTo(responses, question)?.reduce((sum, joint) => sum + joint.points, 0) ?? NaN;
  return (
    0.56 * Math.sqrt(count(tenderQuestion)) +
    0.28 * Math.sqrt(count(swollenQuestion)) +
    0.36 * Math.log(crp + 1) +
    0.014 * (answerTo(responses, generalQuestion) ?? NaN) +
    0.96
  );
}

export const jointAssessmentType = defineAssessment({
  key: 'JOINT-ASSESSMENT',
  name: 'Joint Assessment',
  description:
    'The joint assessment (DAS28 plus feet) counts your tender and swollen joints. With your other answers this gives a DAS28 score, which measures how active your rheumatoid arthritis is.',
  frequency: Period.ofWeeks(1),
  items: () => [
    item(swollenQuestion, 'SWOLLEN_JOINTS'),
    item(tenderQuestion, 'TENDER_JOINTS'),
    item(generalQuestion, 'GENERAL_DURADU_SCORE'),
    optional(item(crpQuestion, 'C_REACTIVE_PROTEIN_LEVEL')),
  ],
  storedEnums: { BodyMapEnum },
  chart: 'none',
  score: {
    name: 'DAS28-CRP4',
    minimum: 0.96,
    decimalPlacesToRoundScoreTo: 2,
    style: 'ValueOnly',
    calculate: das28,
  },
  views: {
    questionResponseCustomisations: {
      customViews: new Map([
        ['Swollen', bodyMap('swollen')],
        ['Tender', bodyMap('tender')],
      ]),
    },
  },
});
