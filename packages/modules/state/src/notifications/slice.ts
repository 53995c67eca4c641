import type { Notification, NotificationDiagnosticTestResult } from '@ql/domain/notifications';

import { oldestFirst, reducer, without } from '../kit';
import { notificationActions } from './actions';

export interface NotificationState {
  /** Those inside the application that were due at the last refresh, the oldest first. */
  readonly notifications: readonly Notification[];
  /** Absent until the troubleshooter runs. */
  readonly notificationDiagnosticTestResult?: NotificationDiagnosticTestResult;
}

const initial: NotificationState = { notifications: [] };

export const notificationsReducer = reducer<NotificationState>(initial, (when) => {
  when(notificationActions.refresh.success, (slice, { Internal }) => ({
    ...slice,
    notifications: oldestFirst(Internal, ({ when: isDue }) => isDue),
  }));
  when(notificationActions.remove.success, (slice, removedId) => ({
    ...slice,
    notifications: without(slice.notifications, ({ id }) => id === removedId),
  }));
  when(notificationActions.startDiagnosticTest, (slice) => ({
    ...slice,
    notificationDiagnosticTestResult: {},
  }));
  when(notificationActions.updateDiagnosticTestResult, (slice, result) => ({
    ...slice,
    notificationDiagnosticTestResult: { ...slice.notificationDiagnosticTestResult, ...result },
  }));
});
