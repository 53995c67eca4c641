export interface NotificationButton {
  readonly id: string;
  readonly title: string;
  /** Whether a press brings the application to the front. */
  readonly opensApp: boolean;
}

/** iOS finds buttons under the id of a category that was set before; others take them as they are. */
export interface NotificationButtons {
  readonly categoryId: string;
  readonly actions: readonly NotificationButton[];
}

export interface LocalNotification {
  readonly id: string;
  readonly title: string;
  readonly body: string;
  readonly data: Readonly<Record<string, string>>;
  readonly channelId: string;
  readonly colour: string;
  readonly buttons?: NotificationButtons | undefined;
  /** Comes through whatever keeps iPhones silent, if the system allows it. */
  readonly isCritical?: boolean;
}

/** The ways of Android's alarm service. */
export type Alarm =
  | 'SET'
  | 'SET_AND_ALLOW_WHILE_IDLE'
  | 'SET_EXACT'
  | 'SET_EXACT_AND_ALLOW_WHILE_IDLE'
  | 'SET_ALARM_CLOCK';

export interface Trigger {
  /** In milliseconds since 1970. */
  readonly timestamp: number;
  readonly repeats?: 'daily' | 'weekly' | undefined;
  /** Without one it is as exact as the patient lets it be. */
  readonly alarm?: Alarm | undefined;
}

export interface ScheduledNotification {
  readonly notification: LocalNotification;
  readonly trigger: Trigger;
}

export interface PressAction {
  /** "default" for a press on the notification itself. */
  readonly id: string;
}

export interface NotificationEvent {
  readonly type: 'delivered' | 'pressed';
  readonly notification: LocalNotification;
  readonly pressAction?: PressAction | undefined;
}

export interface NotificationChannel {
  readonly id: string;
  readonly name: string;
  readonly description: string;
  readonly lightColour: string;
}

/** Pages of Android's settings. */
export type NotificationSettingsPage = 'notifications' | 'battery' | 'power manager' | 'alarms';

export interface NotificationSettings {
  readonly areAlarmsAllowed: boolean;
  /** All that the system tells. */
  readonly told: object;
}

export interface Notifications {
  /** The most notifications that the system keeps scheduled. */
  readonly limit: number;
  /** Whether a repeated notification comes at its next time of day, however late its first date is. */
  readonly ignoresFirstDate: boolean;
  readonly askPermission: () => Promise<boolean>;
  /** Does nothing where there are no channels. */
  readonly createChannel: (channel: NotificationChannel) => Promise<void>;
  /** Replaces all categories of before; does nothing where there are none. */
  readonly setCategories: (categories: readonly NotificationButtons[]) => Promise<void>;
  /** Replaces a scheduled notification with the same id; refuses a time that has passed. */
  readonly schedule: (notification: LocalNotification, trigger: Trigger) => Promise<void>;
  readonly scheduled: () => Promise<readonly ScheduledNotification[]>;
  /** Takes scheduled notifications back; shown ones stay. */
  readonly cancel: (ids: readonly string[]) => Promise<void>;
  /** What the phone shows at the moment, pushes too. */
  readonly displayed: () => Promise<readonly LocalNotification[]>;
  /** Takes a shown notification away. */
  readonly dismiss: (id: string) => Promise<void>;
  /** Takes away what is scheduled and what is shown. */
  readonly clear: () => Promise<void>;
  /** To be called first of all: the system may start the application for such an event alone. */
  readonly onBackgroundEvent: (listener: (event: NotificationEvent) => Promise<void>) => void;
  readonly onForegroundEvent: (listener: (event: NotificationEvent) => void) => void;
  /** The pressed notification that started the application, where no event tells of it. */
  readonly launchedBy: () => Promise<NotificationEvent | undefined>;
  readonly isBatteryOptimised: () => Promise<boolean>;
  /** What the maker of the phone does to applications in the background, for the log. */
  readonly powerManager: () => Promise<object>;
  readonly settings: () => Promise<NotificationSettings>;
  /** Rejects where there is no such page. */
  readonly openSettings: (page: NotificationSettingsPage) => Promise<void>;
}
