import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { answerTo } from '@ql/domain/questions';
import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { random } from '@ql/platform/random';
import { symptomTrackerActions, symptomTrackerWithIdSelector } from '@ql/state/symptom-trackers';
import { useState } from 'react';

import { routing, type ScreenProps } from '../navigation';
import { PointOnScaleLook, QuestionsFormPage } from '../questions';
import { useTheme, type Theme } from '../theme';
import { useRecord, useRequest } from '../widgets';
import { intensityQuestion, intensityValidator } from './questions';

type Inputs = Pick<ScreenProps<'MentalDuradu_RecordSymptomObservation'>, 'navigation'> & {
  readonly tracker: CBTSymptomTracker;
};

function formOf(
  tracker: CBTSymptomTracker,
  { maxIntensityColor, minIntensityColor }: Theme['cbtSymptoms'],
) {
  const question = intensityQuestion(tracker);
  const gradient = { colors: [maxIntensityColor, minIntensityColor], stops: [0, 1] };
  const look = new PointOnScaleLook({ gradient });
  return {
    question,
    questions: { questionsAndInformation: new Map([[question.identifier, question]]) },
    questionResponseCustomisations: { looks: new Map([[question.identifier, look]]) },
  };
}

function ObservationForm({ navigation, tracker }: Inputs) {
  const { cbtSymptoms } = useTheme();
  const [{ question, ...form }] = useState(() => formOf(tracker, cbtSymptoms));
  const record = useRequest(symptomTrackerActions.recordCbtSymptomObservation);
  return (
    <QuestionsFormPage
      {...form}
      questionResponsesValidator={intensityValidator}
      completeButtonLabel="Done"
      onComplete={async (responses, cancel) => {
        const observation = {
          id: random.uuid(),
          whenObserved: ZonedDateTime.now(boundClock()),
          intensity: throwIfUndefined(answerTo(responses, question)),
        };
        if (await record({ trackerId: tracker.id, observation })) routing(navigation).goBack();
        else cancel();
      }}
    />
  );
}

/** How intense a symptom is right now. */
export function RecordSymptomObservationScreen({
  navigation,
  route,
}: ScreenProps<'MentalDuradu_RecordSymptomObservation'>) {
  const { symptomTrackerId: id } = route.params;
  const tracker = useRecord(
    (state) => symptomTrackerWithIdSelector(state, id),
    `No symptom tracker was found with id ${id}`,
  );
  return tracker && <ObservationForm navigation={navigation} tracker={tracker} />;
}
