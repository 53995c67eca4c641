import { remindersOfSchedule, todayBounds } from '@ql/domain/medication';
import { RealmMedicationSchedule } from '@ql/persistence/medication';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { notificationActions } from '@ql/state/notifications';
import { commonActions, type AssignmentWithNews } from '@ql/state/products';
import { authenticationActions } from '@ql/state/sign-in';
import { call, delay, put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation } from '../workflows';
import { loadDictionary } from './dictionary';
import { answerForDoses } from './doses';
import { answerLoads, loadUserMedication, schedulesOf } from './loads';
import { answerForSchedules } from './schedules';
import { searchProducts } from './search';
import { readAdministrations, recordedIn } from './stored-medication';

const SEARCH_WAITS_MS = 200;

/** The patient's medicines: when they are due, and what became of each dose. */
export function createMedicationSaga(dependencies: SagaDependencies) {
  const { realm, clock } = dependencies;

  const remindersAmong = (ids: readonly string[]) => {
    const own = new Set(
      realm
        .objects(RealmMedicationSchedule)
        .flatMap(({ scheduledAdministration }) => scheduledAdministration.notificationSchedules)
        .map(({ id }) => id),
    );
    return ids.filter((id) => own.has(id));
  };

  return {
    *run() {
      yield* answer(medicationActions.loadMedicationData, 'latest', () =>
        loadDictionary(realm, clock),
      );
      yield* answer(medicationActions.searchMedication, 'latest', function* (text) {
        yield* delay(SEARCH_WAITS_MS);
        return searchProducts(realm, text);
      });
      yield* answerLoads(dependencies);
      yield* answerForDoses(dependencies);
      yield* answerForSchedules(dependencies);

      yield* takeEvery(
        [
          medicationActions.createSchedule.success,
          medicationActions.finishSchedule.success,
          medicationActions.recordTakenAdministration.success,
          medicationActions.recordMissedAdministration.success,
        ],
        function* () {
          yield* put(notificationActions.refresh.request());
        },
      );
      yield* answerPreparation('MedicationSaga', remindersAmong, function* (ids) {
        const known = schedulesOf(yield* select(userMedicationSelector)).flatMap(
          remindersOfSchedule,
        );
        if (ids.every((id) => known.some((reminder) => reminder.id === id))) return;
        yield* call(loadUserMedication, dependencies);
        yield* put(
          medicationActions.loadAdministrations.success(
            readAdministrations(realm, recordedIn(todayBounds(clock))),
          ),
        );
      });

      yield* takeLatest(authenticationActions.logout.success, function* () {
        yield* put(medicationActions.reset());
      });
      yield* takeLatest(
        [
          commonActions.loadAssignedProductsAndOptions.success,
          commonActions.assignedProductsAndOptionsUpdated.success,
        ],
        function* ({ payload }: { readonly payload: AssignmentWithNews }) {
          yield* put(medicationActions.availabilityChanged(payload.options.medication));
        },
      );
      yield* put(medicationActions.loadMedicationData.request());
    },
  };
}
