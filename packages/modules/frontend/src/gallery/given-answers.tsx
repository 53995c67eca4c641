import { Duration, LocalDate } from '@ql/core/dates';
import {
  Choice,
  DurationQuestion,
  ManyChoicesMultipleChoiceQuestion,
  MeasurementOnDateQuestion,
  MultipleChoiceQuestion,
  PlainTextQuestion,
  PointOnScaleQuestion,
  type AnyQuestion,
  type Question,
  type ScaleType,
} from '@ql/domain/questions';

import { PointOnScaleLook } from '../questions';
import { GivenAnswer } from '../questions/given-answer';
import { Example } from './section';

const choices = ['Never', 'Sometimes', 'Always'].map((label) => new Choice(label, label));

const scale = (name: string, maximum: number, type?: ScaleType) =>
  new PointOnScaleQuestion(name, '', 0, maximum, 1, 'None', 'The worst', type);

const minutes = new PointOnScaleLook({
  hideValuesInExtentLabels: true,
  selectedValueFormatter: (value) => `1 hour ${value - 60} minutes`,
});

function given<Value>(
  question: AnyQuestion & Question<Value>,
  value?: Value,
  look?: PointOnScaleLook,
) {
  const { identifier } = question;
  const responses = new Map(value === undefined ? [] : [[identifier, question.respond(value)]]);
  return (
    <Example key={identifier} name={identifier}>
      <GivenAnswer question={question} responses={responses} look={look} />
    </Example>
  );
}

/** Answers as they are read afterwards. */
export const GivenAnswers = () => [
  given(new MultipleChoiceQuestion('One choice', '', choices), 'Sometimes'),
  given(new MultipleChoiceQuestion('No answer', '', choices)),
  given(new ManyChoicesMultipleChoiceQuestion('No choice', '', choices), []),
  given(new ManyChoicesMultipleChoiceQuestion('Two choices', '', choices), ['Never', 'Always']),
  given(scale('Lowest', 10, 'LowIsPositiveHighIsNegative'), 0),
  given(scale('Highest', 100, 'HighIsPositiveLowIsNegative'), 100),
  given(scale('In words', 120), 75, minutes),
  given(new DurationQuestion('Duration', ''), Duration.ofMinutes(90)),
  given(new MeasurementOnDateQuestion('Measurement', '', '', 0, 300, 'mg/L'), {
    measurement: 4,
    whenMeasured: LocalDate.of(2024, 3, 2),
  }),
  given(new PlainTextQuestion('Text', '', 100), 'It got better after the walk.'),
];
