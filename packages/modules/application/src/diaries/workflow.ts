import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import type { Diary } from '@ql/domain/diaries';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredDiary, StoredFinishedDiary } from '@ql/persistence/diaries';
import { recordForPlatform } from '@ql/persistence/outbox';
import { random } from '@ql/platform/random';
import { activeDiariesSelector, diariesActions } from '@ql/state/diaries';
import { notificationActions } from '@ql/state/notifications';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { delay, put, select, takeLatest } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, putAfter } from '../workflows';
import { activeDiary } from './active-diary';
import { targetSet } from './analytics';
import { keepEntries } from './entries';
import { idsOfReminders, mendReminders, startReminders, stopReminders } from './reminders';

/** Keeps the patient's diaries. The clinic gets the entries when a diary is finished. */
export function* diariesSaga({ database, clock }: Pick<SagaDependencies, 'database' | 'clock'>) {
  const now = () => ZonedDateTime.now(clock);

  yield* answer(diariesActions.loadActiveDiaries, 'latest', function* () {
    const rows = database.objects(StoredDiary, { where: { whenAbandoned: null } });
    const diaries = readable(rows, (row) => row.toDomainObject());
    const areMended = readable(diaries, ({ type }) => mendReminders(database, clock, type));
    if (areMended.includes(true)) yield* put(notificationActions.refresh.request());
    return diaries;
  });

  yield* answer(diariesActions.loadFinishedDiaries, 'latest', function* () {
    const rows = database.objects(StoredFinishedDiary, { without: 'diaryEntries' });
    return { extent: 'all' as const, records: readable(rows, (row) => row.toDomainObject()) };
  });
  yield* answer(diariesActions.openFinishedDiary, 'every', function* (id) {
    return throwIfUndefined(database.object(StoredFinishedDiary, id)).toDomainObject();
  });

  yield* answer(diariesActions.startDiary, 'every', function* ({ diaryType: type, ...start }) {
    if (!(yield* select(activeDiariesSelector))) {
      throw new IllegalStateError('Active diaries must be populated when starting a diary');
    }
    const whenCreated = now();
    const diary: Diary = {
      id: random.uuid(),
      type,
      whenStarts: whenCreated.toLocalDate(),
      whenCreated,
      whenLastSeen: whenCreated,
      entries: [],
      targetDuration: start.targetDuration,
    };
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredDiary, StoredDiary.from(diary));
      startReminders(database, clock, type);
      queue(SyncItemType.Diary_Started, diary.id);
    });
    return { ...start, diary };
  });

  yield* answer(diariesActions.finishDiary, 'every', function* ({ id }) {
    const finished = { ...(yield* activeDiary(id)), whenFinished: now() };
    const stored = throwIfUndefined(database.object(StoredDiary, id));
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredFinishedDiary, {
        ...StoredFinishedDiary.from({ ...finished, entries: [] }),
        diaryEntries: stored.diaryEntries,
      });
      database.delete(stored);
      stopReminders(database, finished.type);
      queue(SyncItemType.Diary_Finished, id);
    });
    return finished;
  });

  yield* answer(diariesActions.abandonDiary, 'every', function* ({ id }) {
    const diary = yield* activeDiary(id);
    recordForPlatform(database, clock, (queue) => {
      database.set(StoredDiary, id, { whenAbandoned: now().toString() });
      stopReminders(database, diary.type);
      queue(SyncItemType.Diary_Abandoned, id);
    });
    return diary;
  });

  yield* answer(
    diariesActions.amendDiaryTargetDuration,
    'every',
    function* ({ diary, newDuration }) {
      const before = yield* activeDiary(diary.id);
      const amended = { ...before, targetDuration: newDuration };
      database.write(() =>
        database.set(StoredDiary, diary.id, { targetDuration: newDuration?.toString() ?? null }),
      );
      yield* put(targetSet(amended, before));
      return amended;
    },
  );

  yield* answer(diariesActions.diaryViewed, 'every', function* (diary) {
    const whenLastSeen = now();
    const seen = { whenLastSeen: whenLastSeen.toString() };
    database.write(
      // It may have been finished since the screen has drawn it.
      () =>
        database.set(StoredDiary, diary.id, seen) ||
        database.set(StoredFinishedDiary, diary.id, seen),
    );
    return { diary: { ...diary, whenLastSeen }, whenLastViewed: diary.whenLastSeen };
  });

  yield* keepEntries({ database });

  yield* putAfter(diariesActions.startDiary.success, ({ diary }) => targetSet(diary));
  yield* putAfter(
    [
      diariesActions.startDiary.success,
      diariesActions.amendDiaryTargetDuration.success,
      diariesActions.finishDiary.success,
      diariesActions.abandonDiary.success,
    ],
    () => notificationActions.refresh.request(),
  );
  const { addEntries, updateEntries, deleteEntries } = diariesActions;
  const changes = [addEntries.success, updateEntries.success, deleteEntries.success];
  yield* takeLatest(changes, function* () {
    // Whoever fills in a day hour by hour makes many.
    yield* delay(1000);
    yield* put(notificationActions.refresh.request());
  });
  yield* answerPreparation('DiariesFrontendSaga', (ids) => {
    const own = new Set(idsOfReminders(database));
    return ids.filter((id) => own.has(id));
  });
  yield* putAfter(loginSuccessActionTypes, () => diariesActions.loadActiveDiaries.request());
}
