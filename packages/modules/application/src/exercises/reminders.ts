import { LocalDate, LocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import {
  createNotificationSchedule,
  isNotification,
  isSnoozedScheduledNotification,
  type NotificationSchedule,
} from '@ql/domain/notifications';
import { exerciseSessionSummaryByDaySelector, exercisesSelector } from '@ql/state/exercises';
import type { RootState } from '@ql/state/store';

import { createLocalNotification } from '../notifications/local-notification';
import { typeOfItem, unsupported, type ReminderFactory } from '../notifications/schedule-factory';

const MINUTES_BETWEEN_REMINDERS = 20;

function remindedSession({ id }: NotificationSchedule, state: RootState) {
  const { activeSessionSchedules } = exercisesSelector(state);
  if (!activeSessionSchedules) {
    throw new IllegalStateError('Active session schedules is not loaded to the state');
  }
  const all = [...activeSessionSchedules.values()].flatMap((ofType) => [...ofType.values()]);
  for (const { plan, sessionSchedules, userWantsRepeatNotifications } of all) {
    const place = sessionSchedules.findIndex((each) => each.notificationSchedule?.id === id);
    if (place < 0) continue;
    if (plan)
      return { type: plan.type, number: place + 1, isRepeated: userWantsRepeatNotifications };
    throw new IllegalStateError('The session schedules must be DailyExercisePlanSessionSchedules!');
  }
  throw new IllegalStateError(
    'No exercise session schedule matches the given notification schedule',
  );
}

/** From tomorrow on for a session that is done. */
export const sessionReminders: ReminderFactory = (item, { state, clock, colour }) => {
  if (typeOfItem(item) !== 'ExerciseSession') return undefined;
  if (isNotification(item)) throw unsupported('ExerciseSession OS notification factory', item);
  // Nobody can put one off: it is shown, and this asks whether it may stay.
  const isShown = isSnoozedScheduledNotification(item);
  const reminder = isShown ? item.notificationSchedule : item;
  const { id, frequency, start, when, template } = reminder;
  const { type, number, isRepeated } = remindedSession(reminder, state);
  const today = LocalDate.now(clock);
  const summary = exerciseSessionSummaryByDaySelector(state, type.key, today);
  const isDone = summary !== undefined && summary.completedFullSessions >= number;
  if (isShown && isDone) return [];
  const after = isDone ? today.plusDays(1).atStartOfDay() : LocalDateTime.now(clock);
  return Array.from({ length: isRepeated ? 3 : 1 }, (_, repetition) => {
    const time = when.plusMinutes(repetition * MINUTES_BETWEEN_REMINDERS);
    const notification = createLocalNotification({
      id: `${id}::${time.toString()}`,
      title: 'Exercise session',
      body: `It's time for your ${when.toString()} squeeze!`,
      channelId: 'exercises',
      colour,
      actionURL: template.actionURL,
    });
    const schedule = createNotificationSchedule({
      clock,
      id,
      type: 'ExerciseSession',
      frequency,
      start,
      when: time,
      template,
    });
    return {
      notification: {
        ...notification,
        data: {
          ...notification.data,
          overrideNotificationIdForDisplay: `exercises-${type.key}`,
        },
      },
      schedule: { fireDate: schedule.getNext(after).when, repeatInterval: frequency },
    };
  });
};
