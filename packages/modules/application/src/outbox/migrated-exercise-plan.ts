import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import type { DailyExercisePlan } from '@ql/domain/exercises';
import type { Database } from '@ql/persistence/database';
import {
  RealmDailyExercisePlan,
  RealmDailyExercisePlanSessionSchedules,
  RealmExerciseSession,
  RealmExerciseSet,
} from '@ql/persistence/exercises';
import { call } from 'typed-redux-saga';

import { dailyExercisePlansMatch } from '../exercises';
import type { SagaDependencies } from '../start-up';
import { signedIn, type Sender } from './outgoing';

type StoredSet = RealmDailyExercisePlan['exerciseSets'][number];

const exerciseKeyOf = (set: StoredSet) => RealmExerciseSet.restore(set, undefined).exercise.key;

/** All that refers to the stored plan refers to the platform's from now on. */
function replacePlan(
  realm: Database,
  local: RealmDailyExercisePlan,
  platformPlan: DailyExercisePlan,
) {
  const sessions = realm.objects(RealmExerciseSession, { where: { exercisePlan: local } });
  const schedules = realm.objects(RealmDailyExercisePlanSessionSchedules, {
    where: { plan: local },
  });
  realm.create(RealmDailyExercisePlan, RealmDailyExercisePlan.createUnmanagedObject(platformPlan));
  const plan = throwIfUndefined(realm.object(RealmDailyExercisePlan, platformPlan.id));
  const sets = new Map(plan.exerciseSets.map((set) => [exerciseKeyOf(set), set]));
  for (const schedule of schedules) realm.update(schedule, { plan });
  for (const session of sessions) {
    const completedExerciseSets = session.completedExerciseSets.map((set) =>
      throwIfUndefined(sets.get(exerciseKeyOf(set))),
    );
    realm.update(session, { exercisePlan: plan, completedExerciseSets });
  }
  realm.delete([...local.exerciseSets, local]);
}

/** A plan of an earlier application: the platform may hold the same one under another id. */
export const migratedExercisePlan = (
  { realm, apiClients }: SagaDependencies,
  sendPlan: Sender,
): Sender =>
  function* (row, snapshot) {
    const { localId } = row.item;
    const record = realm.object(RealmDailyExercisePlan, localId);
    if (!record) throw new IllegalStateError(`Migrated Pinchly plan [${localId}] not found`);
    const local = record.toDomainObject();
    const current = yield* call(
      apiClients.exerciseApiClient.getCurrentDailyExercisePlan,
      ...signedIn(snapshot),
      local.type,
    );
    const platformPlan = current && { ...current, effectiveFrom: local.effectiveFrom };
    if (!platformPlan || !dailyExercisePlansMatch(local, platformPlan)) {
      return yield* call(sendPlan, row, snapshot);
    }
    return { change: () => replacePlan(realm, record, platformPlan) };
  };
