import type { InvoluntaryEvent } from '@ql/domain/involuntary-events';
import {
  involuntaryEventByIdSelector,
  involuntaryEventsActions,
} from '@ql/state/involuntary-events';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { RecordedAnswers } from '../questions';
import { useRecord } from '../widgets';
import { involuntaryEventLook } from './registry';

function KeySymptomView({ event }: { readonly event: InvoluntaryEvent }) {
  const dispatch = useDispatch();
  const { type, whenOccurred, responses } = event;
  const { name, summaryIconRenderer: Icon } = involuntaryEventLook(type);
  useFocusEffect(
    useCallback(
      () => void dispatch(involuntaryEventsActions.reportedInvoluntaryEventOpened(event)),
      [dispatch, event],
    ),
  );
  return (
    <RecordedAnswers
      when={whenOccurred}
      name={name}
      icon={<Icon involuntaryEvent={event} labelPreference="hidden" />}
      questions={type.questions}
      responses={responses}
    />
  );
}

/** A symptom with its answers, as the clinic has it. */
export function ViewKeySymptomScreen({
  route,
}: ScreenProps<'InvoluntaryEvents_ViewInvoluntaryEvent'>) {
  const { id } = route.params;
  const event = useRecord(
    (state) => involuntaryEventByIdSelector(state, id),
    `No InvoluntaryEvent found in state with ID ${id}`,
  );
  return event && <KeySymptomView event={event} />;
}
