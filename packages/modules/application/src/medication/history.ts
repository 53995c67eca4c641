import { LocalDate } from '@ql/core/dates';
import { pendingAdministrations, timeOfAdministration } from '@ql/domain/medication';
import { withEntries } from '@ql/state/kit';
import {
  medicationActions,
  medicationStateSelector,
  type AdministrationRecord,
} from '@ql/state/medication';
import { call, put, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { loadUserMedication } from './loads';
import { firstDay, readAdministrations, recordedFor } from './stored-medication';

const MONTHS_AT_ONCE = 2;

/** Goes back as far as the patient does: over months without a dose at one go. */
export function* answerForHistory(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const startOf = (day: LocalDate) => day.atStartOfDay(clock.zone());

  yield* answer(medicationActions.loadHistory, 'latest', function* (wanted) {
    const schedules = yield* call(loadUserMedication, dependencies);
    const first = firstDay(database, clock, schedules);
    const { administrations, history } = yield* select(medicationStateSelector);
    const read: AdministrationRecord[] = [];
    let known = administrations;
    // An hour after midnight a dose of tomorrow can be answered.
    let since = history?.since ?? LocalDate.now(clock).plusDays(2);
    const due = () => pendingAdministrations(schedules, known.values(), clock, since);
    let pending = due();
    const isEnough = () => {
      const recorded = [...known.values()].filter(
        (record) => !timeOfAdministration(record).toLocalDate().isBefore(since),
      );
      return recorded.length + pending.length >= wanted;
    };
    let latest = history && startOf(since);
    while (since.isAfter(first) && !isEnough()) {
      since = since.minusMonths(MONTHS_AT_ONCE);
      const records = readAdministrations(database, recordedFor(startOf(since), latest));
      latest = startOf(since);
      known = withEntries(known, records, ({ id }) => id);
      read.push(...records);
      pending = due();
    }
    yield* put(medicationActions.loadAdministrations.success(read));
    yield* put(medicationActions.loadPendingAdministrations.success(pending));
    return { since, isWhole: !since.isAfter(first) };
  });
}
