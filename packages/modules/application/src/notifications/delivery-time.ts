import { ChronoUnit, LocalDateTime, type Clock } from '@ql/core/dates';
import { reportError } from '@ql/core/reporting';
import { ensureIsError } from '@ql/core/errors';
import { notifications, type LocalNotification } from '@ql/platform/notifications';

const SECONDS_PER_DAY = 24 * 60 * 60;
const EARLIEST_IN_S = -60;
const LATEST_IN_S = 60 * 60;

const localNotificationWhenScheduledDataName = 'whenScheduled';

export const toTimestamp = (when: LocalDateTime, clock: Clock) =>
  when.atZone(clock.zone()).toEpochSecond() * 1000;

/** The notification tells when it was meant to come. */
export const dueAt = (when: LocalDateTime, notification: LocalNotification): LocalNotification => ({
  ...notification,
  data: { ...notification.data, [localNotificationWhenScheduledDataName]: when.toString() },
});

/** Of the stored schedule that a notification comes from. */
export const scheduleIdOf = ({ id }: LocalNotification) => id.replace(/::.*/s, '');

/** When a notification was due that is shown now. One that repeats tells only its first day. */
export function whenDue(notification: LocalNotification, now: LocalDateTime): LocalDateTime {
  const { [localNotificationWhenScheduledDataName]: told } = notification.data;
  const isRepeated = notification.id === scheduleIdOf(notification);
  return told && !isRepeated ? LocalDateTime.parse(told) : now;
}

async function describePowerSaving(notificationId: string) {
  try {
    return {
      batteryOptimised: await notifications.isBatteryOptimised(),
      powerManager: await notifications.powerManager(),
    };
  } catch (error) {
    reportError(ensureIsError(error), { notificationId });
    return {};
  }
}

/** For the log of somebody whose reminders come late. */
export async function warnIfNotificationDeliveredAtWrongTime(
  { id, data }: LocalNotification,
  whenReceived: LocalDateTime,
) {
  const whenScheduled = data[localNotificationWhenScheduledDataName];
  if (!whenScheduled) {
    console.error(`The notification ${id} does not tell when it was scheduled for`);
    return;
  }
  const seconds = LocalDateTime.parse(whenScheduled).until(whenReceived, ChronoUnit.SECONDS);
  // One that repeats always tells its first day.
  const late =
    seconds < 0 ? seconds : ((seconds - EARLIEST_IN_S) % SECONDS_PER_DAY) + EARLIEST_IN_S;
  if (late >= EARLIEST_IN_S && late <= LATEST_IN_S) return;
  const minutes = Math.trunc(Math.abs(late) / 60);
  console.warn(
    `Notification ${id} was delivered ${minutes} minutes ${late < 0 ? 'early' : 'late'}`,
    { whenScheduled, whenReceived: whenReceived.toString(), ...(await describePowerSaving(id)) },
  );
}
