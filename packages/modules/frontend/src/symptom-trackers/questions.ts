import {
  createQuestionMapEntry,
  createValidator,
  PlainTextQuestion,
  PointOnScaleQuestion,
  ScaleType,
  unanswered,
} from '@ql/domain/questions';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';

import { asTyped } from '../widgets/markup';

export const symptomQuestion = new PlainTextQuestion(
  'SymptomName',
  'What word best describes the symptom that you experience?',
  30,
  "For example <b>'Anxiety'</b>, <b>'Frustration'</b> or <b>'Fear'</b>",
);

export const situationQuestion = new PlainTextQuestion(
  'Situation',
  'What is the situation that triggers this symptom?',
  60,
  'For example. <b>‘Taking medication’</b>, <b>‘Whilst in a public space’</b> or <b>‘During a meeting’</b>',
);

export const instructionsQuestion = new PlainTextQuestion(
  'Instructions',
  'More detail',
  250,
  'Instructions or other details. For example, what do you wish to achieve by tracking this symptom? What do you need to remember when experiencing this symptom or at what point might you feel that you can stop tracking it?',
);

export const trackerForm = {
  questions: {
    questionsAndInformation: new Map(
      [symptomQuestion, situationQuestion, instructionsQuestion].map(createQuestionMapEntry),
    ),
  },
  questionResponsesValidator: createValidator((responses) =>
    unanswered(responses, [
      [symptomQuestion.identifier, 'Please enter a symptom'],
      [situationQuestion.identifier, 'Please enter a situation'],
    ]),
  ),
};

export const intensityQuestion = ({ symptom, instructions }: CBTSymptomTracker) =>
  new PointOnScaleQuestion(
    'Intensity',
    `How intense was your experience of <b>${asTyped(symptom.name)}</b> - ${asTyped(symptom.situation)}?`,
    0,
    10,
    1,
    'Not at all intense',
    'Extremely intense',
    ScaleType.None,
    instructions,
  );

export const intensityValidator = createValidator((responses) =>
  unanswered(responses, [['Intensity', 'Please select an intensity']]),
);
