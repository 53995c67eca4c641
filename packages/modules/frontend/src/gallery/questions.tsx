import { boundClock } from '@ql/core/container';
import { Duration, LocalDate, LocalDateTime, Period } from '@ql/core/dates';
import { MassUnit } from '@ql/domain/measurements';
import {
  answeredForm,
  BooleanQuestion,
  Choice,
  DateQuestion,
  DateTimeQuestion,
  DurationQuestion,
  item,
  ManyChoicesMultipleChoiceQuestion,
  MeasurementOnDateQuestion,
  MultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
  PointOnScaleQuestion,
  QuantityQuestion,
  TimeQuestion,
  type Picture,
  type QuestionResponses,
} from '@ql/domain/questions';
import { useState, type ComponentProps } from 'react';
import { Modal } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { IconHelp, IconMedicinalFormInjections, IconTime } from '../drawings';
import {
  CheckboxLook,
  ChoicesWithOtherView,
  DefaultCompletableInlineQuestionsView,
  DefaultQuestionFlowView,
  MultipleChoiceLook,
  NumericLook,
  PlainTextLook,
  PlainTextQuestionAsSelectWithOtherView,
  PointOnScaleLook,
  SwitchLook,
} from '../questions';
import { Background, NavButton, ScrollView, Text } from '../widgets';
import { Example } from './section';

type TextAnswer = Omit<ComponentProps<typeof ChoicesWithOtherView>, 'options'>;

const choices = (...labels: readonly string[]) => labels.map((label) => new Choice(label, label));

const frequencies = choices('Never', 'Less than once per week', 'At least once per week');
const Syringe: Picture = (size) => <IconMedicinalFormInjections {...size} fill="#FA7550" />;
const sites = ['Thigh', 'Abdomen', 'Upper arm', 'Buttock'].map(
  (label) => new Choice(label, label, Syringe),
);
const days = choices('Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa', 'Su');

const paged = () =>
  answeredForm([
    item(
      new MultipleChoiceQuestion(
        'One choice',
        'How often do you <b>wake up</b> at night?',
        frequencies,
        'PositiveToNegative',
        undefined,
        'Sleep',
      ),
    ),
    item(
      new ManyChoicesMultipleChoiceQuestion(
        'Many choices',
        'What wakes you up?',
        choices('Pain', 'Noise', 'Worries'),
        'Choose as many as you like.',
      ),
    ),
    item(
      new PointOnScaleQuestion(
        'Scale',
        'How tired are you in the morning?',
        0,
        10,
        1,
        'Not at all',
        'Extremely',
        'LowIsPositiveHighIsNegative',
      ),
    ),
    item(
      new PointOnScaleQuestion('Stiffness', 'How long are you stiff?', 0, 120, 15, '0', '2 hours'),
    ),
    {
      identifier: 'Information',
      title: 'Half-way there',
      subtitle: 'Now to your body',
      information: 'The next questions need <b>numbers</b>.',
    },
    item(new NumericQuestion('Number', 'How long is your bed?', 2, 1, 3, 'metres')),
    item(
      new QuantityQuestion(
        'Quantity',
        'What do you weigh?',
        [
          { unit: MassUnit.KILOGRAM, minimum: 0, maximum: 300 },
          { unit: MassUnit.POUND, minimum: 0, maximum: 660 },
        ],
        1,
      ),
    ),
    item(
      new DurationQuestion(
        'Duration',
        'How long do you sleep in the afternoon?',
        undefined,
        undefined,
        Duration.ofMinutes(10),
      ),
    ),
    item(
      new DateQuestion(
        'Date',
        'When did you last sleep through?',
        undefined,
        LocalDate.now(boundClock()),
      ),
    ),
    item(
      new DateTimeQuestion(
        'Date and time',
        'When did you get up?',
        boundClock,
        { earliest: LocalDateTime.parse('2024-01-01T00:00'), latest: [Period.ZERO] },
        undefined,
        undefined,
        IconTime,
      ),
    ),
    item(
      new MeasurementOnDateQuestion(
        'Measurement',
        'Do you have a blood test result?',
        'I know my C-reactive protein level',
        0,
        300,
        'mg/L',
      ),
    ),
    item(new PlainTextQuestion('Text', 'Anything else?', 1000)),
  ]);

