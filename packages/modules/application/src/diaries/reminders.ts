import { LocalDate, LocalTime, Period, type Clock, type LocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { ifReadable } from '@ql/core/reporting';
import { dayNumber, describeDay, diaryType, type DiaryType } from '@ql/domain/diaries';
import {
  createNotificationSchedule,
  isNotification,
  isSnoozedScheduledNotification,
  type NotificationSchedule,
  type OSNotification,
} from '@ql/domain/notifications';
import type { Database } from '@ql/persistence/database';
import { StoredDiary, StoredDiaryNotificationSchedules } from '@ql/persistence/diaries';
import { notifications } from '@ql/platform/notifications';
import { random } from '@ql/platform/random';

import { isDamagedSchedule } from '../notifications/damaged-schedule';
import { createLocalNotification, snoozeOnlyButtons } from '../notifications/local-notification';
import { removeNotificationSchedule } from '../notifications/remove-schedule';
import { typeOfItem, unsupported, type ReminderFactory } from '../notifications/schedule-factory';

const firstTime = LocalTime.of(9, 15);

function storedReminders(database: Database, { key }: DiaryType) {
  const [reminders, ...others] = database.objects(StoredDiaryNotificationSchedules, {
    where: { type: key },
  });
  if (others.length === 0) return reminders;
  throw new IllegalStateError(
    `There are more than one DiaryNotificationSchedules associated to this type of diary (${key}).`,
  );
}

const dailyAt = (when: LocalTime, { key }: DiaryType, clock: Clock) =>
  createNotificationSchedule({
    clock,
    id: random.uuid(),
    type: 'Diary',
    frequency: Period.ofDays(1),
    start: LocalDate.now(clock),
    when,
    template: { route: 'External', actionURL: `diaries/${key}/open`, userDismissible: true },
  });

/** At the times of the last diary of that type. Takes part in a write of the caller's. */
export function startReminders(database: Database, clock: Clock, type: DiaryType) {
  const stored = storedReminders(database, type);
  const before = ifReadable(stored, (row) => row.toDomainObject(clock));
  stopReminders(database, type);
  const schedules = before?.schedules ?? [{ id: random.uuid(), when: firstTime }];
  const reminders = StoredDiaryNotificationSchedules.from({
    id: stored?.id ?? random.uuid(),
    type,
    schedules: schedules.map(({ id, when }) => ({
      id,
      when,
      notificationSchedule: dailyAt(when, type, clock),
    })),
  });
  database.create(StoredDiaryNotificationSchedules, reminders, 'update');
}

/** Those of a running diary are made anew where one can't be read. Says whether it was so. */
export function mendReminders(database: Database, clock: Clock, type: DiaryType): boolean {
  const reminders = storedReminders(database, type)?.schedules ?? [];
  const isDamaged = isDamagedSchedule(clock);
  if (!reminders.some((reminder) => isDamaged(reminder.notificationSchedule))) return false;
  database.write(() => startReminders(database, clock, type));
  return true;
}

/** The times stay for the next diary. Takes part in a write of the caller's. */
export function stopReminders(database: Database, type: DiaryType) {
  for (const { notificationSchedule } of storedReminders(database, type)?.schedules ?? []) {
    if (notificationSchedule) removeNotificationSchedule(database, notificationSchedule);
  }
}

/** The ids of all reminders that the phone is to show. */
export const idsOfReminders = (database: Database): readonly string[] =>
  database
    .objects(StoredDiaryNotificationSchedules)
    .flatMap(({ schedules }) => schedules)
    .flatMap(({ notificationSchedule }) => notificationSchedule?.id ?? []);

function remindedDiary(database: Database, { id }: NotificationSchedule) {
  const reminders = database
    .objects(StoredDiaryNotificationSchedules)
    .find(({ schedules }) => schedules.some((one) => one.notificationSchedule?.id === id));
  if (!reminders) {
    throw new IllegalStateError(
      `The diary notification schedule (${id}) doesn't match any DiaryNotificationSchedules`,
    );
  }
  const { key, name } = diaryType(reminders.type);
  // An older one can be left that this version can't read.
  const open = database.objects(StoredDiary, { where: { type: key, whenAbandoned: null } });
  const stored = open.at(-1);
  if (!stored) throw new IllegalStateError(`No ${name} diary was found!`);
  const { diaryEntries } = stored;
  // To read whole entries would take long.
  const withoutEntries = Object.assign({}, stored, { diaryEntries: [] });
  const { whenStarts, targetDuration } = StoredDiary.restore(withoutEntries, undefined);
  return { name, whenStarts, targetDuration, entries: diaryEntries };
}

function nextTimes(schedule: NotificationSchedule): readonly LocalDateTime[] {
  let occurrence = schedule.getNext();
  return Array.from({ length: notifications.limit }, () => {
    const { when } = occurrence;
    occurrence = occurrence.getNext();
    return when;
  });
}

/**
 * Each names its day, so none can repeat. A day may want more than one entry: only what is recorded
 * after a reminder answers it. The database is asked: the patient may be signed out.
 */
export const diaryReminders: ReminderFactory = (item, { database, colour }) => {
  if (typeOfItem(item) !== 'Diary') return undefined;
  if (isNotification(item)) throw unsupported('Diary OS notification factory', item);
  const isSnoozed = isSnoozedScheduledNotification(item);
  const schedule = isSnoozed ? item.notificationSchedule : item;
  const diary = remindedDiary(database, schedule);
  const isAnswered = (due: LocalDateTime) =>
    diary.entries.some(
      ({ when, whenRecorded }) =>
        when.includes(due.toLocalDate().toString()) && whenRecorded > due.toString(),
    );
  if (isSnoozed && isAnswered(item.snoozedUntil)) return [];
  const times = isSnoozed ? [item.snoozedUntil] : nextTimes(schedule);
  return times.map((fireDate): OSNotification => {
    const day = fireDate.toLocalDate();
    const notification = createLocalNotification({
      id: `${item.id}::DAY-${dayNumber(diary, day)}`,
      channelId: 'diaries',
      colour,
      actionURL: schedule.template.actionURL,
      title: 'Diary',
      body: `Have you updated your ${diary.name}? (${describeDay(diary, day)})`,
      buttons: snoozeOnlyButtons,
    });
    return { notification, schedule: { fireDate } };
  });
};
