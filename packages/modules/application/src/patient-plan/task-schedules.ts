import { LocalDate, type Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { weekdayReminders } from '@ql/domain/notifications';
import { getPatientTaskNotificationFactory, type PatientTask } from '@ql/domain/patient-plan';
import type { Database } from '@ql/persistence/database';
import { StoredPatientTaskNotificationSchedule } from '@ql/persistence/patient-plan';
import { random } from '@ql/platform/random';
import type { WeeklyTimeSchedule } from '@ql/state/patient-plan';

import { removeNotificationSchedule } from '../notifications/remove-schedule';

/** One reminder for each time and day, or one for a time that holds every day. */
export function createTaskSchedules(
  patientTask: PatientTask,
  weeklyTimeSchedules: readonly WeeklyTimeSchedule[],
  clock: Clock,
) {
  const { type } = patientTask.task;
  const factory = getPatientTaskNotificationFactory(type);
  if (!factory) {
    throw new IllegalStateError(`Cannot find PatientTaskNotificationFactory for ${type} task`);
  }
  const today = LocalDate.now(clock);
  return weeklyTimeSchedules.flatMap(({ time, days }) => {
    if (new Set(days).size < days.length) {
      throw new IllegalStateError(`WeeklyTimeSchedule at ${time.toString()} has duplicate days`);
    }
    return weekdayReminders(days, today, today).map(({ start, frequency }) => ({
      id: random.uuid(),
      patientTask,
      patientTaskId: patientTask.id,
      notificationSchedule: factory.createNotificationSchedule(patientTask, start, time, frequency),
    }));
  });
}

type StoredSchedule = InstanceType<typeof StoredPatientTaskNotificationSchedule>;

function remove(database: Database, schedules: readonly StoredSchedule[]) {
  for (const schedule of schedules) {
    removeNotificationSchedule(database, schedule.notificationSchedule);
    database.delete(schedule);
  }
}

const stored = (database: Database) => database.objects(StoredPatientTaskNotificationSchedule);

/** Takes part in a write of the caller's. */
export const removeSchedulesOfTask = (database: Database, { id }: PatientTask) =>
  remove(
    database,
    stored(database).filter(({ patientTask }) => patientTask.id === id),
  );

/**
 * For tasks that have left the plan: nothing is shown any more on which the patient could stop them.
 * Takes part in a write of the caller's, and says whether there were any.
 */
export function removeSchedulesOfOtherTasks(database: Database, taskIds: readonly string[]) {
  const others = stored(database).filter(({ patientTask }) => !taskIds.includes(patientTask.id));
  remove(database, others);
  return others.length > 0;
}
