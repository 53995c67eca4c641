import { formatDate, formatTemporalAmount, formatTime } from '@ql/core/formatting';
import {
  answerTo,
  type AnyQuestion,
  type Question,
  type QuestionKind,
  type QuestionOfKind,
  type QuestionResponseFrontendConfig,
  type QuestionResponses,
} from '@ql/domain/questions';

import { styled } from '../theme';
import { Text } from '../widgets';
import { DeprecatedDateFormat } from '../widgets/date-formats';
import { GivenChoices } from './given-choices';
import { GivenPoint } from './given-point';
import { NoAnswer } from './no-answer';
import { PointOnScaleQuestionResponseFrontendConfig } from './response-configs';

type AnswerTo<Q> = Q extends Question<infer Answer> ? Answer : never;

// A method, because each takes only the answer and the question of its own kind.
interface Wording<Answer = unknown, Q = AnyQuestion> {
  words(this: void, answer: Answer, question: Q): string;
}

type DrawnKind = 'multipleChoice' | 'manyChoices' | 'pointOnScale' | 'plainText';

const withUnit = (value: number, unitName?: string) =>
  unitName ? `${value} ${unitName}` : String(value);

const longDate = DeprecatedDateFormat.LongDateWithLeadingZeroForDayAndCommaBeforeYear;

const wordings = {
  date: { words: (date) => formatDate(date, longDate) },
  time: { words: (time) => formatTime(time, DeprecatedDateFormat.TwentyFourHourTime) },
  dateTime: {
    words: (when) =>
      formatDate(
        when,
        DeprecatedDateFormat.LongDateWithTwentyFourHourTimeAndLeadingZeroForDayAndCommasBeforeYearAndDate,
      ),
  },
  measurementOnDate: {
    words: ({ measurement, whenMeasured }, { unitName }) =>
      [
        measurement !== undefined && withUnit(measurement, unitName),
        `measured on ${formatDate(whenMeasured, longDate)}`,
      ]
        .filter(Boolean)
        .join(', '),
  },
  numeric: { words: (value, { unitName }) => withUnit(value, unitName) },
  quantity: { words: ({ value, unit }) => withUnit(value, unit.displayName) },
  boolean: { words: (isTrue) => (isTrue ? 'Yes' : 'No') },
  duration: { words: (duration) => formatTemporalAmount(duration, 'Short') },
} satisfies {
  [Kind in Exclude<QuestionKind, DrawnKind>]: Wording<
    AnswerTo<QuestionOfKind<Kind>>,
    QuestionOfKind<Kind>
  >;
};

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
  readonly config: QuestionResponseFrontendConfig | undefined;
}

/** What the patient has answered, to be read only. */
export function GivenAnswer({ question, responses, config }: GivenAnswerInputs) {
  if (question.kind === 'multipleChoice') {
    const answer = answerTo(responses, question);
    return (
      <GivenChoices
        choices={question.choices}
        given={answer === undefined ? undefined : [answer]}
      />
    );
  }
  const answer = responses.get(question.identifier)?.value;
  if (answer === undefined) return <NoAnswer />;
  switch (question.kind) {
    case 'manyChoices':
      return <GivenChoices choices={question.choices} given={answerTo(responses, question)} />;
    case 'pointOnScale':
      return (
        <GivenPoint
          question={question}
          value={answerTo(responses, question) ?? question.minimum}
          config={config instanceof PointOnScaleQuestionResponseFrontendConfig ? config : undefined}
        />
      );
    case 'plainText':
      return <PatientsWords>{answerTo(responses, question)}</PatientsWords>;
    default: {
      const { words }: Wording = wordings[question.kind];
      return <Words>{words(answer, question)}</Words>;
    }
  }
}
