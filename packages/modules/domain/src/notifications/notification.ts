import type { LocalDateTime } from '@ql/core/dates';

import type { NotificationSchedule } from './schedule';

export const NotificationRoute = { External: 'External', Internal: 'Internal' } as const;
export type NotificationRoute = keyof typeof NotificationRoute;

export const NotificationType = {
  Assessment: 'Assessment',
  BasicExercise: 'BasicExercise',
  ExerciseSession: 'ExerciseSession',
  ExerciseBadge: 'ExerciseBadge',
  Goal: 'Goal',
  Measure: 'Measure',
  Medication: 'Medication',
  Message: 'Message',
  Sync: 'Sync',
  TrackingDiary: 'TrackingDiary',
  Troubleshooting: 'Troubleshooting',
  User: 'User',
  Diary: 'Diary',
} as const;
export type NotificationType = keyof typeof NotificationType;

export interface NotificationTemplate {
  readonly route: NotificationRoute;
  /** The link inside the application that a tap opens. */
  readonly actionURL?: string;
  readonly userDismissible: boolean;
}

export interface Notification extends NotificationTemplate {
  readonly id: string;
  readonly type: NotificationType;
  readonly when: LocalDateTime;
}

export interface SnoozedScheduledNotification {
  readonly id: string;
  readonly snoozedUntil: LocalDateTime;
  readonly notificationSchedule: NotificationSchedule;
}

export type NotificationSource = Notification | NotificationSchedule | SnoozedScheduledNotification;

export const isNotification = (source: NotificationSource): source is Notification =>
  'route' in source;

export const isNotificationSchedule = (
  source: NotificationSource,
): source is NotificationSchedule => 'template' in source;

export const isSnoozedScheduledNotification = (
  source: NotificationSource,
): source is SnoozedScheduledNotification => 'snoozedUntil' in source;
