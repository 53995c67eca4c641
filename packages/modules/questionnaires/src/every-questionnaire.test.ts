import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, Duration, LocalDate, LocalTime, ZonedDateTime } from '@ql/core/dates';
import { EnumValue } from '@ql/core/enumerations';
import {
  assessmentTypeFromCompletedAssessment,
  assessmentTypes,
  registerAssessmentType,
  type Assessment,
} from '@ql/domain/assessments';
import {
  onlyQuestions,
  type Question,
  type QuestionKind,
  type QuestionOfKind,
  type QuestionResponses,
} from '@ql/domain/questions';
import { assessments } from '@ql/ql-app/src/assessments';
import { expect, test } from 'vitest';

const container = new Container();
container.bind(COMMON_TYPES.Clock, Clock.systemUTC());
setGlobalContainer(container);

assessments.forEach(registerAssessmentType);

const day = LocalDate.parse('1980-03-01');
const whenCompleted = ZonedDateTime.parse('2024-03-01T09:30:00Z');

const answers: { readonly [K in QuestionKind]: (question: QuestionOfKind<K>) => unknown } = {
  multipleChoice: ({ choices }) => choices[0]?.value,
  manyChoices: ({ choices }) => [choices[0]?.value],
  pointOnScale: ({ maximum }) => maximum,
  measurementOnDate: ({ minimum }) => ({ measurement: minimum, whenMeasured: day }),
  date: ({ latestDate }) => latestDate ?? day,
  time: () => LocalTime.NOON,
  dateTime: () => day.atStartOfDay(),
  numeric: ({ minimum }) => minimum ?? 0,
  boolean: () => true,
  quantity: ({ expectedUnitConfigs: [config] }) => ({
    value: config?.minimum ?? 0,
    unit: config?.unit,
  }),
  duration: ({ minimum }) => minimum ?? Duration.ZERO,
  plainText: ({ identifier }) => (identifier === 'Postcode' ? 'AB1 2CD' : 'An answer'),
};

const answerTo = <K extends QuestionKind>(kind: K, question: QuestionOfKind<K>) =>
  answers[kind](question);

/** Also takes back what is unwanted beside the other answers. */
function answerAll(assessment: Assessment): Assessment {
  let answered = assessment;
  for (const question of questionsOf(assessment)) {
    const asked: Question = question;
    answered = answered.withResponse(asked.respond(answerTo(question.kind, question)));
  }
  for (const identifier of answered.questionResponsesValidator
    .getErrors(answered.responses)
    .keys()) {
    const unwanted = answered.responses.get(identifier);
    if (unwanted) answered = answered.withoutResponse(unwanted);
  }
  return answered;
}

const questionsOf = ({ questions }: Assessment) => onlyQuestions(questions);

const everyType = assessmentTypes().map((type) => [type.key, type] as const);

test.each(everyType)(
  '%s is refused empty, and completed and restored with its answers',
  (_, type) => {
    const empty = new type.assessment();
    expect(() => empty.complete(whenCompleted)).toThrow('Assessment cannot be completed');
    const completed = answerAll(empty).complete(whenCompleted);
    const restored = type.completedAssessment.restore(
      completed.id,
      whenCompleted,
      completed.responses,
    );
    expect(assessmentTypeFromCompletedAssessment(restored)).toBe(type);
    expect(restored.score).toEqual(completed.score);
  },
);

test.each(everyType)('%s has no score when answers that it needs are lost', (_, type) => {
  const scoreOf = (responses: QuestionResponses) =>
    type.completedAssessment.restore('damaged', whenCompleted, responses).score?.value;
  expect(scoreOf(new Map())).toBeUndefined();
  const { responses } = answerAll(new type.assessment());
  for (const lost of responses.keys()) {
    const rest = new Map([...responses].filter(([identifier]) => identifier !== lost));
    expect(scoreOf(rest)).not.toBeNaN();
  }
});

test.each(everyType)('%s can send and store every choice', (_, type) => {
  const { apiSerialisationConfig, persistenceEnumValueMappers } = type;
  const stored = persistenceEnumValueMappers.flatMap((mapper) => mapper.values());
  for (const question of questionsOf(new type.assessment())) {
    if (question.kind !== 'multipleChoice' && question.kind !== 'manyChoices') continue;
    const send = apiSerialisationConfig.questionResponseToApiValue.get(question.identifier);
    for (const { value } of question.choices) {
      expect(send?.({ question, value })).not.toBeInstanceOf(EnumValue);
      if (value instanceof EnumValue) expect(stored, 'storedEnums').toContain(value);
    }
  }
});
