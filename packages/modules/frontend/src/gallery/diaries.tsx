import { LocalDateTime } from '@ql/core/dates';
import {
  Choice,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
} from '@ql/domain/questions';

import { EntryButtons, EntryCard, type EntryLook } from '../diaries';
import {
  IconDiaries,
  IconExclamation,
  IconFoodDrink,
  IconMedication,
  IconMedicinalFormInjections,
  IconNotes,
  IconToilet,
} from '../drawings';
import { Example } from './section';

const movement: EntryLook = {
  name: 'Bowel movement',
  Icon: IconToilet,
  label: 'Bowel movement',
  captions: { Stool: 'Stool type', Details: 'Leakage details' },
};

const bowel: readonly EntryLook[] = [
  movement,
  { name: 'Food and drink', Icon: IconFoodDrink },
  { name: 'Medication', Icon: IconMedication },
  { name: 'Notes', Icon: IconNotes },
];

const injections: readonly EntryLook[] = [
  { name: 'Injection', Icon: IconMedicinalFormInjections, iconTheme: 'green' },
  { name: 'Missed', Icon: IconExclamation, iconTheme: 'red', label: 'Missed injection' },
  { name: 'Note', Icon: IconNotes, iconTheme: 'yellow' },
  { name: 'Appointment', Icon: IconDiaries, iconTheme: 'blue' },
];

const choices = ['Like a smooth, soft sausage', 'Smearing', 'Not on time'].map(
  (label) => new Choice(label, label),
);

const answers = [
  new MultipleChoiceQuestion('Stool', '', choices).respond('Like a smooth, soft sausage'),
  new NumericQuestion('Glucose', 'Blood glucose', 1, 0, 49, 'mmol/L').respond(5.5),
  new ManyChoicesMultipleChoiceQuestion('Details', '', choices).respond([
    'Smearing',
    'Not on time',
  ]),
  new PlainTextQuestion('Notes', 'Notes', 1000).respond('Better after the walk.'),
];

const when = LocalDateTime.parse('2024-03-05T09:05');
const nothing = () => undefined;

export const Diaries = () => (
  <>
    {[bowel, injections].map((looks) => (
      <Example key={looks[0]?.name} name="EntryButtons">
        <EntryButtons
          types={looks.map((look) => ({ key: look.name, look }))}
          lookOf={({ look }) => look}
          onPress={nothing}
        />
      </Example>
    ))}
    <Example name="EntryCard">
      <EntryCard look={movement} when={when} answers={answers} onAmend={nothing} />
      {injections[1] && <EntryCard look={injections[1]} when={when} answers={[]} />}
    </Example>
  </>
);
