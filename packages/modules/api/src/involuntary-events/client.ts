import { type InvoluntaryEvent, whenOccurredQuestionId } from '@ql/domain/involuntary-events';

import { answersPayload } from '../questions';
import { localDateTimeText, path, utcShortText, type PlatformClient } from '../requests';

export const involuntaryEventsClient = ({ records }: PlatformClient) => ({
  recordInvoluntaryEvent: records(
    'POST',
    (_, patient) => path`/patients/${patient}/involuntary-events`,
    (event: InvoluntaryEvent) => ({
      involuntaryEvent: event.type.key,
      whenOccurred: localDateTimeText(event.whenOccurred),
      whenRecorded: utcShortText(event.whenRecorded),
      responses: answersPayload(event.responses, event.type.apiSerialisationConfig, [
        whenOccurredQuestionId,
      ]),
    }),
  ),
});
