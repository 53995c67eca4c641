import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';
import { random } from '@ql/platform/random';

import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { queue } from './steps';
import { schemaVersion22 } from './version-22';

export const schemaVersion23 = next(schemaVersion22, {
  realmCredentials: { add: { password: 'string?' } },
});

const SLOW_EXERCISE = {
  key: 'SLOW_PELVIC_FLOOR_MUSCLE_EXERCISE',
  squeezeSeconds: 10,
  holdSeconds: 0,
  relaxSeconds: 4,
  restSeconds: 0,
};

interface ExerciseSet {
  readonly exercise: string;
}

interface ExercisePlan {
  readonly type: string;
  readonly effectiveFrom_asEpochMillisForQueries: number;
  readonly numberOfSessions: number;
  readonly exerciseSets: readonly ExerciseSet[];
}

function hasNoTime({ exercise }: ExerciseSet): boolean {
  const found = ifReadable(exercise, (text): typeof SLOW_EXERCISE => JSON.parse(text));
  return (
    found?.key === SLOW_EXERCISE.key && (found.squeezeSeconds === 0 || found.relaxSeconds === 0)
  );
}

/** Plans in force can't be changed at the platform: a repaired one follows the latest. */
function repairExercisePlans(now: Migration) {
  const where = { type: 'PINCHLY-PELVIC-FLOOR' };
  const plans = now.objects<ExercisePlan>('RealmDailyExercisePlan', { where });
  const faulty = plans.flatMap(({ exerciseSets }) => exerciseSets).filter(hasNoTime);
  for (const set of faulty) now.update(set, { exercise: JSON.stringify(SLOW_EXERCISE) });
  const [latest] = now.objects<ExercisePlan>('RealmDailyExercisePlan', {
    where,
    orderBy: 'effectiveFrom_asEpochMillisForQueries',
    descending: true,
    limit: 1,
  });
  if (!faulty.length || !latest) return;
  const effectiveFrom = ZonedDateTime.now(boundClock());
  const id = random.uuid();
  now.create('RealmDailyExercisePlan', {
    ...latest,
    id,
    effectiveFrom: effectiveFrom.toString(),
    effectiveFrom_asEpochMillisForQueries: effectiveFrom.toInstant().toEpochMilli(),
    exerciseSets: latest.exerciseSets.map((set) => ({ ...set, id: random.uuid() })),
  });
  queue(now, { itemType: 'DailyExercisePlan', localId: id });
}

export const schemaVersion23MigrationFunction: MigrationFunction = (_, now) => {
  queue(now, { itemType: 'SyncVerification', localId: '' });
  repairExercisePlans(now);
};
