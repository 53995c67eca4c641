import type {
  Notification,
  NotificationDiagnosticTestResult,
  OSNotification,
} from '@ql/domain/notifications';
import type { LocalNotification, PressAction } from '@ql/platform/notifications';
import type { PushNotification } from '@ql/platform/push';

import { action, asyncAction } from '../kit';

export interface RefreshedNotifications {
  /** Those that are due. */
  readonly Internal: readonly Notification[];
  readonly External: readonly OSNotification[];
}

export const notificationActions = {
  /** True asks for the one retry after a failure. */
  refresh: asyncAction<boolean | void, RefreshedNotifications>('@@app-notification/REFRESH'),
  remove: asyncAction<string, string>('@@app-notifications/REMOVE'),
  startDiagnosticTest: action('@@app-notifications/START_DIAGNOSTIC_TEST'),
  updateDiagnosticTestResult: action<NotificationDiagnosticTestResult>(
    '@@app-notifications/UPDATE_DIAGNOSTIC_TEST_RESULT',
  ),
  externalNotificationDisplayed: action<LocalNotification>(
    '@@app-notifications/EXTERNAL_NOTIFICATION_DISPLAYED',
  ),
  tapped: action<{
    readonly notification: LocalNotification | PushNotification;
    readonly pressAction?: PressAction;
  }>('@@app-notifications/TAPPED'),
  /** Asks whoever owns one of these notifications to bring its content up to date. */
  prepareForNotifications: action<readonly string[]>(
    '@@app-notifications/PREPARE_FOR_NOTIFICATIONS',
  ),
  preparedForNotifications: action<{ readonly source: string; readonly ids: readonly string[] }>(
    '@@app-notifications/PREPARED_FOR_NOTIFICATIONS',
  ),
  receivedInForeground: action<LocalNotification | PushNotification>(
    '@@app-notifications/RECEIVED_IN_FOREGROUND',
  ),
};
