import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { reportThrown } from '@ql/core/reporting';
import { analytics } from '@ql/platform/analytics';
import type { LocalNotification, PressAction } from '@ql/platform/notifications';
import type { PushNotification } from '@ql/platform/push';
import { analyticsActions, type AnalyticsEvent } from '@ql/state/analytics';
import { appInitialisedSelector } from '@ql/state/app-info';

import {
  createAnalyticsEventNameBuilder,
  validatedEventName,
  validatedEventParams,
} from '../analytics';

export interface Tap {
  readonly notification: LocalNotification | PushNotification;
  readonly pressAction?: PressAction | undefined;
}

/** The id of a press on the notification itself, not on a button. */
export const PLAIN_PRESS = 'default';

export const isOneSignalNotification = (
  notification: LocalNotification | PushNotification,
): notification is PushNotification => 'rawPayload' in notification;

function tappedEvent({ notification, pressAction }: Tap): AnalyticsEvent {
  const name = createAnalyticsEventNameBuilder('notifications')('NotificationTapped');
  if (isOneSignalNotification(notification)) {
    const { notificationId, launchURL = null } = notification;
    return {
      name,
      parameters: {
        notification_id: notificationId,
        action_url: launchURL,
        press_action: PLAIN_PRESS,
        notification_type: 'push',
      },
    };
  }
  const { id, data } = notification;
  return {
    name,
    parameters: {
      notification_id: id,
      action_url: data.actionURL ?? null,
      press_action: pressAction?.id ?? PLAIN_PRESS,
      notification_type: 'local',
    },
  };
}

async function tellAnalytics(event: AnalyticsEvent) {
  const store = getGlobalContainer().get(CORE_TYPES.ReduxStore);
  if (appInitialisedSelector(store.getState())) {
    store.dispatch(analyticsActions.logEvent.request(event));
    return;
  }
  // No workflow runs yet.
  const name = validatedEventName(event.name);
  await analytics.logEvent(name, validatedEventParams(name, event.parameters));
}

/** Never fails: what the patient tapped for matters more. */
export const recordTap = (tap: Tap) => tellAnalytics(tappedEvent(tap)).catch(reportThrown);
