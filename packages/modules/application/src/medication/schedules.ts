import { Period, type Clock, type LocalTime } from '@ql/core/dates';
import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import {
  pendingAdministrationUrl,
  todayBounds,
  type MedicationSchedule,
  type ScheduledAdministration,
} from '@ql/domain/medication';
import { createNotificationSchedule } from '@ql/domain/notifications';
import type { Database } from '@ql/persistence/database';
import { StoredMedicationSchedule } from '@ql/persistence/medication';
import { random } from '@ql/platform/random';
import { medicationActions, type EndOfSchedule } from '@ql/state/medication';
import { call } from 'typed-redux-saga';

import { isDamagedSchedule } from '../notifications/damaged-schedule';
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
        actionURL: pendingAdministrationUrl(schedule),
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

/** Takes part in a write of the caller's. */
function storeSchedule(
  database: Database,
  clock: Clock,
  schedule: MedicationSchedule,
  name: string,
) {
  const { medicinalProduct } = schedule;
  const scheduledAdministration = withReminders(schedule, clock);
  saveUserMedicationName(database, medicinalProduct, name);
  database.create(StoredMedicationSchedule, {
    ...StoredMedicationSchedule.from({ ...schedule, scheduledAdministration }),
    medicinalProduct: storedProduct(database, medicinalProduct),
  });
}

/** So does this. Nothing is due from then on, and nothing reminds of it. What was recorded stays. */
function endSchedule(database: Database, { medicationScheduleId: id, ends }: EndOfSchedule) {
  const stored = database.object(StoredMedicationSchedule, id);
  if (!stored) throw new IllegalStateError(`MedicationSchedule with ID ${id} not found in Realm`);
  const { scheduledAdministration, endDate } = stored;
  if (endDate !== null) return;
  database.update(stored, {
    endDate: ends.toString(),
    scheduledAdministration: { ...scheduledAdministration, notificationSchedules: [] },
  });
  for (const reminder of scheduledAdministration.notificationSchedules) {
    removeNotificationSchedule(database, reminder);
  }
}

/** A reminder that can't be read is made anew. Says whether there was one. */
export function mendReminders(database: Database, clock: Clock): boolean {
  const running = database.objects(StoredMedicationSchedule, { where: { endDate: null } });
  const mended = readable(running, (row) => {
    const reminders = row.scheduledAdministration.notificationSchedules;
    if (!reminders.some(isDamagedSchedule(clock))) return false;
    const schedule = row.toDomainObject(clock);
    const scheduledAdministration = withReminders(schedule, clock);
    database.write(() => {
      const renewed = StoredMedicationSchedule.from({ ...schedule, scheduledAdministration });
      database.update(row, { scheduledAdministration: renewed.scheduledAdministration });
      for (const reminder of reminders) removeNotificationSchedule(database, reminder);
    });
    return true;
  });
  return mended.includes(true);
}

/** Starts and ends schedules, and finds out what is due then. */
export function* answerForSchedules(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const { createSchedule, finishSchedule } = medicationActions;

  yield* answer(createSchedule, 'every', function* ({ schedule, name, replaced }) {
    database.write(() => {
      if (replaced) endSchedule(database, replaced);
      storeSchedule(database, clock, schedule, name);
    });
    yield* call(loadUserMedication, dependencies);
    return schedule;
  });
  yield* answer(finishSchedule, 'every', function* (end) {
    database.write(() => endSchedule(database, end));
    const ended = database.object(StoredMedicationSchedule, end.medicationScheduleId);
    return throwIfUndefined(ended).toDomainObject(clock);
  });
  yield* putAfter([createSchedule.success, finishSchedule.success], () =>
    medicationActions.loadPendingAdministrations.request(todayBounds(clock)),
  );
}
