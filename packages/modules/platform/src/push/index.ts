export * from './push';
export type { Push, PushLogLevel, PushNotification, PushResult } from './types';
