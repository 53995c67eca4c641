import type { InvoluntaryEvent } from '@ql/domain/involuntary-events';

import { action, asyncAction } from '../kit';

export const involuntaryEventsActions = {
  reportedInvoluntaryEventOpened: action<InvoluntaryEvent>(
    '@@involuntary-events/REPORTED_INVOLUNTARY_EVENT_OPENED',
  ),
  recordInvoluntaryEvent: asyncAction<InvoluntaryEvent, InvoluntaryEvent>(
    '@@involuntary-events/RECORD_INVOLUNTARY_EVENT',
  ),
  loadInvoluntaryEvents: asyncAction<void, readonly InvoluntaryEvent[]>(
    '@@involuntary-events/LOAD_INVOLUNTARY_EVENTS',
  ),
};
