import { IllegalStateError } from '@ql/core/errors';
import { pendingAdministrations, schedulesOf } from '@ql/domain/medication';
import { without } from '@ql/state/kit';
import {
  medicationActions,
  medicationStateSelector,
  pendingAdministrationsSelector,
} from '@ql/state/medication';
import { call, put, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import {
  readAdministrations,
  readUserMedication,
  recordedFor,
  recordedIn,
  storedProduct,
} from './stored-medication';

/** Brings the list of medicines up to date in the state, and gives the schedules in it. */
export function* loadUserMedication({ database, clock }: SagaDependencies) {
  const userMedication = readUserMedication(database, clock);
  yield* put(medicationActions.loadUserMedication.success(userMedication));
  return schedulesOf(userMedication);
}

export function* answerLoads(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;

  yield* answer(medicationActions.loadUserMedication, 'latest', function* () {
    return readUserMedication(database, clock);
  });
  yield* answer(medicationActions.loadAdministrations, 'latest', function* ({ earliest, latest }) {
    return readAdministrations(database, recordedIn(earliest, latest));
  });

  yield* answer(medicationActions.loadPendingAdministrations, 'latest', function* (period) {
    const records = readAdministrations(database, recordedFor(period.earliest));
    yield* put(medicationActions.loadAdministrations.success(records));
    const schedules = yield* call(loadUserMedication, dependencies);
    const medication = yield* select(medicationStateSelector);
    // Of earlier days nobody has looked up what was recorded, unless the history is open.
    const first = medication.history?.since ?? period.earliest.toLocalDate();
    const { administrations, pendingAdministrations: held } = medication;
    return [
      ...pendingAdministrations(schedules, administrations.values(), clock, first),
      // Those of a schedule whose list is open go back further.
      ...held.filter(({ date }) => date.toLocalDate().isBefore(first)),
    ];
  });

  yield* answer(
    medicationActions.loadUserMedicationAndPendingAdministrationsForSchedule,
    'latest',
    function* (scheduleId) {
      const schedules = yield* call(loadUserMedication, dependencies);
      const schedule = schedules.find(({ id }) => id === scheduleId);
      if (!schedule) {
        throw new IllegalStateError(`Schedule ${scheduleId} not found in user medication`);
      }
      const medicinalProduct = storedProduct(database, schedule.medicinalProduct);
      const records = readAdministrations(database, { medicinalProduct });
      yield* put(medicationActions.loadAdministrations.success(records));
      const held = yield* select(pendingAdministrationsSelector);
      const others = without(held, (dose) => dose.schedule.id === scheduleId);
      const ofProduct = schedules.filter(
        (other) => other.medicinalProduct.id === schedule.medicinalProduct.id,
      );
      const pending = pendingAdministrations(ofProduct, records, clock).filter(
        (dose) => dose.schedule.id === scheduleId,
      );
      yield* put(medicationActions.loadPendingAdministrations.success([...others, ...pending]));
      return scheduleId;
    },
  );
}
