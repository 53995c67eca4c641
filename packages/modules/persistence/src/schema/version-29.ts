import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { currentTime, type OutboxRow, queue, setAll } from './steps';
import { schemaVersion28 } from './version-28';
import { isTooLarge, split, type DiaryEntry } from './version-29-fluids';

export const schemaVersion29 = next(schemaVersion28, {
  realmDailyExercisePlanSessionSchedules: { add: { userWantsRepeatNotifications: 'bool' } },
});

interface Diary {
  readonly id: string;
  readonly type: string;
  readonly entries: readonly DiaryEntry[];
}

interface Reminder {
  readonly id: string;
  readonly actionURL: string | null;
}

interface Reminders {
  readonly type: string;
  readonly schedules: readonly { readonly notificationSchedule: Reminder | null }[];
}

const where = { type: 'BLADDER' };

function repairEntries(now: Migration) {
  for (const type of ['RealmDiary', 'RealmFinishedDiary']) {
    for (const diary of now.objects<Diary>(type, { where })) {
      const tooLarge = diary.entries.filter(isTooLarge);
      if (!tooLarge.length) continue;
      const others = diary.entries.filter((entry) => !isTooLarge(entry));
      now.update(diary, { entries: [...others, ...tooLarge.flatMap(split)] });
      now.delete(tooLarge);
    }
  }
}

function removeEmptyDoubles(now: Migration) {
  const diaries = now.objects<Diary>('RealmDiary', { where });
  if (diaries.length < 2) return;
  now.delete(diaries.filter(({ entries }) => !entries.length));

  const linked = now
    .objects<Reminders>('RealmDiaryNotificationSchedules', { where })
    .flatMap(({ schedules }) => schedules)
    .map(({ notificationSchedule }) => notificationSchedule?.id);
  const reminders = now.objects<Reminder>('RealmNotificationSchedule', {
    where: { actionURL: 'diaries/BLADDER/open' },
  });
  now.delete(reminders.filter(({ id }) => !linked.includes(id)));
}

function queueFinished(now: Migration) {
  const rows = now.objects<OutboxRow>('RealmSynchronisation', {
    where: { itemType: 'Diary' },
  });
  const queued = new Set(rows.map(({ localId }) => localId));
  for (const { id } of now.objects<Diary>('RealmFinishedDiary', { where })) {
    if (!queued.has(id)) queue(now, { itemType: 'Diary', localId: id, whenCreated: currentTime() });
  }
}

export const schemaVersion29MigrationFunction: MigrationFunction = (_, now) => {
  setAll(now, 'RealmDailyExercisePlanSessionSchedules', { userWantsRepeatNotifications: true });
  repairEntries(now);
  removeEmptyDoubles(now);
  queueFinished(now);
};
