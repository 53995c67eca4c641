import { Period } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { Diary, DiaryType } from '@ql/domain/diaries';
import {
  answerTo,
  Choice,
  createQuestionMapEntry,
  createValidator,
  MultipleChoiceQuestion,
} from '@ql/domain/questions';
import { useState } from 'react';

import { DefaultCompletableInlineQuestionsView, MultipleChoiceLook } from '../questions';
import { ModalSafeAreaSpacer, ScrollViewWithFade } from '../widgets';

const durations = [
  { label: '1 day', duration: Period.ofDays(1) },
  { label: '2 days', duration: Period.ofDays(2) },
  { label: '3 days', duration: Period.ofDays(3) },
  { label: '4 days', duration: Period.ofDays(4) },
  { label: '5 days', duration: Period.ofDays(5) },
  { label: '6 days', duration: Period.ofDays(6) },
  { label: '1 week', duration: Period.ofWeeks(1) },
  { label: '10 days', duration: Period.ofDays(10) },
  { label: '2 weeks', duration: Period.ofWeeks(2) },
  { label: '3 weeks', duration: Period.ofWeeks(3) },
  { label: '4 weeks', duration: Period.ofWeeks(4) },
];

const QUESTION = 'TargetDiaryDurationQuestionIdentifier';

const durationQuestion = (typical: Period) =>
  new MultipleChoiceQuestion(
    QUESTION,
    '<b>How long will you keep your diary for?</b>',
    durations.map(
      ({ label, duration }) =>
        new Choice(duration.equals(typical) ? `${label} - (typical)` : label, duration),
    ),
  );

const advice = {
  identifier: 'TargetDiaryQuestionInformationIdentifier',
  information: 'Choose the duration recommended by your healthcare professional if provided.',
};

const customisations = {
  looks: new Map([[QUESTION, new MultipleChoiceLook('DropDown', 'single', "I don't know yet")]]),
};

const anything = createValidator(() => new Map());

function formOf(type: DiaryType, diary: Diary | undefined) {
  const question = durationQuestion(type.defaultTargetDuration);
  const wanted = diary ? diary.targetDuration : type.defaultTargetDuration;
  const chosen = wanted && question.choices.find(({ value }) => value.equals(wanted));
  if (wanted && !chosen) {
    throw new IllegalStateError("Initial target duration doesn't match any supported values");
  }
  return {
    question,
    questions: {
      questionsAndInformation: new Map([question, advice].map(createQuestionMapEntry)),
    },
    initialResponses: chosen ? [question.respond(chosen.value)] : [],
  };
}

interface DurationFormInputs {
  readonly type: DiaryType;
  /** Absent for a diary that is still to begin. */
  readonly diary?: Diary;
  readonly buttonTitle: string;
  /** Without a duration the patient doesn't know yet. Says whether it was stored. */
  readonly save: (duration: Period | undefined) => Promise<boolean>;
  readonly onDone?: () => void;
}

/** How long the patient means to keep a diary. */
export function DurationForm({ type, diary, buttonTitle, save, onDone }: DurationFormInputs) {
  const [{ question, ...form }] = useState(() => formOf(type, diary));
  return (
    <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
      <DefaultCompletableInlineQuestionsView
        {...form}
        questionResponseCustomisations={customisations}
        questionResponsesValidator={anything}
        completeButtonLabel={buttonTitle}
        onComplete={async (responses, cancel) => {
          if (await save(answerTo(responses, question))) onDone?.();
          else cancel();
        }}
      />
      <ModalSafeAreaSpacer />
    </ScrollViewWithFade>
  );
}
