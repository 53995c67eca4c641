import { NOTIFICATION_TYPES, type Container } from '@ql/core/container';
import type {
  Notification,
  NotificationSchedule,
  OSNotification,
  SnoozedScheduledNotification,
} from '@ql/domain/notifications';
import type { NotificationButtons } from '@ql/platform/notifications';

export type AndroidNotificationChannelCreator = () => Promise<void>;

/** What the operating system is to show of an item, or nothing for an item of another feature. */
export type OSNotificationFactory = (
  item: Notification | NotificationSchedule | SnoozedScheduledNotification,
) => readonly OSNotification[] | undefined;

/** Says whether the notification was its own, and is removed now. */
export type NotificationRemovalHandler = (notificationId: string) => boolean;

declare module '@ql/core/container' {
  interface Bindings {
    AndroidNotificationChannelCreators: AndroidNotificationChannelCreator;
    OSNotificationFactories: OSNotificationFactory;
    NotificationRemovalHandlers: NotificationRemovalHandler;
    IOSNotificationCategory: NotificationButtons;
  }
}

export function createNotificationBindings(
  container: Container,
  channelCreators: readonly AndroidNotificationChannelCreator[],
  factories: readonly OSNotificationFactory[],
  categories: readonly NotificationButtons[],
) {
  const { AndroidNotificationChannelCreators, OSNotificationFactories, IOSNotificationCategory } =
    NOTIFICATION_TYPES;
  for (const create of channelCreators) container.bind(AndroidNotificationChannelCreators, create);
  for (const factory of factories) container.bind(OSNotificationFactories, factory);
  for (const category of categories) container.bind(IOSNotificationCategory, category);
}