const inline = () =>
  answeredForm([
    item(new DateTimeQuestion('When', 'When', boundClock)),
    item(new TimeQuestion('Time', 'Time of the next one')),
    item(new MultipleChoiceQuestion('List', 'How often do you inject?', frequencies)),
    item(new MultipleChoiceQuestion('Drop-down', 'Vial', choices('10 mg', '20 mg'))),
    item(new NumericQuestion('Volume', 'Volume', 1, 0, 5, 'mL')),
    item(new MultipleChoiceQuestion('Tiles', 'Injection site', sites)),
    item(new ManyChoicesMultipleChoiceQuestion('Pills', 'Which days?', days)),
    item(new PointOnScaleQuestion('Scale', 'Pain', 0, 10, 0.5, 'None', 'The worst')),
    item(new BooleanQuestion('Check box', 'Symptoms')),
    item(new BooleanQuestion('Switch', 'Reminders')),
    item(new PlainTextQuestion('Line', 'Batch', 25, 'You find it on the <b>label</b>.')),
    item(new PlainTextQuestion('List with other', 'Gender', 50)),
    item(new PlainTextQuestion('Select with other', 'Who gave the injection?', 50)),
    { identifier: 'Information', title: 'Remember', information: 'Throw the needle away.' },
  ]);

const minutesOf = (value: number) => (value === 120 ? '2 hours or more' : `${value} minutes`);

const scales = new Map([
  [
    'Stiffness',
    new PointOnScaleLook({
      hideValuesInExtentLabels: true,
      selectedValueFormatter: minutesOf,
    }),
  ],
]);

const answerCustomisations = {
  looks: new Map(
    Object.entries({
      'Drop-down': new MultipleChoiceLook('DropDown', 'double'),
      Volume: new NumericLook('double'),
      Tiles: new MultipleChoiceLook('Tiled'),
      Pills: new MultipleChoiceLook('Pills'),
      'Check box': new CheckboxLook('I had symptoms'),
      Switch: new SwitchLook('Remind me'),
      Line: new PlainTextLook(true, 'Batch number'),
    }),
  ),
  customViews: new Map(
    Object.entries({
      'List with other': (inputs: TextAnswer) => (
        <ChoicesWithOtherView {...inputs} options={['Female', 'Male', 'Prefer not to say']} />
      ),
      'Select with other': (inputs: TextAnswer) => (
        <PlainTextQuestionAsSelectWithOtherView
          {...inputs}
          options={['Ann', 'Bo']}
          initialResponse="Ann"
          otherLabel="Someone else..."
        />
      ),
    }),
  ),
};

const lookCustomisations = {
  looks: new Map(
    Object.entries({
      Line: { IconHelpTextHideAndReveal: IconHelp },
      Switch: { questionAndResponseInline: true },
      Pills: { questionBadge: { text: 'New', color: 'white', backgroundColor: '#5000A2' } },
    }),
  ),
};

const isRecord = (value: unknown): value is object =>
  value instanceof Object && Object.getPrototypeOf(value) === Object.prototype;

const textOf = (value: unknown) => String(isRecord(value) ? Object.values(value).join(' ') : value);

const answersOf = (responses: QuestionResponses) =>
  [...responses].map(([name, { value }]) => `${name}: ${textOf(value)}`).join('\n');

export function Questions() {
  const [open, setOpen] = useState<'flow' | 'form'>();
  const [answers, setAnswers] = useState('');
  const [forms] = useState(() => ({ paged: paged(), inline: inline() }));
  const close = (responses: QuestionResponses) => {
    setOpen(undefined);
    setAnswers(answersOf(responses));
  };
  return (
    <Example name="Every kind of answer">
      <NavButton title="One question on each page" onPress={() => setOpen('flow')} />
      <NavButton title="All questions on one form" onPress={() => setOpen('form')} />
      <Text testID="answers">{answers}</Text>
      <Modal visible={open !== undefined} onRequestClose={() => setOpen(undefined)}>
        <SafeAreaView style={{ flex: 1 }} edges={['top']}>
          {open === 'flow' ? (
            <DefaultQuestionFlowView
              {...forms.paged}
              questionResponseCustomisations={{ looks: scales }}
              onComplete={close}
            />
          ) : (
            <Background>
              <ScrollView>
                <DefaultCompletableInlineQuestionsView
                  {...forms.inline}
                  questionResponseCustomisations={answerCustomisations}
                  questionViewCustomisations={lookCustomisations}
                  completeButtonLabel="Add entry"
                  onComplete={close}
                />
              </ScrollView>
            </Background>
          )}
        </SafeAreaView>
      </Modal>
    </Example>
  );
}
