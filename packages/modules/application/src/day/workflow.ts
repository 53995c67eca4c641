import { ZonedDateTime } from '@ql/core/dates';
import { appState } from '@ql/platform/app-state';
import { dayBegan, todaySelector } from '@ql/state/day';
import { eventChannel } from 'redux-saga';
import { delay, put, race, select, take } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';

/** Tells when a day begins: at midnight, and for a patient who comes back later or elsewhere. */
export function* daySaga({ clock }: SagaDependencies) {
  const moves = eventChannel(appState.onChange);
  // What belongs to the first day is loaded with the login.
  let known = `${String(yield* select(todaySelector))} ${clock.zone().id()}`;
  try {
    while (true) {
      const now = ZonedDateTime.now(clock);
      const today = now.toLocalDate();
      const current = `${today.toString()} ${now.zone().id()}`;
      if (current !== known) yield* put(dayBegan(today));
      known = current;
      const midnight = today.plusDays(1).atStartOfDay(now.zone()).toInstant();
      yield* race([delay(midnight.toEpochMilli() - clock.millis()), take(moves)]);
    }
  } finally {
    moves.close();
  }
}
