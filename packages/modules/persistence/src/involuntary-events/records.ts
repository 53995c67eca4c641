import {
  getQuestionFromInvoluntaryEventType,
  involuntaryEventType,
  type InvoluntaryEvent,
} from '@ql/domain/involuntary-events';

import { restoreResponses, storeResponses } from '../questions';
import { localDateTime, mapped, registered, text, zonedDateTime } from '../records';

export class StoredInvoluntaryEvent extends mapped<InvoluntaryEvent>()(
  'realmInvoluntaryEvent',
  {
    id: text,
    whenRecorded: zonedDateTime,
    whenOccurred: localDateTime,
    type: registered(involuntaryEventType),
    responses: text,
  },
  {
    store: (event) => ({ ...event, responses: storeResponses(event.responses) }),
    restore: (event) => ({
      ...event,
      responses: restoreResponses(event.responses, (identifier) =>
        getQuestionFromInvoluntaryEventType(event.type, identifier),
      ),
    }),
  },
) {}
