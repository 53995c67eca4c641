import { LocalDate, Period, ZonedDateTime, type Clock, type LocalTime } from '@ql/core/dates';
import { readable } from '@ql/core/reporting';
import {
  dailyExercisePlanTypes,
  type DailyExercisePlan,
  type DailyExercisePlanSessionSchedules,
} from '@ql/domain/exercises';
import { createNotificationSchedule } from '@ql/domain/notifications';
import type { Database } from '@ql/persistence/database';
import { StoredDailyExercisePlanSessionSchedules } from '@ql/persistence/exercises';
import { random } from '@ql/platform/random';
import { exercisesActions, exercisesSelector } from '@ql/state/exercises';
import { notificationActions } from '@ql/state/notifications';
import { call, put, select, spawn, take } from 'typed-redux-saga';

import { isDamagedSchedule } from '../notifications/damaged-schedule';
import { removeNotificationSchedule } from '../notifications/remove-schedule';
import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, succeeds } from '../workflows';
import { exercisesAnalyticsEventActions, tellAnalytics } from './analytics';
import { dailyExercisePlansMatch, saveAsANewDailyExercisePlan } from './daily-plans';
import { loadWhatIsMissing } from './loads';

type SessionTimes = DailyExercisePlanSessionSchedules;

/** Whether two choices of times are the same, in whatever order. Without plans the times don't count. */
function dailyExercisePlanSessionSchedulesMatch(a: SessionTimes, b: SessionTimes): boolean {
  const inWords = ({ sessionSchedules }: SessionTimes) =>
    sessionSchedules.map((each) => `${each.when.toString()} ${each.userWantsNotification}`);
  const [times, others] = [inWords(a), inWords(b)];
  if (
    a.userWantsNotifications !== b.userWantsNotifications ||
    a.userWantsRepeatNotifications !== b.userWantsRepeatNotifications ||
    times.length !== others.length ||
    a.plan?.id !== b.plan?.id
  ) {
    return false;
  }
  return (
    !a.plan ||
    (times.every((each) => others.includes(each)) && others.every((each) => times.includes(each)))
  );
}

const dailyReminder = (clock: Clock, when: LocalTime, { type }: DailyExercisePlan) =>
  createNotificationSchedule({
    clock,
    id: random.uuid(),
    type: 'ExerciseSession',
    frequency: Period.ofDays(1),
    start: LocalDate.now(clock),
    when,
    template: {
      route: 'External',
      actionURL: `exercises/${type.key}/player`,
      userDismissible: true,
    },
  });

const remindersIn = ({ sessionSchedules }: StoredDailyExercisePlanSessionSchedules) =>
  sessionSchedules.flatMap(({ notificationSchedule }) => notificationSchedule ?? []);

/** Only the latest choice for a type of plan reminds, whatever its number of sessions. */
function storeTimes(
  database: Database,
  clock: Clock,
  wanted: SessionTimes,
  plan: DailyExercisePlan,
) {
  const times = {
    ...wanted,
    id: random.uuid(),
    plan,
    updatedAt: ZonedDateTime.now(clock),
    sessionSchedules: wanted.sessionSchedules.map(({ when, userWantsNotification }) => ({
      id: random.uuid(),
      when,
      userWantsNotification,
      ...(userWantsNotification &&
        wanted.userWantsNotifications && {
          notificationSchedule: dailyReminder(clock, when, plan),
        }),
    })),
  };
  database.write(() => {
    for (const earlier of database.objects(StoredDailyExercisePlanSessionSchedules)) {
      if (earlier.plan.type !== plan.type.key) continue;
      for (const reminder of remindersIn(earlier)) removeNotificationSchedule(database, reminder);
    }
    const row = StoredDailyExercisePlanSessionSchedules.from(times);
    database.create(StoredDailyExercisePlanSessionSchedules, row, 'update');
  });
  return times;
}

/** Keeps when the patient wants to exercise, and to be reminded of it. */
export function* keepSessionTimes(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const {
    loadActiveDailyExercisePlanSessionSchedules,
    saveDailyActiveExercisePlanAndSessionSchedules,
  } = exercisesActions;

  yield* answer(loadActiveDailyExercisePlanSessionSchedules, 'latest', function* () {
    const rows = database.objects(StoredDailyExercisePlanSessionSchedules, {
      orderBy: 'updatedAt_asEpochMillisForQueries',
      descending: true,
    });
    const stored = readable(rows, (row) => row.toDomainObject(clock));
    for (const { id } of rows.filter((row) => remindersIn(row).some(isDamagedSchedule(clock)))) {
      const damaged = stored.find((times) => times.id === id);
      if (damaged?.plan) stored.unshift(storeTimes(database, clock, damaged, damaged.plan));
      yield* put(notificationActions.refresh.request());
    }
    return new Map(
      dailyExercisePlanTypes().map((type) => [
        type.key,
        new Map(
          [...type.defaultExerciseSessionSchedules].map(([sessions, defaults]) => {
            const chosen = stored.find(
              ({ plan, sessionSchedules }) =>
                plan?.type === type && sessionSchedules.length === sessions,
            );
            return [sessions, chosen ?? defaults];
          }),
        ),
      ]),
    );
  });

  yield* answer(
    saveDailyActiveExercisePlanAndSessionSchedules,
    'every',
    function* ({ dailyExercisePlan: wantedPlan, planSessionSchedules: wantedTimes }) {
      yield* call(loadWhatIsMissing);
      const { active, activeSessionSchedules } = yield* select(exercisesSelector);
      const { type, numberOfSessions } = wantedPlan;
      const activePlan = active?.get(type.key);
      const activeTimes = activeSessionSchedules?.get(type.key)?.get(numberOfSessions);
      const events = exercisesAnalyticsEventActions;

      const isPlanKept = activePlan && dailyExercisePlansMatch(activePlan, wantedPlan);
      const plan = isPlanKept ? activePlan : saveAsANewDailyExercisePlan(dependencies, wantedPlan);
      if (!isPlanKept) yield* tellAnalytics(() => [events.exercisePlanUpdated(plan)]);

      if (activeTimes && dailyExercisePlanSessionSchedulesMatch(activeTimes, wantedTimes)) {
        return { dailyExercisePlan: plan, planSessionSchedules: { ...wantedTimes, plan } };
      }
      const times = storeTimes(database, clock, wantedTimes, plan);
      const { userWantsRepeatNotifications: repeats } = times;
      if (activeTimes && activeTimes.userWantsRepeatNotifications !== repeats) {
        yield* tellAnalytics(() => [events.toggledRepeatReminders(type, repeats)]);
      }
      yield* tellAnalytics(() => [events.exercisePlanSessionSchedulesUpdated(times)]);
      // Reminders are made from what the state has by then.
      yield* spawn(function* () {
        yield* take(saveDailyActiveExercisePlanAndSessionSchedules.success);
        yield* put(notificationActions.refresh.request());
      });
      return { dailyExercisePlan: plan, planSessionSchedules: times };
    },
  );

  yield* answerPreparation(
    'ExercisesSaga',
    (ids) => {
      const rows = database.objects(StoredDailyExercisePlanSessionSchedules);
      const own = new Set(rows.flatMap(remindersIn).map(({ id }) => id));
      return ids.filter((id) => own.has(id));
    },
    function* () {
      yield* succeeds(loadWhatIsMissing());
    },
  );
}
