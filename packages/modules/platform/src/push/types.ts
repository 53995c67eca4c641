export type PushLogLevel = 'None' | 'Fatal' | 'Errors' | 'Warnings' | 'Info' | 'Debug' | 'Verbose';

export interface PushNotification {
  readonly notificationId: string;
  readonly title?: string;
  readonly body: string;
  readonly launchURL?: string;
  /** Only pushes have it, which tells them apart from local notifications. */
  readonly rawPayload: object;
}

export interface PushResult {
  readonly success: boolean;
}

export interface ArrivingPush {
  readonly notification: PushNotification;
  /** Keeps it from being shown. Later than in the listener's first moment it does nothing. */
  readonly hide: () => void;
}

export interface Push {
  readonly start: (settings: { readonly appId: string; readonly logLevel: PushLogLevel }) => void;
  /** Binds this device to a person, or to nobody. */
  readonly setExternalUserId: (id: string | undefined, hash?: string) => Promise<PushResult>;
  readonly addTags: (tags: Readonly<Record<string, string>>) => void;
  readonly deleteTags: (names: readonly string[]) => void;
  readonly getTags: () => Promise<Readonly<Record<string, string>>>;
  /** What the service holds of this device, for developers. */
  readonly describe: () => Promise<object>;
  /** Both answer with what ends the listening. */
  readonly onOpened: (listener: (notification: PushNotification) => void) => () => void;
  /** Hears of a push that arrives while the application is in front, just before it is shown. */
  readonly onReceivedInFront: (listener: (push: ArrivingPush) => void) => () => void;
}
