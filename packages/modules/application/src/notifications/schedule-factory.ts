import type { Clock, LocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { ifReadable } from '@ql/core/reporting';
import {
  isNotification,
  isNotificationSchedule,
  isSnoozedScheduledNotification,
  type NotificationSchedule,
  type NotificationSource,
  type NotificationType,
  type OSNotification,
} from '@ql/domain/notifications';
import type { ProductOptions } from '@ql/domain/products';
import type { Database } from '@ql/persistence/database';
import { StoredProductOptions } from '@ql/persistence/products';
import { readSingleRow } from '@ql/persistence/records';
import type { RootState } from '@ql/state/store';

import { createLocalNotification, type LocalNotificationInput } from './local-notification';

/** What a factory may look at, as it is when a reminder is made. */
export interface ReminderSurroundings {
  readonly state: RootState;
  readonly clock: Clock;
  readonly database: Database;
  /** Of the notification's icon. */
  readonly colour: string;
}

/**
 * What the operating system is to show of an item, or nothing for an item of another feature. An
 * error leaves the reminders of that item as they are.
 */
export type ReminderFactory = (
  item: NotificationSource,
  surroundings: ReminderSurroundings,
) => readonly OSNotification[] | undefined;

export const typeOfItem = (item: NotificationSource): NotificationType =>
  isSnoozedScheduledNotification(item) ? item.notificationSchedule.type : item.type;

function kindOf(item: NotificationSource): string {
  if (isNotification(item)) return 'Notification';
  return isNotificationSchedule(item) ? 'NotificationSchedule' : 'SnoozedScheduledNotification';
}

export const unsupported = (factoryName: string, item: NotificationSource) =>
  new IllegalStateError(`${factoryName} does not support ${kindOf(item)}`);

interface RemindedSchedules {
  readonly type: NotificationType;
  /** Begins the messages of what is refused. */
  readonly name: string;
  readonly channelId: string;
  readonly describe: (
    schedule: NotificationSchedule,
    state: RootState,
  ) => Omit<LocalNotificationInput, 'id' | 'channelId' | 'colour'>;
  /** What the clinic asks for rests while it isn't offered, and comes back with the option. */
  readonly isOffered?: (
    schedule: NotificationSchedule,
    state: RootState,
    offered: ProductOptions,
  ) => boolean;
  /** Whether the patient has already recorded what is due at that time. */
  readonly isDone?: (
    schedule: NotificationSchedule,
    when: LocalDateTime,
    state: RootState,
    database: Database,
  ) => boolean;
}

/** Reminds at the times of a schedule, and once more when the patient has put a reminder off. */
export const scheduleFactory =
  ({ type, name, channelId, describe, isOffered, isDone }: RemindedSchedules): ReminderFactory =>
  (item, { state, database, colour }) => {
    if (typeOfItem(item) !== type) return undefined;
    if (isNotification(item)) throw unsupported(name, item);
    const isSnoozed = isSnoozedScheduledNotification(item);
    const schedule = isSnoozed ? item.notificationSchedule : item;
    // Also before a login.
    const offered = ifReadable(readSingleRow(database, StoredProductOptions), (row) =>
      row.toDomainObject(),
    );
    if (offered && isOffered?.(schedule, state, offered) === false) return [];
    const notification = createLocalNotification({
      id: item.id,
      channelId,
      colour,
      actionURL: schedule.template.actionURL,
      ...describe(schedule, state),
    });
    if (isSnoozed) {
      const putOff = schedule.getNext(item.snoozedUntil).getPrevious();
      if (putOff && isDone?.(schedule, putOff.when, state, database)) return [];
      return [{ notification, schedule: { fireDate: item.snoozedUntil } }];
    }
    let next = schedule.getNext();
    while (isDone?.(schedule, next.when, state, database)) next = next.getNext();
    const times = { fireDate: next.when, repeatInterval: schedule.frequency };
    return [{ notification, schedule: times }];
  };
