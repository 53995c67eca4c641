import type { LocalTime } from '@ql/core/dates';

import type { NotificationSchedule } from '../notifications';
import type { DiaryType } from './diary';

/** A diary type's reminders. Their times outlive its diaries. */
export interface DiaryNotificationSchedules {
  readonly id: string;
  readonly type: DiaryType;
  readonly schedules: readonly DiaryNotificationSchedule[];
}

export interface DiaryNotificationSchedule {
  readonly id: string;
  readonly when: LocalTime;
  /** Absent while no diary of the type is kept. */
  readonly notificationSchedule?: NotificationSchedule;
}
