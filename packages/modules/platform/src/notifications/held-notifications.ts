import { appState } from '../app-state';
import { createListeners } from '../listeners';
import type {
  LocalNotification,
  NotificationEvent,
  Notifications,
  ScheduledNotification,
} from './types';

const days = { daily: 1, weekly: 7 };

interface HeldNotifications extends Notifications {
  limit: number;
  ignoresFirstDate: boolean;
  isPermitted: boolean;
  readonly waiting: Map<string, ScheduledNotification>;
  readonly shown: Map<string, LocalNotification>;
  /** As if the time of a waiting notification had come. */
  readonly deliver: (id: string) => void;
  /** As if the patient had pressed on a shown notification, or on one of its buttons. */
  readonly press: (id: string, actionId?: string) => void;
}

function found<Value>(values: ReadonlyMap<string, Value>, id: string): Value {
  const value = values.get(id);
  if (!value) throw new Error(`There is no notification ${id}`);
  return value;
}

/** Notifications that live as long as the process, with word of every change. */
export function createHeldNotifications(changed = () => {}): HeldNotifications {
  const waiting = new Map<string, ScheduledNotification>();
  const shown = new Map<string, LocalNotification>();
  const foreground = createListeners<NotificationEvent>();
  const background = createListeners<NotificationEvent>();

  const tell = (event: NotificationEvent) =>
    (appState.isInFront() ? foreground : background).tell(event);

  const notifications: HeldNotifications = {
    limit: 50,
    ignoresFirstDate: false,
    isPermitted: true,
    waiting,
    shown,
    deliver(id) {
      const { notification, trigger } = found(waiting, id);
      waiting.delete(id);
      if (trigger.repeats) {
        const date = new Date(trigger.timestamp);
        date.setDate(date.getDate() + days[trigger.repeats]);
        waiting.set(id, { notification, trigger: { ...trigger, timestamp: date.getTime() } });
      }
      shown.set(id, notification);
      changed();
      tell({ type: 'delivered', notification });
    },
    press(id, actionId = 'default') {
      const notification = found(shown, id);
      if (actionId === 'default') shown.delete(id);
      changed();
      tell({ type: 'pressed', notification, pressAction: { id: actionId } });
    },
    askPermission: async () => notifications.isPermitted,
    async createChannel() {},
    async setCategories() {},
    async schedule(notification, trigger) {
      if (trigger.timestamp <= Date.now()) throw new Error(`${notification.id} comes too late`);
      waiting.set(notification.id, { notification, trigger });
      changed();
    },
    scheduled: async () => [...waiting.values()],
    async cancel(ids) {
      for (const id of ids) waiting.delete(id);
      changed();
    },
    displayed: async () => [...shown.values()],
    async dismiss(id) {
      shown.delete(id);
      changed();
    },
    async clear() {
      waiting.clear();
      shown.clear();
      changed();
    },
    onBackgroundEvent: background.add,
    onForegroundEvent: foreground.add,
    launchedBy: async () => undefined,
    isBatteryOptimised: async () => false,
    powerManager: async () => ({}),
    settings: async () => ({
      areAlarmsAllowed: false,
      told: { isPermitted: notifications.isPermitted },
    }),
    async openSettings(page) {
      throw new Error(`There are no settings for ${page} here`);
    },
  };
  return notifications;
}
