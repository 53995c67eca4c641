import type { Clock } from '@ql/core/dates';
import { LocalDate } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { createNotificationSchedule, weekdayReminders } from '@ql/domain/notifications';
import {
  type TrackingDiary,
  type TrackingDiaryType,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import type { Database } from '@ql/persistence/database';
import { entriesBetween, StoredTrackingDiary } from '@ql/persistence/tracking-diaries';
import { random } from '@ql/platform/random';
import type { RootState } from '@ql/state/store';

import { snoozeOnlyButtons } from '../notifications/local-notification';
import { removeNotificationSchedule } from '../notifications/remove-schedule';
import { scheduleFactory } from '../notifications/schedule-factory';

export const remindersOf = (
  { plannedDays, plannedTime, effectiveFrom }: WeeklyTrackingPlan,
  { key }: TrackingDiaryType,
  clock: Clock,
) =>
  weekdayReminders(plannedDays, effectiveFrom, LocalDate.now(clock)).map((days) =>
    createNotificationSchedule({
      ...days,
      clock,
      id: random.uuid(),
      type: 'TrackingDiary',
      when: plannedTime,
      template: {
        route: 'External',
        actionURL: `tracking-diaries/${key}/view`,
        userDismissible: true,
      },
    }),
  );

function withReminders(diary: TrackingDiary, clock: Clock): TrackingDiary {
  const plans = diary.plans.map((plan, place) => {
    if (place > 0) return { ...plan, notificationSchedules: [] };
    if (plan.notificationSchedules.length > 0) return plan;
    return { ...plan, notificationSchedules: remindersOf(plan, diary.type, clock) };
  });
  return { ...diary, plans };
}

const remindersIn = ({ plans }: Pick<StoredTrackingDiary, 'plans'>) =>
  plans.flatMap(({ notificationSchedules }) => notificationSchedules);

/**
 * Takes part in a write of the caller's. Only the current plan reminds: what reminded of the one
 * before goes with the same change.
 */
export function storeDiary(database: Database, clock: Clock, changed: TrackingDiary) {
  const diary = withReminders(changed, clock);
  const values = StoredTrackingDiary.from(diary);
  const before = database.object(StoredTrackingDiary, diary.id);
  const kept = new Set(remindersIn(values).map(({ id }) => id));
  for (const reminder of before ? remindersIn(before) : []) {
    if (!kept.has(reminder.id)) removeNotificationSchedule(database, reminder);
  }
  database.create(StoredTrackingDiary, values, 'update');
  return diary;
}

/** The ids of all reminders that the phone is to show. */
export const idsOfReminders = (database: Database): readonly string[] =>
  database
    .objects(StoredTrackingDiary)
    .flatMap(remindersIn)
    .map(({ id }) => id);

function remindingDiary(id: string, { trackingDiaries }: RootState) {
  if (!trackingDiaries.active) throw new IllegalStateError('No active tracking diaries in state');
  const diary = [...trackingDiaries.active.values()].find(({ plans: [current] }) =>
    current?.notificationSchedules.some((reminder) => reminder.id === id),
  );
  if (diary) return diary;
  throw new IllegalStateError(`Tracking diary could not be found for schedule with id ${id}`);
}

/** The database is asked: of most days the state has no entries. */
function isAnswered(day: LocalDate, database: Database): boolean {
  const rows = entriesBetween(database, day, day.plusDays(1));
  const entries = readable(rows, (row) => row.toDomainObject());
  return entries.some(
    ({ type, removed, revisions: [{ when }] }) =>
      type.answersPlan && !removed && when.toLocalDate().equals(day),
  );
}

export const trackingDiaryReminders = scheduleFactory({
  type: 'TrackingDiary',
  name: 'Tracking Diary OS notification factory',
  channelId: 'tracking-diaries',
  describe({ id }, state) {
    const { name } = remindingDiary(id, state).type;
    return {
      title: name,
      body: `Have you updated your ${name}?`,
      buttons: snoozeOnlyButtons,
    };
  },
  isOffered: ({ id }, state, { trackingDiaries }) =>
    trackingDiaries.includes(remindingDiary(id, state).type.key),
  isDone: (_, when, _state, database) => isAnswered(when.toLocalDate(), database),
});
