import { CORE_TYPES, getGlobalContainer, boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { reportThrown } from '@ql/core/reporting';
import { waitForDatabase } from '@ql/persistence/database';
import { notifications, type NotificationEvent } from '@ql/platform/notifications';
import { push, type ArrivingPush, type PushNotification } from '@ql/platform/push';
import { notificationActions } from '@ql/state/notifications';

import { waitForHomeScreen } from '../links';
import { handleNotificationCustomAction } from './custom-actions';
import { warnIfNotificationDeliveredAtWrongTime } from './delivery-time';
import { snoozeButton } from './local-notification';
import { PLAIN_PRESS, type Tap } from './taps';

// The console gets ids and types only: titles, texts and links may tell of a person's health.

const SAME_TAP_WITHIN_MS = 60_000;

const store = () => getGlobalContainer().get(CORE_TYPES.ReduxStore);

const isSnooze = ({ pressAction }: NotificationEvent) => pressAction?.id === snoozeButton.id;

const lastTaps = new Map<string, number>();

/** Android tells the tap that starts the application twice: as an event, and as what started it. */
function isToldAgain({ notification, pressAction }: NotificationEvent): boolean {
  const tap = `${notification.id} ${pressAction?.id ?? PLAIN_PRESS}`;
  const now = boundClock().millis();
  const before = lastTaps.get(tap);
  lastTaps.set(tap, now);
  return before !== undefined && now - before < SAME_TAP_WITHIN_MS;
}

async function tellTapped(tap: Tap) {
  await waitForHomeScreen();
  store().dispatch(notificationActions.tapped(tap));
}

async function handlePress(event: NotificationEvent) {
  const { notification, pressAction } = event;
  if (pressAction && isSnooze(event)) {
    await waitForDatabase();
    await handleNotificationCustomAction(notification, pressAction);
  } else if (!isToldAgain(event)) {
    await tellTapped({ notification, pressAction });
  }
}

async function handleDelivery({ notification }: NotificationEvent, isInFront: boolean) {
  const whenReceived = LocalDateTime.now(boundClock());
  await waitForDatabase();
  await warnIfNotificationDeliveredAtWrongTime(notification, whenReceived);
  if (isInFront) {
    await waitForHomeScreen();
    store().dispatch(notificationActions.receivedInForeground(notification));
  }
  store().dispatch(notificationActions.externalNotificationDisplayed(notification));
}

async function handleEvent(event: NotificationEvent, isInFront: boolean) {
  console.log(`🛎 Notification ${event.notification.id} ${event.type}`);
  try {
    if (event.type === 'pressed') await handlePress(event);
    else await handleDelivery(event, isInFront);
  } catch (error) {
    reportThrown(error);
  }
}

export function subscribeToBackgroundEvents() {
  notifications.onBackgroundEvent((event) => handleEvent(event, false));
}

/** From the first stage on: an iPhone tells the press that started the application only then. */
export function subscribeToForegroundEvents() {
  notifications.onForegroundEvent((event) => void handleEvent(event, true));
}

let isLaunchHandled = false;

export async function handleInitialNotification() {
  if (isLaunchHandled) return;
  try {
    const launch = await notifications.launchedBy();
    isLaunchHandled = true;
    // What is told may be hours old, and a reminder must not be put off again.
    if (launch && !isSnooze(launch)) await handlePress(launch);
  } catch (error) {
    reportThrown(error);
  }
}

export function oneSignalNotificationOpenedHandler(notification: PushNotification) {
  console.log(`🛎 📶 OneSignal notification opened: ${notification.notificationId}`);
  tellTapped({ notification }).catch(reportThrown);
}

const pushesInFront = new Set<string>();

function oneSignalForegroundEventHandler({ notification, hide }: ArrivingPush) {
  const { notificationId } = notification;
  if (pushesInFront.has(notificationId)) {
    hide();
    return;
  }
  pushesInFront.add(notificationId);
  console.log(`🛎 📨 Incoming OneSignal push notification (foreground): ${notificationId}`);
  store().dispatch(notificationActions.receivedInForeground(notification));
}

/** Answers with what ends it. */
export const subscribeToOneSignalForegroundEvents = () =>
  push.onReceivedInFront(oneSignalForegroundEventHandler);
