import type { SagaDependencies } from '@ql/application/start-up';
import { LocalDate, type Instant } from '@ql/core/dates';
import { todayBounds, whenRecordable, type PendingAdministration } from '@ql/domain/medication';
import { mapBy } from '@ql/state/kit';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import { todayCardKey } from '../today/cards';
import { currentTodayCardsSelector, todayCardActions } from '../today/slice';
import { createMedicationTodayCard, medicationTodayCardIdentifier } from './today-card';

/** Brings each dose that is due today to the patient, until it is answered for. */
export function* medicationFrontendSaga({ clock }: SagaDependencies) {
  /** When a card will say what is true no more. */
  let outdatedFrom: Instant | undefined;

  const load = () => put(medicationActions.loadPendingAdministrations.request(todayBounds(clock)));

  function* showCards({ payload }: { readonly payload: readonly PendingAdministration[] }) {
    const today = LocalDate.now(clock);
    const doses = payload.filter(({ date }) => date.toLocalDate().equals(today));
    const medication = mapBy(yield* select(userMedicationSelector), ({ product }) => product.id);
    const cards = doses.map((dose) => {
      const { knownAs } = medication.get(dose.schedule.medicinalProduct.id) ?? {};
      return createMedicationTodayCard(dose, knownAs?.name, clock);
    });
    const shown = (yield* select(currentTodayCardsSelector)).map(({ identifier }) => identifier);
    const keys = new Set(cards.map(({ identifier }) => todayCardKey(identifier)));
    const isStale = (identifier: (typeof shown)[number]) =>
      identifier.type === 'Medication' && !keys.has(todayCardKey(identifier));

    if (cards.length > 0) yield* put(todayCardActions.addCards(cards));
    if (shown.some(isStale)) yield* put(todayCardActions.removeCards(shown.filter(isStale)));

    const now = clock.instant();
    outdatedFrom = [
      today.plusDays(1).atStartOfDay(clock.zone()).toInstant(),
      ...doses.map((dose) => whenRecordable(dose).toInstant()),
    ]
      .filter((moment) => !moment.isBefore(now))
      .reduce((first, moment) => (moment.isBefore(first) ? moment : first));
  }

  yield* takeLatest(loginSuccessActionTypes, load);
  yield* takeLatest(medicationActions.loadPendingAdministrations.success, showCards);
  yield* takeLatest(todayCardActions.carouselViewed, function* () {
    if (outdatedFrom?.isBefore(clock.instant())) yield* load();
  });
  yield* takeEvery(
    [
      medicationActions.recordTakenAdministration.success,
      medicationActions.recordMissedAdministration.success,
    ],
    function* ({ payload }) {
      const identifier = medicationTodayCardIdentifier(payload.pendingAdministration);
      yield* put(todayCardActions.removeCards([identifier]));
    },
  );
}
