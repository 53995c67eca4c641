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

type Listener = (notification: PushNotification) => void;

export interface Push {
  readonly start: (settings: { readonly appId: string; readonly logLevel: PushLogLevel }) => void;
  /** Binds this device to a person, or to nobody. */
  readonly setExternalUserId: (id: string | undefined, hash?: string) => Promise<PushResult>;
  readonly addTags: (tags: Readonly<Record<string, string>>) => void;
  readonly deleteTags: (names: readonly string[]) => void;
  readonly getTags: () => Promise<Readonly<Record<string, string>>>;
  /** Both answer with what ends the listening. */
  readonly onOpened: (listener: Listener) => () => void;
  /** Hears of a push that arrives while the application is in front, just before it is shown. */
  readonly onReceivedInFront: (listener: Listener) => () => void;
}
