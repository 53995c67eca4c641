import { COMMON_TYPES, CORE_TYPES, NOTIFICATION_TYPES, type Container } from '@ql/core/container';
import type { NotificationSource, OSNotification } from '@ql/domain/notifications';
import { notifications, type NotificationButtons } from '@ql/platform/notifications';

import { snoozeOnlyButtons } from './local-notification';
import { reminders } from './reminders';
import { createNoticeRemovalHandler } from './removal';

export type AndroidNotificationChannelCreator = () => Promise<void>;

/** What the operating system is to show of an item, or nothing for an item of another feature. */
export type OSNotificationFactory = (
  item: NotificationSource,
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

interface Colours {
  readonly iconColor: string;
  readonly ledColor: string;
}

export function createNotificationBindings(
  container: Container,
  { iconColor, ledColor }: Colours,
  channelCreators: readonly AndroidNotificationChannelCreator[],
  factories: readonly OSNotificationFactory[],
  categories: readonly NotificationButtons[],
) {
  const {
    AndroidNotificationChannelCreators,
    OSNotificationFactories,
    IOSNotificationCategory,
    NotificationRemovalHandlers,
  } = NOTIFICATION_TYPES;
  const clock = container.get(COMMON_TYPES.Clock);
  const database = container.get(CORE_TYPES.Database);
  const store = container.get(CORE_TYPES.ReduxStore);
  const { moduleFlags } = container.get(COMMON_TYPES.BuildConfiguration);

  for (const { flag, channel, factory } of reminders) {
    if (flag && !moduleFlags[flag]) continue;
    container.bind(AndroidNotificationChannelCreators, () =>
      notifications.createChannel({ ...channel, lightColour: ledColor }),
    );
    if (!factory) continue;
    container.bind(OSNotificationFactories, (item) =>
      factory(item, { state: store.getState(), clock, database, colour: iconColor }),
    );
  }
  container.bind(NotificationRemovalHandlers, createNoticeRemovalHandler(database));
  container.bind(IOSNotificationCategory, snoozeOnlyButtons);

  for (const create of channelCreators) container.bind(AndroidNotificationChannelCreators, create);
  for (const factory of factories) container.bind(OSNotificationFactories, factory);
  for (const category of categories) container.bind(IOSNotificationCategory, category);
}
