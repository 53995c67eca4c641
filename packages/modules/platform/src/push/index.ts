export * from './push';
export type { ArrivingPush, Push, PushLogLevel, PushNotification, PushResult } from './types';
