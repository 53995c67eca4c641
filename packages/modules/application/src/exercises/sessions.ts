import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import type { ExerciseSession } from '@ql/domain/exercises';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredExerciseSession } from '@ql/persistence/exercises';
import { recordForPlatform } from '@ql/persistence/outbox';
import { random } from '@ql/platform/random';
import { exercisesActions, exerciseSessionSummaryByDaySelector } from '@ql/state/exercises';
import { notificationActions } from '@ql/state/notifications';
import type { RootState } from '@ql/state/store';
import { call, select, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';
import { exercisesAnalyticsEventActions, tellAnalytics } from './analytics';
import { loadWhatIsMissing } from './loads';

function eventsOf(session: ExerciseSession, today: LocalDate, state: RootState) {
  const { exerciseSessionSaved, exerciseSetSaved } = exercisesAnalyticsEventActions;
  const { plannedSessions, completedFullSessions, summaryPerExerciseType } = throwIfUndefined(
    exerciseSessionSummaryByDaySelector(state, session.exercisePlan.type.key, today),
    "Couldn't find today summary",
  );
  return [
    exerciseSessionSaved(session, plannedSessions, completedFullSessions),
    ...session.completedExerciseSets.map((set) => {
      const { key } = set.exercise;
      const done = throwIfUndefined(summaryPerExerciseType.get(key), `${key} is not in the plan`);
      return exerciseSetSaved(set, session, plannedSessions, done.completedSets);
    }),
  ];
}

/** Keeps which sessions the patient has completed, and tells the clinic. */
export function* keepSessions({ database, clock }: SagaDependencies) {
  const { loadExerciseSessions, saveExerciseSession } = exercisesActions;

  yield* answer(loadExerciseSessions, 'latest', function* () {
    const stored = database.objects(StoredExerciseSession, {
      orderBy: 'whenCompleted',
      descending: true,
    });
    return readable(stored, (row) => row.toDomainObject());
  });

  yield* answer(saveExerciseSession, 'every', function* (completed) {
    yield* call(loadWhatIsMissing);
    const session = { ...completed, id: random.uuid(), whenCompleted: ZonedDateTime.now(clock) };
    if (session.whenCompleted.isBefore(session.exercisePlan.effectiveFrom)) {
      throw new IllegalStateError('The exercise session cannot be recorded before plan starts');
    }
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredExerciseSession, StoredExerciseSession.from(session), 'update');
      queue(SyncItemType.ExerciseSession, session.id);
    });
    return session;
  });

  yield* putAfter(saveExerciseSession.success, () => notificationActions.refresh.request());
  yield* takeEvery(saveExerciseSession.success, function* ({ payload: session }) {
    const state = yield* select((whole: RootState) => whole);
    yield* tellAnalytics(() => eventsOf(session, LocalDate.now(clock), state));
  });
}
