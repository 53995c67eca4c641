import {
  answerTo,
  type AnyQuestion,
  type QuestionResponses,
  type ResponseLook,
} from '@ql/domain/questions';

import { styled } from '../theme';
import { Text } from '../widgets';
import { answerWords } from './answer-words';
import { GivenChoices } from './given-choices';
import { GivenPoint } from './given-point';
import { NoAnswer } from './no-answer';
import { PointOnScaleLook } from './response-looks';

const Words = styled(Text, { textAlign: 'center' }, (_, { text, primitives: { font } }) => ({
  ...font.size.default,
  ...font.weight.bold,
  color: text.defaultColor,
}));

const PatientsWords = styled(Text, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.default,
  ...font.italic,
  color: text.defaultColor,
}));

interface GivenAnswerInputs {
  readonly question: AnyQuestion;
  readonly responses: QuestionResponses;
  readonly look: ResponseLook | undefined;
}

/** What the patient has answered, to be read only. */
export function GivenAnswer({ question, responses, look }: GivenAnswerInputs) {
  if (question.kind === 'multipleChoice') {
    const answer = answerTo(responses, question);
    return (
      <GivenChoices
        choices={question.choices}
        given={answer === undefined ? undefined : [answer]}
      />
    );
  }
  const response = responses.get(question.identifier);
  if (!response) return <NoAnswer />;
  switch (question.kind) {
    case 'manyChoices':
      return <GivenChoices choices={question.choices} given={answerTo(responses, question)} />;
    case 'pointOnScale':
      return (
        <GivenPoint
          question={question}
          value={answerTo(responses, question) ?? question.minimum}
          look={look instanceof PointOnScaleLook ? look : undefined}
        />
      );
    case 'plainText':
      return <PatientsWords>{answerTo(responses, question)}</PatientsWords>;
    case 'boolean':
      return <Words>{response.value ? 'Yes' : 'No'}</Words>;
    default:
      return <Words>{answerWords(response)}</Words>;
  }
}
