import {
  InvoluntaryEventWhenOccurredQuestionIdentifier,
  type InvoluntaryEvent,
} from '@ql/domain/involuntary-events';

import { questionResponseApiSerialiser } from '../questions';
import { localDateTimeText, utcShortText } from '../requests';

export const involuntaryEventToApiContract = (event: InvoluntaryEvent) => ({
  involuntaryEvent: event.type.key,
  whenOccurred: localDateTimeText(event.whenOccurred),
  whenRecorded: utcShortText(event.whenRecorded),
  responses: questionResponseApiSerialiser(event.responses, event.type.apiSerialisationConfig, [
    InvoluntaryEventWhenOccurredQuestionIdentifier,
  ]),
});
