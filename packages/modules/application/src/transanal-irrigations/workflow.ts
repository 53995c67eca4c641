import { SyncItemType } from '@ql/domain/outbox';
import { transanalIrrigationTypes } from '@ql/domain/transanal-irrigations';
import { StoredTransanalIrrigation } from '@ql/persistence/transanal-irrigations';
import { transanalIrrigationActions } from '@ql/state/transanal-irrigations';

import type { SagaDependencies } from '../start-up';
import { keepRecords, putAfter } from '../workflows';
import { irrigationAnalytics } from './analytics';

const { recordTransanalIrrigation } = transanalIrrigationActions;

/** Keeps the irrigations that the patient records, and tells the clinic. */
export function* transanalIrrigationsSaga(dependencies: SagaDependencies) {
  yield* keepRecords(dependencies, {
    type: StoredTransanalIrrigation,
    when: 'whenIrrigated',
    types: transanalIrrigationTypes,
    itemType: SyncItemType.TransanalIrrigation,
    load: transanalIrrigationActions.loadTransanalIrrigations,
    record: recordTransanalIrrigation,
    make: (irrigation) => irrigation,
  });
  yield* putAfter(recordTransanalIrrigation.success, () => irrigationAnalytics.created());
}
