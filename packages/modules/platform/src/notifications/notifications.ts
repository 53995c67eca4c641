import notifyKit, {
  AndroidImportance,
  AndroidNotificationSetting,
  AndroidVisibility,
  AuthorizationStatus,
  EventType,
  type Event,
} from 'react-native-notify-kit';
import { Platform } from 'react-native';

import { fromNative, fromNativeTrigger, toNative, toNativeTrigger } from './native-notification';
import type { NotificationEvent, Notifications } from './types';

const isIOS = Platform.OS === 'ios';

const settingsPages = {
  notifications: () => notifyKit.openNotificationSettings(),
  battery: () => notifyKit.openBatteryOptimizationSettings(),
  'power manager': () => notifyKit.openPowerManagerSettings(),
  alarms: () => notifyKit.openAlarmPermissionSettings(),
};

const eventTypes: Partial<Record<EventType, NotificationEvent['type']>> = {
  [EventType.DELIVERED]: 'delivered',
  [EventType.PRESS]: 'pressed',
  [EventType.ACTION_PRESS]: 'pressed',
};

const isPermitted = async () => {
  const { authorizationStatus } = await notifyKit.getNotificationSettings();
  return authorizationStatus >= AuthorizationStatus.AUTHORIZED;
};

let question: Promise<unknown> | undefined;

/** Pushes have a service of their own. */
function eventOf({ type, detail }: Event): NotificationEvent | undefined {
  const { notification, pressAction } = detail;
  const known = eventTypes[type];
  if (!known || !notification || notification.remote) return undefined;
  return { type: known, notification: fromNative(notification), pressAction };
}

export const notifications: Notifications = {
  limit: isIOS ? 64 : 50,
  ignoresFirstDate: isIOS,
  async askPermission() {
    if (await isPermitted()) return true;
    // Android puts the application away for each question, and may ask again at once after a no.
    await (question ??= notifyKit.requestPermission());
    return isPermitted();
  },
  async createChannel({ id, name, description, lightColour }) {
    await notifyKit.createChannel({
      id,
      name,
      description,
      importance: AndroidImportance.HIGH,
      visibility: AndroidVisibility.PRIVATE,
      lights: true,
      lightColor: lightColour,
      sound: 'default',
    });
  },
  setCategories: (categories) =>
    notifyKit.setNotificationCategories(
      categories.map(({ categoryId, actions }) => ({
        id: categoryId,
        actions: actions.map(({ id, title, opensApp }) => ({ id, title, foreground: opensApp })),
      })),
    ),
  async schedule(notification, trigger) {
    await notifyKit.createTriggerNotification(toNative(notification), toNativeTrigger(trigger));
  },
  async scheduled() {
    const held = await notifyKit.getTriggerNotifications();
    return held.map(({ notification, trigger }) => ({
      notification: fromNative(notification),
      trigger: fromNativeTrigger(trigger),
    }));
  },
  cancel: (ids) => notifyKit.cancelTriggerNotifications([...ids]),
  async displayed() {
    const shown = await notifyKit.getDisplayedNotifications();
    return shown.map(({ notification }) => fromNative(notification));
  },
  dismiss: (id) => notifyKit.cancelDisplayedNotification(id),
  clear: () => notifyKit.cancelAllNotifications(),
  onBackgroundEvent(listener) {
    // Else both libraries answer to a push.
    void notifyKit.setNotificationConfig({ ios: { handleRemoteNotifications: false } });
    notifyKit.onBackgroundEvent(async (native) => {
      const event = eventOf(native);
      if (event) await listener(event);
    });
  },
  onForegroundEvent: (listener) =>
    notifyKit.onForegroundEvent((native) => {
      const event = eventOf(native);
      if (event) listener(event);
    }),
  async launchedBy() {
    if (isIOS || Number(Platform.Version) < 31) return undefined;
    const launch = await notifyKit.getInitialNotification();
    return launch
      ? {
          type: 'pressed',
          notification: fromNative(launch.notification),
          pressAction: launch.pressAction,
        }
      : undefined;
  },
  isBatteryOptimised: () => notifyKit.isBatteryOptimizationEnabled(),
  powerManager: () => notifyKit.getPowerManagerInfo(),
  async settings() {
    const told = await notifyKit.getNotificationSettings();
    return { areAlarmsAllowed: told.android.alarm === AndroidNotificationSetting.ENABLED, told };
  },
  openSettings: (page) => settingsPages[page](),
};
