import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { answerTo } from '@ql/domain/questions';
import { symptomTrackerActions } from '@ql/state/symptom-trackers';

import { routing, type ScreenProps } from '../navigation';
import { PlainTextLook, QuestionsFormPage } from '../questions';
import { useRequest } from '../widgets';
import { instructionsQuestion, situationQuestion, symptomQuestion, trackerForm } from './questions';

const oneLine = (placeholder: string) => new PlainTextLook(true, placeholder);

const look = {
  looks: new Map([
    [symptomQuestion.identifier, oneLine('Symptom')],
    [situationQuestion.identifier, oneLine('Situation')],
  ]),
};

/** A symptom to follow from now on, or one that the patient has followed before. */
export function StartSymptomTrackerScreen({
  navigation,
  route,
}: ScreenProps<'MentalDuradu_StartSymptomTracker'>) {
  const start = useRequest(symptomTrackerActions.startCbtSymptomTracker);
  const { name, situation, instructions } = route.params ?? {};
  return (
    <QuestionsFormPage
      {...trackerForm}
      initialResponses={[
        ...(name ? [symptomQuestion.respond(name)] : []),
        ...(situation ? [situationQuestion.respond(situation)] : []),
        ...(instructions ? [instructionsQuestion.respond(instructions)] : []),
      ]}
      questionResponseCustomisations={look}
      completeButtonLabel="Done"
      onComplete={async (responses, cancel) => {
        const tracker = {
          name: throwIfUndefined(answerTo(responses, symptomQuestion)),
          situation: throwIfUndefined(answerTo(responses, situationQuestion)),
          instructions: answerTo(responses, instructionsQuestion),
          whenStarted: ZonedDateTime.now(boundClock()),
        };
        if (await start(tracker)) routing(navigation).goBack();
        else cancel();
      }}
    />
  );
}
