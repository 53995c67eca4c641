import { SyncItemType } from '@ql/domain/outbox';
import { irrigationTypeKey, transanalIrrigationType } from '@ql/domain/transanal-irrigations';
import { StoredTransanalIrrigation } from '@ql/persistence/transanal-irrigations';
import {
  assignedProductsAndOptionsUpdatedActionTypes,
  type AssignmentWithNews,
} from '@ql/state/products';
import { transanalIrrigationActions } from '@ql/state/transanal-irrigations';

import type { SagaDependencies } from '../start-up';
import { keepRecords, putAfter, registeredTypes } from '../workflows';
import { irrigationAnalytics } from './analytics';

const { recordTransanalIrrigation } = transanalIrrigationActions;

/** Keeps the irrigations that the patient records, and tells the clinic. */
export function* transanalIrrigationsSaga(dependencies: SagaDependencies) {
  yield* keepRecords(dependencies, {
    type: StoredTransanalIrrigation,
    itemType: SyncItemType.TransanalIrrigation,
    load: transanalIrrigationActions.loadTransanalIrrigations,
    record: recordTransanalIrrigation,
    reset: transanalIrrigationActions.reset,
    make: (irrigation) => irrigation,
  });
  yield* putAfter(recordTransanalIrrigation.success, () => irrigationAnalytics.created());
  yield* putAfter(
    assignedProductsAndOptionsUpdatedActionTypes,
    ({ options: { pelvicDuradu, medication } }: AssignmentWithNews) => {
      const assigned = pelvicDuradu.transanalIrrigation ? [irrigationTypeKey(medication)] : [];
      return transanalIrrigationActions.availabilityChanged(
        registeredTypes(assigned, transanalIrrigationType),
      );
    },
  );
}
