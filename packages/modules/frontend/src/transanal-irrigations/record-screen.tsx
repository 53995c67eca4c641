import { irrigationAnalytics } from '@ql/application/transanal-irrigations';
import { boundClock } from '@ql/core/container';
import { transanalIrrigationActions } from '@ql/state/transanal-irrigations';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { RecordingFlow } from '../questions';
import { useOfferedType } from './offered-type';

export function RecordIrrigationScreen() {
  const dispatch = useDispatch();
  // What the clinic changes meanwhile changes no questions that are already answered.
  const [type] = useState(useOfferedType());
  return (
    <RecordingFlow
      questions={type.questions}
      questionResponsesValidator={type.questionResponsesValidator}
      record={transanalIrrigationActions.recordTransanalIrrigation}
      make={(responses) => type.createTransanalIrrigation(responses, boundClock())}
      onAbandon={() => dispatch(irrigationAnalytics.abandoned())}
    />
  );
}
