import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { lowercaseExcludingAcronyms, sentenceCase } from '@ql/core/formatting';
import { measurementType, type MeasurementType } from '@ql/domain/measurements';
import { answerTo, createQuestionMapEntry, type QuestionResponses } from '@ql/domain/questions';
import { isConfirmed } from '@ql/platform/dialogs';
import { measurementsOfTypeSelector, measuresActions } from '@ql/state/measurements';
import type { RootState } from '@ql/state/store';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useStore } from 'react-redux';

import { routing, useUnsaved, type ScreenProps } from '../navigation';
import { QuestionsFormPage } from '../questions';
import { useRequest } from '../widgets';
import { whenMeasuredQuestion } from './define-measurement';
import { measurementLook } from './registry';

const typeOf = ({ params }: ScreenProps<'Measures_RecordMeasurement'>['route']) =>
  measurementType(params.type);

export const recordMeasurementOptions = ({
  route,
}: ScreenProps<'Measures_RecordMeasurement'>): NativeStackNavigationOptions => ({
  title: sentenceCase(`Record ${measurementLook(typeOf(route)).name}`),
});

function formOf(type: MeasurementType, state: RootState) {
  const { question, questionInformation, questionResponsesValidator } = type;
  const { startsFromLatest, questionResponseCustomisations } = measurementLook(type);
  const [latest] = measurementsOfTypeSelector(state, type);
  const now = LocalDateTime.now(boundClock());
  return {
    questions: {
      questionsAndInformation: new Map(
        [questionInformation, whenMeasuredQuestion, question].map(createQuestionMapEntry),
      ),
    },
    initialResponses: [
      whenMeasuredQuestion.respond(now),
      ...(startsFromLatest && latest ? [question.respond(latest.quantity)] : []),
    ],
    questionResponsesValidator,
    questionResponseCustomisations,
  };
}

const mayLeave = () =>
  isConfirmed('Confirm', 'Are you sure you want to stop recording this measurement?', {
    title: 'Ok',
    style: 'destructive',
  });

export function RecordMeasurementScreen({
  navigation,
  route,
}: ScreenProps<'Measures_RecordMeasurement'>) {
  const type = typeOf(route);
  const { name, summarise } = measurementLook(type);
  const store = useStore<RootState>();
  const [form] = useState(() => formOf(type, store.getState()));
  const record = useRequest(measuresActions.recordMeasurement);
  const leave = useUnsaved(true, mayLeave);

  async function confirmAndRecord(responses: QuestionResponses): Promise<boolean> {
    const quantity = throwIfUndefined(answerTo(responses, type.question));
    const when = throwIfUndefined(answerTo(responses, whenMeasuredQuestion));
    const whenMeasured = when.atZone(boundClock().zone());
    const subject = lowercaseExcludingAcronyms(name);
    const isRight = await isConfirmed(
      `Confirm record ${subject}`,
      `Are you sure you want to record the following ${subject}:\n\n${summarise(quantity, whenMeasured)}`,
      { title: 'Confirm' },
    );
    return isRight && record({ quantity, whenMeasured, type });
  }

  return (
    <QuestionsFormPage
      {...form}
      isGuarded
      completeButtonLabel="Record"
      onComplete={async (responses, cancel) => {
        if (await confirmAndRecord(responses)) leave(() => routing(navigation).goBack());
        else cancel();
      }}
    />
  );
}
