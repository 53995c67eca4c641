import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import type { DailyExercisePlan } from '@ql/domain/exercises';
import type { Database } from '@ql/persistence/database';
import {
  StoredDailyExercisePlan,
  StoredDailyExercisePlanSessionSchedules,
  StoredExerciseSession,
  StoredExerciseSet,
} from '@ql/persistence/exercises';
import { call } from 'typed-redux-saga';

import { dailyExercisePlansMatch } from '../exercises';
import { signedIn } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import type { Sender } from './outgoing';

type StoredSet = StoredDailyExercisePlan['exerciseSets'][number];

const exerciseKeyOf = (set: StoredSet) => StoredExerciseSet.restore(set, undefined).exercise.key;

/** All that refers to the stored plan refers to the platform's from now on. */
function replacePlan(
  database: Database,
  local: StoredDailyExercisePlan,
  platformPlan: DailyExercisePlan,
) {
  const sessions = database.objects(StoredExerciseSession, { where: { exercisePlan: local } });
  const schedules = database.objects(StoredDailyExercisePlanSessionSchedules, {
    where: { plan: local },
  });
  database.create(StoredDailyExercisePlan, StoredDailyExercisePlan.from(platformPlan));
  const plan = throwIfUndefined(database.object(StoredDailyExercisePlan, platformPlan.id));
  const sets = new Map(plan.exerciseSets.map((set) => [exerciseKeyOf(set), set]));
  for (const schedule of schedules) database.update(schedule, { plan });
  for (const session of sessions) {
    const completedExerciseSets = session.completedExerciseSets.map((set) =>
      throwIfUndefined(sets.get(exerciseKeyOf(set))),
    );
    database.update(session, { exercisePlan: plan, completedExerciseSets });
  }
  database.delete([...local.exerciseSets, local]);
}

/** A plan of an earlier application: the platform may hold the same one under another id. */
export const migratedExercisePlan = (
  { database, apiClients }: SagaDependencies,
  sendPlan: Sender,
): Sender =>
  function* (row, snapshot) {
    const { localId } = row.item;
    const record = database.object(StoredDailyExercisePlan, localId);
    if (!record) throw new IllegalStateError(`Migrated Pinchly plan [${localId}] not found`);
    const local = record.toDomainObject();
    const current = yield* call(
      apiClients.exercises.getCurrentDailyExercisePlan,
      ...signedIn(snapshot),
      local.type,
    );
    const platformPlan = current && { ...current, effectiveFrom: local.effectiveFrom };
    if (!platformPlan || !dailyExercisePlansMatch(local, platformPlan)) {
      return yield* call(sendPlan, row, snapshot);
    }
    return { change: () => replacePlan(database, record, platformPlan) };
  };
