import { LogLevel, OneSignal, type NotificationWillDisplayEvent } from 'react-native-onesignal';

import type { Push, PushLogLevel, PushNotification } from './types';

const POLL_IN_MS = 500;
const POLLS = 20;

const logLevels: Record<PushLogLevel, LogLevel> = {
  None: LogLevel.None,
  Fatal: LogLevel.Fatal,
  Errors: LogLevel.Error,
  Warnings: LogLevel.Warn,
  Info: LogLevel.Info,
  Debug: LogLevel.Debug,
  Verbose: LogLevel.Verbose,
};

/** The service keeps tags with the person: who signs in has none of those set before. */
const tags = new Map<string, string>();

/** The service answers nothing to a change of the person, so its own record is watched. */
async function hasBecome(id: string | undefined): Promise<boolean> {
  for (let poll = 0; poll < POLLS; poll++) {
    if (((await OneSignal.User.getExternalId()) ?? undefined) === id) return true;
    await new Promise((resolve) => setTimeout(resolve, POLL_IN_MS));
  }
  return false;
}

export const push: Push = {
  start({ appId, logLevel }) {
    OneSignal.Debug.setLogLevel(logLevels[logLevel]);
    OneSignal.Debug.setAlertLevel(LogLevel.None);
    OneSignal.initialize(appId);
  },
  // This version of the service takes no hash.
  async setExternalUserId(id) {
    if (id === undefined) {
      OneSignal.logout();
    } else {
      OneSignal.login(id);
      OneSignal.User.addTags(Object.fromEntries(tags));
    }
    return { success: await hasBecome(id) };
  },
  addTags(added) {
    for (const [name, value] of Object.entries(added)) tags.set(name, value);
    OneSignal.User.addTags(added);
  },
  deleteTags(names) {
    for (const name of names) tags.delete(name);
    OneSignal.User.removeTags([...names]);
  },
  // Those of before count even when nobody has them: they would come back with the next person.
  getTags: async () => ({ ...Object.fromEntries(tags), ...(await OneSignal.User.getTags()) }),
  async describe() {
    const { User, Notifications } = OneSignal;
    return {
      userId: await User.getOnesignalId(),
      externalUserId: await User.getExternalId(),
      subscriptionId: await User.pushSubscription.getIdAsync(),
      isSubscribed: await User.pushSubscription.getOptedInAsync(),
      hasPermission: await Notifications.getPermissionAsync(),
      tags: await push.getTags(),
    };
  },
  onOpened(listener) {
    const tell = ({ notification }: { notification: PushNotification }) => listener(notification);
    OneSignal.Notifications.addEventListener('click', tell);
    return () => OneSignal.Notifications.removeEventListener('click', tell);
  },
  onReceivedInFront(listener) {
    const tell = (event: NotificationWillDisplayEvent) =>
      listener({ notification: event.notification, hide: () => event.preventDefault() });
    OneSignal.Notifications.addEventListener('foregroundWillDisplay', tell);
    return () => OneSignal.Notifications.removeEventListener('foregroundWillDisplay', tell);
  },
};
