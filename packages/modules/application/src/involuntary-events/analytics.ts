import type { InvoluntaryEvent, InvoluntaryEventType } from '@ql/domain/involuntary-events';

import { eventActionsOf } from '../analytics';

const event = eventActionsOf('involuntary-events');

const typeOf = ({ key }: InvoluntaryEventType) => ({ event_type: key });

export const involuntaryEventsAnalytics = {
  created: event('EventCreated', typeOf),
  abandoned: event('EventCreationAbandoned', typeOf),
  opened: event('ReportedEventOpened', ({ type, whenOccurred }: InvoluntaryEvent) => ({
    ...typeOf(type),
    event_occurred_date: whenOccurred.toString(),
  })),
};
