import type { Behaviours } from '../calls';
import type { Scheduled, Storage } from '../storage';
import type { Host } from './host';

type Notification = Scheduled['notification'];

/** What the application is told of a press. */
export function pressOn({ scheduled, shown }: Storage, id: string, button: string) {
  const notification = scheduled.get(id)?.notification ?? shown.get(id);
  if (!notification) throw new Error(`There is no notification ${id}`);
  scheduled.delete(id);
  shown.set(id, notification);
  return {
    type: button === 'default' ? 1 : 2,
    detail: { notification, pressAction: { id: button } },
  };
}

export function notifications(host: Host): Behaviours {
  const { system, storage, tell, startedBy } = host;
  const launch = startedBy === undefined ? undefined : pressOn(storage, startedBy, 'default');
  let isLaunchTold = system === 'android';
  const cancelScheduled = (ids: readonly string[]) =>
    ids.forEach((id) => storage.scheduled.delete(id));
  const dismiss = (ids: readonly string[]) => ids.forEach((id) => storage.shown.delete(id));
  const settings = () => ({
    authorizationStatus: storage.timesAsked > 0 ? 1 : -1,
    android: { alarm: storage.isChangedByMaker ? 0 : 1 },
  });

  return {
    NotifeeApiModule: {
      getConstants: () => ({ ANDROID_API_LEVEL: 35 }),
      getInitialNotification: () => launch?.detail ?? null,
      /** An iPhone waits for nobody but the first who listens, to whatever it may be. */
      addListener() {
        if (launch && !isLaunchTold) {
          queueMicrotask(() => tell('app.notifee.notification-event', launch));
        }
        isLaunchTold = true;
      },
      requestPermission() {
        storage.timesAsked++;
        // Android opens a window of its own, even if nothing is left to ask.
        if (system === 'android') {
          tell('appStateDidChange', { app_state: 'background' });
          tell('appStateDidChange', { app_state: 'active' });
        }
        return settings();
      },
      getNotificationSettings: settings,
      createTriggerNotification(notification: Notification, trigger: Scheduled['trigger']) {
        if (trigger.timestamp <= Date.now()) throw new Error('A notification must lie ahead');
        storage.scheduled.set(notification.id, { notification, trigger });
      },
      displayNotification: (notification: Notification) =>
        void storage.shown.set(notification.id, notification),
      getTriggerNotifications: () => Array.from(storage.scheduled.values()),
      getTriggerNotificationIds: () => Array.from(storage.scheduled.keys()),
      getDisplayedNotifications: () =>
        Array.from(storage.shown.values(), (notification) => ({ notification })),
      cancelAllNotifications() {
        storage.scheduled.clear();
        storage.shown.clear();
      },
      /** Android's: everything, what is shown, or what is scheduled. */
      cancelAllNotificationsWithIds(ids: readonly string[], kind: 0 | 1 | 2) {
        if (kind !== 1) cancelScheduled(ids);
        if (kind !== 2) dismiss(ids);
      },
      cancelTriggerNotificationsWithIds: cancelScheduled,
      cancelDisplayedNotificationsWithIds: dismiss,
      cancelDisplayedNotification: (id: string) => dismiss([id]),
    },
  };
}
