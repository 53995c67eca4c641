import type { LocalDateTime, Period } from '@ql/core/dates';
import type { LocalNotification } from '@ql/platform/notifications';

/** What the operating system is to show, and when. */
export interface OSNotification {
  readonly notification: LocalNotification;
  readonly schedule: { readonly fireDate: LocalDateTime; readonly repeatInterval?: Period };
}

/** Whether the maker of the device is known to hold notifications back. */
export const DeviceIssuesStatus = {
  KnownGood: 'KnownGood',
  KnownBad: 'KnownBad',
  Unknown: 'Unknown',
} as const;
export type DeviceIssuesStatus = keyof typeof DeviceIssuesStatus;

/** Each step of the troubleshooter adds its field; the last one ends the test. */
export interface NotificationDiagnosticTestResult {
  readonly externalNotificationsScheduled?: boolean;
  readonly hasPermission?: boolean;
  readonly testNotificationReceived?: boolean;
  readonly deviceIssuesStatus?: DeviceIssuesStatus;
}
