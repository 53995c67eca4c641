import { involuntaryEventTypes } from '@ql/domain/involuntary-events';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredInvoluntaryEvent } from '@ql/persistence/involuntary-events';
import { involuntaryEventsActions } from '@ql/state/involuntary-events';

import type { SagaDependencies } from '../start-up';
import { keepRecords, putAfter } from '../workflows';
import { involuntaryEventsAnalytics } from './analytics';

const { recordInvoluntaryEvent, reportedInvoluntaryEventOpened } = involuntaryEventsActions;

/** Keeps the symptoms that the patient notes, and tells the clinic. */
export function* involuntaryEventsSaga(dependencies: SagaDependencies) {
  yield* keepRecords(dependencies, {
    type: StoredInvoluntaryEvent,
    when: 'whenOccurred',
    types: involuntaryEventTypes,
    itemType: SyncItemType.InvoluntaryEvent,
    load: involuntaryEventsActions.loadInvoluntaryEvents,
    record: recordInvoluntaryEvent,
    make: (event) => event,
  });
  yield* putAfter(recordInvoluntaryEvent.success, ({ type }) =>
    involuntaryEventsAnalytics.created(type),
  );
  yield* putAfter(reportedInvoluntaryEventOpened, involuntaryEventsAnalytics.opened);
}
