import { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError } from '@ql/core/errors';
import {
  answeredDoses,
  createAdministration,
  createMissedAdministration,
  schedulesOf,
  type Administration,
  type PendingAdministration,
} from '@ql/domain/medication';
import { SyncItemType } from '@ql/domain/outbox';
import {
  StoredMedicationAdministration,
  StoredMedicationMissedAdministration,
} from '@ql/persistence/medication';
import { recordForPlatform } from '@ql/persistence/outbox';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { call, put, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { loadUserMedication } from './loads';
import {
  readAdministrations,
  recordedFor,
  saveUserMedicationName,
  storedProduct,
} from './stored-medication';

/** A second press, or a list from before: the first answer holds. */
export class DoseAlreadyRecordedError extends BaseExtendableError {
  override name = 'DoseAlreadyRecordedError';
}

/** Keeps what became of each dose, and tells the clinic. */
export function* answerForDoses(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;

  function* refuseSecondRecord({ date, schedule }: PendingAdministration) {
    const known = readAdministrations(database, {
      ...recordedFor(date),
      medicinalProduct: storedProduct(database, schedule.medicinalProduct),
      // The time zone behind it is that of the place where the dose was recorded.
      scheduledAt: { beginsWith: date.toString().slice(0, 'yyyy-MM-ddTHH:mm'.length) },
    });
    const schedules = schedulesOf(yield* select(userMedicationSelector));
    if (!answeredDoses(known, schedules)(schedule, date.toLocalDateTime())) return;
    yield* put(medicationActions.loadAdministrations.success(known));
    throw new DoseAlreadyRecordedError('This dose has been recorded already');
  }

  function storeAdministration(administration: Administration) {
    const { id, medicinalProduct } = administration;
    database.create(StoredMedicationAdministration, {
      ...StoredMedicationAdministration.from(administration),
      medicinalProduct: storedProduct(database, medicinalProduct),
    });
    return id;
  }

  const doseOf = ({ date, schedule }: PendingAdministration) => ({
    recordedAt: ZonedDateTime.now(clock),
    scheduleId: schedule.id,
    scheduledAt: date,
    medicinalProduct: schedule.medicinalProduct,
    quantity: schedule.scheduledAdministration.quantity,
  });

  const { recordTakenAdministration, recordMissedAdministration, recordAdhocAdministration } =
    medicationActions;

  yield* answer(recordTakenAdministration, 'every', function* (pendingAdministration) {
    yield* call(refuseSecondRecord, pendingAdministration);
    const administration = createAdministration(doseOf(pendingAdministration));
    recordForPlatform(database, clock, (queue) =>
      queue(SyncItemType.Administration, storeAdministration(administration)),
    );
    return { pendingAdministration, administration };
  });

  yield* answer(recordMissedAdministration, 'every', function* (pendingAdministration) {
    yield* call(refuseSecondRecord, pendingAdministration);
    const missedAdministration = createMissedAdministration(doseOf(pendingAdministration));
    const { id, medicinalProduct } = missedAdministration;
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredMedicationMissedAdministration, {
        ...StoredMedicationMissedAdministration.from(missedAdministration),
        medicinalProduct: storedProduct(database, medicinalProduct),
      });
      queue(SyncItemType.MissedAdministration, id);
    });
    return { pendingAdministration, missedAdministration };
  });

  yield* answer(recordAdhocAdministration, 'every', function* ({ administration, name }) {
    recordForPlatform(database, clock, (queue) => {
      saveUserMedicationName(database, administration.medicinalProduct, name);
      queue(SyncItemType.Administration, storeAdministration(administration));
    });
    yield* call(loadUserMedication, dependencies);
    return administration;
  });
}
