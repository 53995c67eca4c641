import { ZonedDateTime } from '@ql/core/dates';
import { measurementTypes } from '@ql/domain/measurements';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredMeasurement } from '@ql/persistence/measurements';
import { random } from '@ql/platform/random';
import { measuresActions } from '@ql/state/measurements';

import type { SagaDependencies } from '../start-up';
import { keepRecords } from '../workflows';

/** Keeps what the patient measures, and tells the clinic. */
export function* measuresSaga(dependencies: SagaDependencies) {
  yield* keepRecords(dependencies, {
    type: StoredMeasurement,
    when: 'whenMeasured',
    types: measurementTypes,
    itemType: SyncItemType.Measurement,
    load: measuresActions.loadMeasurements,
    record: measuresActions.recordMeasurement,
    make: (measured) => ({
      ...measured,
      id: random.uuid(),
      whenRecorded: ZonedDateTime.now(dependencies.clock),
    }),
  });
}
