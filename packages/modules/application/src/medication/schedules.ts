import { Period, type Clock, type LocalTime, type ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import {
  createMedicationPendingAdministrationUrl,
  todayBounds,
  type MedicationSchedule,
  type ScheduledAdministration,
} from '@ql/domain/medication';
import { createNotificationSchedule } from '@ql/domain/notifications';
import type { Database } from '@ql/persistence/database';
import { StoredMedicationSchedule } from '@ql/persistence/medication';
import { random } from '@ql/platform/random';
import { medicationActions } from '@ql/state/medication';
import { call } from 'typed-redux-saga';

import { removeNotificationSchedule } from '../notifications/remove-schedule';
import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';
import { loadUserMedication } from './loads';
import { saveUserMedicationName, storedProduct } from './stored-medication';

function withReminders(schedule: MedicationSchedule, clock: Clock): ScheduledAdministration {
  const reminder = (when: LocalTime, frequency: Period) =>
    createNotificationSchedule({
      clock,
      id: random.uuid(),
      type: 'Medication',
      frequency,
      start: schedule.startDate.toLocalDate(),
      when,
      template: {
        route: 'External',
        actionURL: createMedicationPendingAdministrationUrl(schedule),
        userDismissible: true,
      },
    });
  const { scheduledAdministration: administration } = schedule;
  if (administration.kind === 'DAILY') {
    const notificationSchedules = administration.times.map((time) =>
      reminder(time, Period.ofDays(1)),
    );
    return { ...administration, notificationSchedules };
  }
  const { time, numberOfWeeks } = administration;
  const notificationSchedule = reminder(time, Period.ofWeeks(numberOfWeeks));
  return { ...administration, notificationSchedule };
}

function storeSchedule(
  database: Database,
  clock: Clock,
  schedule: MedicationSchedule,
  name: string,
) {
  const { medicinalProduct } = schedule;
  const scheduledAdministration = withReminders(schedule, clock);
  database.write(() => {
    saveUserMedicationName(database, medicinalProduct, name);
    database.create(StoredMedicationSchedule, {
      ...StoredMedicationSchedule.from({ ...schedule, scheduledAdministration }),
      medicinalProduct: storedProduct(database, medicinalProduct),
    });
  });
}

/** Nothing is due from then on, and nothing reminds of it. What was recorded stays. */
function endSchedule(
  database: Database,
  clock: Clock,
  id: string,
  ends: ZonedDateTime,
): MedicationSchedule {
  const stored = database.object(StoredMedicationSchedule, id);
  if (!stored) throw new IllegalStateError(`MedicationSchedule with ID ${id} not found in Realm`);
  const { scheduledAdministration, endDate } = stored;
  if (endDate === null) {
    database.write(() => {
      database.update(stored, {
        endDate: ends.toString(),
        scheduledAdministration: { ...scheduledAdministration, notificationSchedules: [] },
      });
      for (const reminder of scheduledAdministration.notificationSchedules) {
        removeNotificationSchedule(database, reminder);
      }
    });
  }
  return throwIfUndefined(database.object(StoredMedicationSchedule, id)).toDomainObject(clock);
}

/** Starts and ends schedules, and finds out what is due then. */
export function* answerForSchedules(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const { createSchedule, finishSchedule } = medicationActions;

  yield* answer(createSchedule, 'every', function* ({ schedule, name }) {
    storeSchedule(database, clock, schedule, name);
    yield* call(loadUserMedication, dependencies);
    return schedule;
  });
  yield* answer(finishSchedule, 'every', function* ({ medicationScheduleId, ends }) {
    return endSchedule(database, clock, medicationScheduleId, ends);
  });
  yield* putAfter([createSchedule.success, finishSchedule.success], () =>
    medicationActions.loadPendingAdministrations.request(todayBounds(clock)),
  );
}
