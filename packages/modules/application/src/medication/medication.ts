import { remindersOfSchedule, todayBounds } from '@ql/domain/medication';
import { StoredMedicationSchedule } from '@ql/persistence/medication';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { notificationActions } from '@ql/state/notifications';
import {
  type AssignmentWithNews,
  assignedProductsAndOptionsUpdatedActionTypes,
} from '@ql/state/products';
import { authenticationActions } from '@ql/state/sign-in';
import { call, delay, put, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, putAfter } from '../workflows';
import { loadDictionary } from './dictionary';
import { answerForDoses } from './doses';
import { answerLoads, loadUserMedication, schedulesOf } from './loads';
import { answerForSchedules } from './schedules';
import { searchProducts } from './search';
import { readAdministrations, recordedIn } from './stored-medication';

const SEARCH_WAITS_MS = 200;

/** The patient's medicines: when they are due, and what became of each dose. */
export function* medicationSaga(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;

  const remindersAmong = (ids: readonly string[]) => {
    const own = new Set(
      database
        .objects(StoredMedicationSchedule)
        .flatMap(({ scheduledAdministration }) => scheduledAdministration.notificationSchedules)
        .map(({ id }) => id),
    );
    return ids.filter((id) => own.has(id));
  };

  yield* answer(medicationActions.loadMedicationData, 'latest', () =>
    loadDictionary(database, clock),
  );
  yield* answer(medicationActions.searchMedication, 'latest', function* (text) {
    yield* delay(SEARCH_WAITS_MS);
    return searchProducts(database, text);
  });
  yield* answerLoads(dependencies);
  yield* answerForDoses(dependencies);
  yield* answerForSchedules(dependencies);

  yield* putAfter(
    [
      medicationActions.createSchedule.success,
      medicationActions.finishSchedule.success,
      medicationActions.recordTakenAdministration.success,
      medicationActions.recordMissedAdministration.success,
    ],
    () => notificationActions.refresh.request(),
  );
  yield* answerPreparation('MedicationSaga', remindersAmong, function* (ids) {
    const known = schedulesOf(yield* select(userMedicationSelector)).flatMap(remindersOfSchedule);
    if (ids.every((id) => known.some((reminder) => reminder.id === id))) return;
    yield* call(loadUserMedication, dependencies);
    yield* put(
      medicationActions.loadAdministrations.success(
        readAdministrations(database, recordedIn(todayBounds(clock))),
      ),
    );
  });

  yield* putAfter(authenticationActions.logout.success, () => medicationActions.reset());
  yield* putAfter(assignedProductsAndOptionsUpdatedActionTypes, ({ options }: AssignmentWithNews) =>
    medicationActions.availabilityChanged(options.medication),
  );
  yield* put(medicationActions.loadMedicationData.request());
}
