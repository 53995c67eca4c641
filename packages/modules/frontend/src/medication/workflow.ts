import type { SagaDependencies } from '@ql/application/start-up';
import { putAfter } from '@ql/application/workflows';
import { LocalDate } from '@ql/core/dates';
import { todayBounds } from '@ql/domain/medication';
import { dayBegan } from '@ql/state/day';
import { mapBy } from '@ql/state/kit';
import {
  medicationActions,
  pendingAdministrationsSelector,
  userMedicationSelector,
} from '@ql/state/medication';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { select, takeEvery } from 'typed-redux-saga';

import { keepCards } from '../today';
import { announce } from '../widgets';
import { describeAdministration } from './details';
import { createMedicationTodayCard } from './today-card';

/** Brings each dose that is due today to the patient, until it is answered for. */
export function* medicationFrontendSaga({ clock }: SagaDependencies) {
  const { loadPendingAdministrations, recordTakenAdministration, recordMissedAdministration } =
    medicationActions;

  yield* putAfter([...loginSuccessActionTypes, dayBegan], () =>
    loadPendingAdministrations.request(todayBounds(clock)),
  );
  yield* takeEvery(
    [recordTakenAdministration.success, recordMissedAdministration.success],
    function* ({ payload }) {
      const record =
        'administration' in payload ? payload.administration : payload.missedAdministration;
      announce(describeAdministration(record, yield* select(userMedicationSelector)));
    },
  );
  yield* keepCards(
    'Medication',
    [
      loadPendingAdministrations.success,
      recordTakenAdministration.success,
      recordMissedAdministration.success,
    ],
    function* () {
      const today = LocalDate.now(clock);
      const medication = mapBy(yield* select(userMedicationSelector), ({ product }) => product.id);
      return (yield* select(pendingAdministrationsSelector))
        .filter(({ date }) => date.toLocalDate().equals(today))
        .map((dose) => {
          const { knownAs } = medication.get(dose.schedule.medicinalProduct.id) ?? {};
          return createMedicationTodayCard(dose, knownAs?.name, clock);
        });
    },
  );
}
