import {
  AlarmType,
  AndroidImportance,
  AndroidStyle,
  RepeatFrequency,
  TriggerType,
  type Notification,
  type Trigger as NativeTrigger,
} from 'react-native-notify-kit';

import largeIcon from './large-icon.png';
import type { LocalNotification, Trigger } from './types';

const frequencies = { daily: RepeatFrequency.DAILY, weekly: RepeatFrequency.WEEKLY };

export function toNative(notification: LocalNotification): Notification {
  const { id, title, body, data, channelId, colour, buttons, isCritical } = notification;
  return {
    id,
    title,
    body,
    data,
    android: {
      channelId,
      ...(colour && { color: colour }),
      ...(isCritical && { importance: AndroidImportance.HIGH }),
      smallIcon: 'ic_notification',
      largeIcon,
      autoCancel: true,
      sound: 'default',
      style: { type: AndroidStyle.BIGTEXT, text: body },
      pressAction: { id: 'default' },
      actions: buttons?.actions.map((button) => ({
        title: button.title,
        pressAction: { id: button.id, ...(button.opensApp && { launchActivity: 'default' }) },
      })),
    },
    ios: {
      sound: 'default',
      ...(buttons && { categoryId: buttons.categoryId }),
      ...(isCritical && { interruptionLevel: 'critical' }),
    },
  };
}

const isText = (entry: [string, unknown]): entry is [string, string] =>
  typeof entry[1] === 'string';

export function fromNative(native: Notification): LocalNotification {
  const { id = '', title = '', body = '', data = {}, android, ios } = native;
  const actions = android?.actions?.map((action) => ({
    id: action.pressAction.id,
    title: action.title,
    opensApp: !!action.pressAction.launchActivity,
  }));
  const hasButtons = actions?.length || ios?.categoryId;
  return {
    id,
    title,
    body,
    data: Object.fromEntries(Object.entries(data).filter(isText)),
    channelId: android?.channelId ?? '',
    colour: String(android?.color ?? ''),
    buttons: hasButtons ? { categoryId: ios?.categoryId ?? '', actions: actions ?? [] } : undefined,
  };
}

export const toNativeTrigger = ({ timestamp, repeats, alarm }: Trigger): NativeTrigger => ({
  type: TriggerType.TIMESTAMP,
  timestamp,
  ...(repeats && { repeatFrequency: frequencies[repeats] }),
  ...(alarm && { alarmManager: { type: AlarmType[alarm] } }),
});

export function fromNativeTrigger(native: NativeTrigger): Trigger {
  if (native.type !== TriggerType.TIMESTAMP) throw new Error('Only times are scheduled here');
  const { timestamp, repeatFrequency } = native;
  if (repeatFrequency === RepeatFrequency.DAILY) return { timestamp, repeats: 'daily' };
  if (repeatFrequency === RepeatFrequency.WEEKLY) return { timestamp, repeats: 'weekly' };
  return { timestamp };
}
