import type { Clock, LocalDate, LocalTime, Period } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';
import { createNotificationSchedule } from '@ql/domain/notifications';
import { StoredNotificationSchedule } from '@ql/persistence/notifications';
import { goalsActions } from '@ql/state/goals';
import { notificationActions } from '@ql/state/notifications';
import { put } from 'typed-redux-saga';

import { snoozeOnlyButtons } from '../notifications/local-notification';
import { removeNotificationSchedule } from '../notifications/remove-schedule';
import { scheduleFactory } from '../notifications/schedule-factory';
import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation } from '../workflows';
import { goalsEvent } from './analytics';

/** One reminder for all goals. */
const goalsNotificationScheduleId = 'GOALS';

export const createGoalReminderNotificationSchedule = (
  frequency: Period,
  start: LocalDate,
  when: LocalTime,
  clock: Clock,
) =>
  createNotificationSchedule({
    clock,
    id: goalsNotificationScheduleId,
    type: 'Goal',
    frequency,
    start,
    when,
    template: { route: 'External', actionURL: 'goals/list', userDismissible: true },
  });

export const goalReminders = scheduleFactory({
  type: 'Goal',
  name: 'Goals OS Notification factory',
  channelId: 'goals',
  describe: () => ({
    title: 'Goals',
    body: 'Have you updated your goal progress recently?',
    buttons: snoozeOnlyButtons,
  }),
});

/** Keeps when the patient wants to be reminded. */
export function* followGoalReminder({ database, clock }: SagaDependencies) {
  const storedSchedule = () =>
    database.object(StoredNotificationSchedule, goalsNotificationScheduleId);

  yield* answer(goalsActions.updateNotificationSchedule, 'latest', function* (schedule) {
    const before = storedSchedule();
    if (!before && !schedule) return undefined;
    database.write(() => {
      if (before) removeNotificationSchedule(database, before);
      if (schedule) {
        const row = StoredNotificationSchedule.from(schedule);
        database.create(StoredNotificationSchedule, row);
      }
    });
    yield* put(goalsEvent('RemindersChanged'));
    yield* put(notificationActions.refresh.request());
    return schedule;
  });

  yield* answerPreparation(
    'GoalsFrontendSaga',
    (ids) => ids.filter((id) => id === goalsNotificationScheduleId),
    function* () {
      const schedule = ifReadable(storedSchedule(), (row) => row.toDomainObject(clock));
      if (schedule) yield* put(goalsActions.loadNotificationSchedule(schedule));
    },
  );
}
