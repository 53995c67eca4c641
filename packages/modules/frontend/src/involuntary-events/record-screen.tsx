import { involuntaryEventsAnalytics } from '@ql/application/involuntary-events';
import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { lowercaseExcludingAcronyms } from '@ql/core/formatting';
import {
  getQuestionFromInvoluntaryEventType,
  involuntaryEventType,
  whenOccurredQuestionId,
} from '@ql/domain/involuntary-events';
import { involuntaryEventsActions } from '@ql/state/involuntary-events';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { RecordingFlow } from '../questions';
import { involuntaryEventLook } from './registry';

type Inputs = ScreenProps<'InvoluntaryEvents_RecordEvent'>;

export function recordKeySymptomOptions({ route }: Inputs): NativeStackNavigationOptions {
  const type = involuntaryEventType(route.params.key);
  const { name } = involuntaryEventLook(type);
  return { title: `Record ${lowercaseExcludingAcronyms(name)}` };
}

/** Begins with the present time as the first answer. */
export function RecordKeySymptomScreen({ route }: Inputs) {
  const dispatch = useDispatch();
  const type = involuntaryEventType(route.params.key);
  const [initialResponses] = useState(() => [
    getQuestionFromInvoluntaryEventType(type, whenOccurredQuestionId).restore(
      LocalDateTime.now(boundClock()),
    ),
  ]);
  return (
    <RecordingFlow
      questions={type.questions}
      questionResponsesValidator={type.questionResponsesValidator}
      initialResponses={initialResponses}
      record={involuntaryEventsActions.recordInvoluntaryEvent}
      make={(responses) => type.createInvoluntaryEvent(responses, boundClock())}
      onAbandon={() => dispatch(involuntaryEventsAnalytics.abandoned(type))}
    />
  );
}
