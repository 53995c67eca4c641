import type { InvoluntaryEvent } from '@ql/domain/involuntary-events';

import { action, asyncAction, type Extent, type Read } from '../kit';

export const involuntaryEventsActions = {
  reportedInvoluntaryEventOpened: action<InvoluntaryEvent>(
    '@@involuntary-events/REPORTED_INVOLUNTARY_EVENT_OPENED',
  ),
  recordInvoluntaryEvent: asyncAction<InvoluntaryEvent, InvoluntaryEvent>(
    '@@involuntary-events/RECORD_INVOLUNTARY_EVENT',
  ),
  loadInvoluntaryEvents: asyncAction<Extent, Read<InvoluntaryEvent>>(
    '@@involuntary-events/LOAD_INVOLUNTARY_EVENTS',
  ),
};
