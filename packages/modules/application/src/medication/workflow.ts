import { remindersOfSchedule, schedulesOf, todayBounds } from '@ql/domain/medication';
import { StoredMedicationSchedule } from '@ql/persistence/medication';
import { idle } from '@ql/platform/idle';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { notificationActions } from '@ql/state/notifications';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { call, delay, put, select, take, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, putAfter, waitFor } from '../workflows';
import { loadDictionary } from './dictionary';
import { answerForDoses } from './doses';
import { answerForHistory } from './history';
import { answerLoads, loadUserMedication } from './loads';
import { answerForSchedules, mendReminders } from './schedules';
import { searchProducts } from './search';
import { readAdministrations, recordedFor } from './stored-medication';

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

  yield* answer(medicationActions.loadMedicationData, 'latest', function* () {
    // The first screen comes before the dictionary.
    yield* waitFor(
      ({ authentication }: RootState) => authentication.initialAuthenticationCheckPerformed,
    );
    yield* call(idle);
    yield* call(loadDictionary, database, clock);
  });
  yield* answer(medicationActions.searchMedication, 'latest', function* (text) {
    yield* delay(SEARCH_WAITS_MS);
    yield* put(medicationActions.searchMedication.success(searchProducts(database, text)));
    // After a first login the dictionary is still being copied.
    yield* take(medicationActions.loadMedicationData.success);
    return searchProducts(database, text);
  });
  yield* answerLoads(dependencies);
  yield* answerForHistory(dependencies);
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
        readAdministrations(database, recordedFor(todayBounds(clock).earliest)),
      ),
    );
  });

  yield* takeEvery(loginSuccessActionTypes, function* () {
    if (mendReminders(database, clock)) yield* put(notificationActions.refresh.request());
  });
  yield* put(medicationActions.loadMedicationData.request());
}
