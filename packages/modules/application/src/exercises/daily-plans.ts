import { ZonedDateTime, type Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { readable, reportError } from '@ql/core/reporting';
import {
  createDailyExercisePlan,
  dailyExercisePlanTypes,
  type DailyExercisePlan,
  type DailyExercisePlanType,
  type ExerciseSet,
} from '@ql/domain/exercises';
import { SyncItemType } from '@ql/domain/outbox';
import type { Database } from '@ql/persistence/database';
import { StoredDailyExercisePlan } from '@ql/persistence/exercises';
import { recordForPlatform } from '@ql/persistence/outbox';
import { random } from '@ql/platform/random';
import { exercisesActions } from '@ql/state/exercises';

import { selectReadySession } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, fetched } from '../workflows';

const inOrderOfNames = (_: string, value: unknown) =>
  value instanceof Object && !Array.isArray(value)
    ? Object.fromEntries(Object.entries(value).toSorted(([a], [b]) => a.localeCompare(b)))
    : value;

const withoutIds = (sets: readonly ExerciseSet[]) => sets.map((set) => ({ ...set, id: undefined }));

const comparable = (plan: DailyExercisePlan) =>
  JSON.stringify(
    [
      plan.type.key,
      plan.effectiveFrom.toInstant().toEpochMilli(),
      plan.numberOfSessions,
      withoutIds(plan.exerciseSetsToBePerformed),
      withoutIds(plan.exerciseSetsNotToBePerformed),
    ],
    inOrderOfNames,
  );

/** Whether two plans ask for the same, whatever the ids of the plans and of their sets. */
export const dailyExercisePlansMatch = (a: DailyExercisePlan, b: DailyExercisePlan): boolean =>
  comparable(a) === comparable(b);

const storePlan = (database: Database, plan: DailyExercisePlan) =>
  database.create(StoredDailyExercisePlan, StoredDailyExercisePlan.from(plan), 'update');

function recordPlan({ database, clock }: SagaDependencies, plan: DailyExercisePlan) {
  recordForPlatform(database, clock, (queue) => {
    storePlan(database, plan);
    queue(SyncItemType.DailyExercisePlan, plan.id);
  });
  return plan;
}

/** A plan that has begun never changes: a new one takes its place. */
export function saveAsANewDailyExercisePlan(
  dependencies: SagaDependencies,
  { type, numberOfSessions, ...plan }: DailyExercisePlan,
) {
  const sets = [...plan.exerciseSetsToBePerformed, ...plan.exerciseSetsNotToBePerformed];
  const exerciseSets = sets.map((set) => ({ ...set, id: random.uuid() }));
  const effectiveFrom = ZonedDateTime.now(dependencies.clock);
  return recordPlan(
    dependencies,
    createDailyExercisePlan({ type, effectiveFrom, numberOfSessions, exerciseSets }),
  );
}

const defaultPlan = (type: DailyExercisePlanType, clock: Clock) =>
  createDailyExercisePlan({
    type,
    effectiveFrom: ZonedDateTime.now(clock),
    numberOfSessions: type.defaultNumberOfSessions,
    exerciseSets: type.exerciseTypes.flatMap(
      ({ standard }) => standard?.createExerciseSetFromResponses(standard.defaultResponses) ?? [],
    ),
  });

function errorsIn(plan: DailyExercisePlan): readonly string[] {
  const { type, exerciseSetsToBePerformed, exerciseSetsNotToBePerformed } = plan;
  return [...exerciseSetsToBePerformed, ...exerciseSetsNotToBePerformed].flatMap((set) => {
    const { key } = set.exercise;
    const exerciseType = type.exerciseTypes.find((each) => each.key === key);
    if (!exerciseType) {
      return `The exercise type ${key} of the exercise set is unrecognised for plan type ${type.key}`;
    }
    const { isValid, errors } = exerciseType.validateSet(set);
    return isValid ? [] : errors;
  });
}

/** Keeps what the patient is to do every day. */
export function* keepDailyPlans(dependencies: SagaDependencies) {
  const { database, clock, apiClients, buildConfiguration } = dependencies;

  function* askPlatform(type: DailyExercisePlanType) {
    let session;
    try {
      session = yield* selectReadySession(clock);
    } catch (error) {
      const reason = `Error connecting with quenlow platform to get active daily exercise plan — ${String(error)}`;
      reportError(new IllegalStateError(reason));
      return undefined;
    }
    const { getCurrentDailyExercisePlan } = apiClients.exercises;
    const received = yield* fetched((signal) =>
      getCurrentDailyExercisePlan(...session, type, signal),
    );
    if (!received) return undefined;
    const plan = { ...received, effectiveFrom: ZonedDateTime.now(clock) };
    const validationErrors = errorsIn(plan);
    if (validationErrors.length > 0) {
      const error = new IllegalStateError('Invalid daily exercise plan detected, so rejected it.');
      reportError(error, { validationErrors });
      return undefined;
    }
    database.write(() => storePlan(database, plan));
    return plan;
  }

  yield* answer(exercisesActions.loadDailyExercisePlans, 'latest', function* () {
    const stored = database.objects(StoredDailyExercisePlan, {
      orderBy: 'effectiveFrom_asEpochMillisForQueries',
      descending: true,
    });
    const planHistory = [...readable(stored, (row) => row.toDomainObject())];
    const activePlans = new Map<string, DailyExercisePlan>();
    for (const type of dailyExercisePlanTypes()) {
      let plan = planHistory.find((each) => each.type === type);
      if (!plan) {
        const received = buildConfiguration.isStandaloneApp ? undefined : yield* askPlatform(type);
        plan = received ?? recordPlan(dependencies, defaultPlan(type, clock));
        planHistory.push(plan);
      }
      activePlans.set(type.key, plan);
    }
    return { planHistory, activePlans };
  });
}
