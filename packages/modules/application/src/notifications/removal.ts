import { IllegalStateError } from '@ql/core/errors';
import type { Database } from '@ql/persistence/database';
import { StoredNotification } from '@ql/persistence/notifications';

import { newProductsNotificationScheduleId } from '../products';
import type { SagaDependencies } from '../start-up';
import type { NotificationRemovalHandler } from './bindings';

export const noticesAboutPatient = [
  'readmitted-patient-notification',
  'discharged-patient-notification',
];

const removable = [...noticesAboutPatient, newProductsNotificationScheduleId];

/** For what nobody stores any more, but databases of earlier versions still hold. */
export const createNoticeRemovalHandler =
  (database: Database): NotificationRemovalHandler =>
  (id) => {
    const stored = removable.includes(id) && database.object(StoredNotification, id);
    if (!stored) return false;
    database.write(() => database.delete(stored));
    return true;
  };

/** Removes a notification inside the application, with the help of its owner. */
export function removeNotification(
  id: string,
  { database, notificationRemovalHandlers }: SagaDependencies,
) {
  const asked = `Asked to remove Notification with ID ${id}`;
  const stored = database.object(StoredNotification, id);
  if (!stored) throw new IllegalStateError(`${asked} and it doesn't exist in Realm`);
  if (stored.route === 'External') {
    throw new IllegalStateError(
      `${asked} but we don't yet support removal of External Notifications`,
    );
  }
  if (notificationRemovalHandlers.some((remove) => remove(id))) return;
  throw new IllegalStateError(
    `No NotificationRemovalHandler accepted responsibility for Notification ID ${id}`,
  );
}
