import type { Clock } from '@ql/core/dates';
import {
  createNotificationSchedule,
  type Notification,
  type NotificationRoute,
  type NotificationSchedule,
  type NotificationType,
  type SnoozedScheduledNotification,
} from '@ql/domain/notifications';

import {
  bool,
  filled,
  localDateTime,
  mapped,
  period,
  record,
  recordOf,
  text,
  textOf,
} from '../records';

const template = {
  route: textOf<NotificationRoute>(),
  actionURL: filled(text),
  userDismissible: bool,
};

export class StoredNotificationSchedule extends mapped<NotificationSchedule, Clock>()(
  'realmNotificationSchedule',
  {
    id: text,
    type: textOf<NotificationType>(),
    frequency: period,
    start: localDateTime,
    ...template,
  },
  {
    store: ({ id, type, frequency, start, when, template }) => ({
      id,
      type,
      frequency,
      start: start.atTime(when),
      ...template,
    }),
    restore: ({ id, type, frequency, start, ...template }, clock) =>
      createNotificationSchedule({
        clock,
        id,
        type,
        frequency,
        start: start.toLocalDate(),
        when: start.toLocalTime(),
        template,
      }),
  },
) {}

export class StoredNotification extends recordOf<Notification>()('realmNotification', {
  id: text,
  type: textOf<NotificationType>(),
  when: localDateTime,
  ...template,
}) {}

export class StoredSnoozedScheduledNotification extends recordOf<SnoozedScheduledNotification>()(
  'realmSnoozedScheduledNotification',
  {
    id: text,
    snoozedUntil: localDateTime,
    notificationSchedule: record(() => StoredNotificationSchedule),
  },
) {}
