import {
  Choice,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  answeredForm,
  item,
} from '@ql/domain/questions';
import { useState } from 'react';
import { Modal } from 'react-native';

import { DefaultQuestionFlowView } from '../questions';
import { NavButton } from '../widgets';
import { Example } from './section';

const often = ['No, never', 'Yes, less than once per week', 'Yes, at least once per week'].map(
  (label) => new Choice(label, label),
);

const form = answeredForm([
  item(
    new MultipleChoiceQuestion(
      'scale',
      'Do you ever have occasions when you <b>cannot control</b> your flatus (wind)?',
      often,
      'PositiveToNegative',
    ),
  ),
  item(new MultipleChoiceQuestion('plain', 'How often do you open your bowels?', often)),
  { identifier: 'info', title: 'Nearly there', information: 'Only one question is left.' },
  item(
    new ManyChoicesMultipleChoiceQuestion(
      'many',
      'Which of these do you have?',
      often,
      'Choose as many as you like.',
    ),
  ),
]);

export function Questions() {
  const [isOpen, setOpen] = useState(false);
  return (
    <Example name="DefaultQuestionFlowView">
      <NavButton title="Open the flow" onPress={() => setOpen(true)} />
      <Modal visible={isOpen} onRequestClose={() => setOpen(false)}>
        <DefaultQuestionFlowView {...form} onComplete={() => setOpen(false)} />
      </Modal>
    </Example>
  );
}
