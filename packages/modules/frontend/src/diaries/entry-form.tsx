import { LocalDateTime } from '@ql/core/dates';
import type { EntryType } from '@ql/domain/diaries';
import { answerTo, type DateTimeQuestion, type QuestionResponses } from '@ql/domain/questions';
import { isConfirmed } from '@ql/platform/dialogs';
import { useState } from 'react';

import { QuestionsFormPage } from '../questions';
import { CriticalButton } from '../widgets';
import type { EntryLook } from './registry';

interface AmendedEntry {
  readonly when: LocalDateTime;
  readonly responses: QuestionResponses;
  readonly remove: () => Promise<boolean>;
}

interface EntryFormInputs {
  readonly type: Pick<EntryType, 'questions' | 'questionResponsesValidator'>;
  readonly createWhenQuestion: () => readonly [identifier: string, question: DateTimeQuestion];
  readonly look: EntryLook;
  /** Without one the patient adds an entry. Looked at only once, as is all that is asked. */
  readonly amended?: AmendedEntry | undefined;
  /** Like `remove` it says whether it was done; if not, the form stays as it is. */
  readonly save: (responses: QuestionResponses) => Promise<boolean>;
  readonly onDone: (when: LocalDateTime) => void;
}

function formOf({ type, createWhenQuestion, amended }: EntryFormInputs) {
  const [identifier, question] = createWhenQuestion();
  const when = amended
    ? question.restore(amended.when)
    : question.respond(LocalDateTime.now(question.clockProvider()));
  return {
    question,
    questions: {
      questionsAndInformation: new Map([
        [identifier, question],
        ...type.questions.questionsAndInformation,
      ]),
    },
    initialResponses: [when, ...(amended?.responses.values() ?? [])],
  };
}

const isRemovalConfirmed = () =>
  isConfirmed(
    'Delete entry?',
    'Are you sure that you want to delete this entry? This cannot be undone.',
    { title: 'Yes, delete', style: 'destructive' },
    'No, cancel',
  );

/** When it happened, and what the type of entry asks. */
export function EntryForm(inputs: EntryFormInputs) {
  const { type, look, save, onDone } = inputs;
  const [amended] = useState(inputs.amended);
  const [{ question, ...form }] = useState(() => formOf(inputs));

  const remove = async ({ when, remove: removeEntry }: AmendedEntry) => {
    if ((await isRemovalConfirmed()) && (await removeEntry())) onDone(when);
  };

  return (
    <QuestionsFormPage
      {...form}
      questionResponseCustomisations={look.questionResponseCustomisations}
      questionResponsesValidator={type.questionResponsesValidator}
      completeButtonLabel={amended ? 'Amend entry' : 'Add entry'}
      ExtraButton={
        amended && (
          <CriticalButton fullwidth title="Delete entry" onPress={() => void remove(amended)} />
        )
      }
      onComplete={async (responses, cancel) => {
        const when = answerTo(responses, question);
        if (when && (await save(responses))) onDone(when);
        else cancel();
      }}
    />
  );
}
