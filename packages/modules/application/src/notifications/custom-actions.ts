import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { reportError, reportThrown } from '@ql/core/reporting';
import { oneAtATime } from '@ql/core/timing';
import {
  StoredNotificationSchedule,
  StoredSnoozedScheduledNotification,
} from '@ql/persistence/notifications';
import { appState } from '@ql/platform/app-state';
import {
  notifications,
  type LocalNotification,
  type PressAction,
  type Trigger,
} from '@ql/platform/notifications';
import { appInitialisedSelector } from '@ql/state/app-info';
import { linkingActions } from '@ql/state/links';
import { notificationActions } from '@ql/state/notifications';

import { dueAt, scheduleIdOf, toTimestamp } from './delivery-time';
import { amendScheduleButton, createCustomActionLinkKey, snoozeButton } from './local-notification';
import { recordTap } from './taps';

async function makeRoom() {
  const held = await notifications.scheduled();
  if (held.length < notifications.limit) return;
  const last = held.reduce((a, b) => (b.trigger.timestamp > a.trigger.timestamp ? b : a));
  await notifications.cancel([last.notification.id]);
}

const scheduleANewTriggerNotification = oneAtATime(
  async (notification: LocalNotification, trigger: Trigger) => {
    await makeRoom();
    await notifications.schedule(notification, trigger);
  },
);

async function snooze(notification: LocalNotification) {
  const container = getGlobalContainer();
  const clock = container.get(COMMON_TYPES.Clock);
  const database = container.get(CORE_TYPES.Database);
  const store = container.get(CORE_TYPES.ReduxStore);

  const scheduleId = scheduleIdOf(notification);
  const schedule = database.object(StoredNotificationSchedule, scheduleId);
  if (!schedule) {
    console.log(`⏰ The schedule of notification ${notification.id} has been removed`);
    return;
  }
  const until = LocalDateTime.now(clock).plusHours(1);
  const id = `${scheduleId}::snoozed::${until.toString()}`;
  const snoozed = { id, snoozedUntil: until.toString(), notificationSchedule: schedule };
  database.write(() => database.create(StoredSnoozedScheduledNotification, snoozed, 'update'));

  if (appInitialisedSelector(store.getState()) && appState.isInFront()) {
    store.dispatch(notificationActions.refresh.request());
  } else {
    const timestamp = toTimestamp(until, clock);
    await scheduleANewTriggerNotification(dueAt(until, { ...notification, id }), { timestamp });
  }
  console.log(
    `⏰ Notification ${notification.id} snoozed until ${until.atZone(clock.zone()).toInstant().toString()}`,
  );
}

function amendSchedule({ data }: LocalNotification) {
  const key = createCustomActionLinkKey(amendScheduleButton.id);
  const link = data[key];
  if (link) {
    getGlobalContainer().get(CORE_TYPES.ReduxStore).dispatch(linkingActions.open.request(link));
  } else {
    const problem = `Action link was not found in notification data with key: ${key}`;
    reportError(new IllegalArgumentError(problem));
  }
}

const beingHandled = new Set<string>();

/** A press on one of the buttons. Nothing around it that fails may cost the patient the action. */
export async function handleNotificationCustomAction(
  notification: LocalNotification,
  pressAction: PressAction,
) {
  const { id } = notification;
  if (beingHandled.has(id)) {
    console.log(`An action of notification ${id} is being handled already`);
    return;
  }
  beingHandled.add(id);
  try {
    await notifications.dismiss(id).catch(reportThrown);
    await recordTap({ notification, pressAction });
    if (pressAction.id === snoozeButton.id) await snooze(notification);
    if (pressAction.id === amendScheduleButton.id) amendSchedule(notification);
  } finally {
    beingHandled.delete(id);
  }
}
