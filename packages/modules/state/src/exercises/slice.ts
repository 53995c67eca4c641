import { IllegalStateError } from '@ql/core/errors';
import {
  dailyExercisePlanType,
  type BEPDayRecord,
  type DailyExercisePlan,
  type DailyExercisePlanType,
  type ExercisePlayerSettings,
  type ExerciseSession,
} from '@ql/domain/exercises';
import { registeredTypes } from '@ql/domain/registries';

import { groupBy, latestFirst, mapBy, reducer, withEntry } from '../kit';
import { assignmentChanged } from '../products/actions';
import {
  basicExercisesActions,
  exercisesActions,
  type ActivePlans,
  type SessionSchedules,
} from './actions';

/** What is absent has not been loaded yet. */
export interface ExercisesState {
  readonly active?: ActivePlans;
  readonly activeSessionSchedules?: SessionSchedules;
  readonly available: readonly DailyExercisePlanType[];
  /** The latest first. */
  readonly sessionHistory?: readonly ExerciseSession[];
  /** Of every type; within one type the latest first. */
  readonly dailyExercisePlanHistory: readonly DailyExercisePlan[];
  readonly exercisePlayerSettings: ExercisePlayerSettings;
}

const initial: ExercisesState = {
  available: [],
  dailyExercisePlanHistory: [],
  exercisePlayerSettings: { audioEnabled: true, vibrationEnabled: true },
};

export const exercisesReducer = reducer<ExercisesState>(initial, (when) => {
  when(exercisesActions.loadDailyExercisePlans.success, (slice, { activePlans, planHistory }) => ({
    ...slice,
    active: activePlans,
    dailyExercisePlanHistory: planHistory,
  }));
  when(
    exercisesActions.loadActiveDailyExercisePlanSessionSchedules.success,
    (slice, activeSessionSchedules) => ({ ...slice, activeSessionSchedules }),
  );
  when(exercisesActions.loadExerciseSessions.success, (slice, sessionHistory) => ({
    ...slice,
    sessionHistory,
  }));
  when(
    exercisesActions.saveDailyActiveExercisePlanAndSessionSchedules.success,
    (slice, { dailyExercisePlan: plan, planSessionSchedules: schedules }) => {
      const { active = new Map(), activeSessionSchedules, dailyExercisePlanHistory } = slice;
      if (!activeSessionSchedules) {
        throw new IllegalStateError('Exercise session schedules were not loaded');
      }
      const { key } = plan.type;
      const ofType = activeSessionSchedules.get(key) ?? new Map();
      return {
        ...slice,
        active: withEntry(active, key, plan),
        activeSessionSchedules: withEntry(
          activeSessionSchedules,
          key,
          withEntry(ofType, schedules.sessionSchedules.length, schedules),
        ),
        dailyExercisePlanHistory: latestFirst(
          [plan, ...dailyExercisePlanHistory],
          ({ effectiveFrom }) => effectiveFrom,
        ),
      };
    },
  );
  when(exercisesActions.saveExerciseSession.success, (slice, session) => {
    if (!slice.sessionHistory) throw new IllegalStateError('Session history was not loaded');
    return { ...slice, sessionHistory: [session, ...slice.sessionHistory] };
  });
  when(
    [
      exercisesActions.loadExercisePlayerSettings.success,
      exercisesActions.saveExercisePlayerSettings.success,
    ],
    (slice, exercisePlayerSettings) => ({ ...slice, exercisePlayerSettings }),
  );
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    available: registeredTypes(options.exercises, dailyExercisePlanType),
  }));
});

type DayRecords = ReadonlyMap<number, BEPDayRecord>;

export interface BasicExerciseState {
  /** By the id of their task, then by epoch day. */
  readonly dayRecords: ReadonlyMap<string, DayRecords>;
}

const withoutRecords: BasicExerciseState = { dayRecords: new Map() };

const epochDayOf = ({ day }: BEPDayRecord) => day.toEpochDay();

export const basicExerciseReducer = reducer<BasicExerciseState>(withoutRecords, (when) => {
  when(basicExercisesActions.recordBasicExerciseCompleted.success, ({ dayRecords }, record) => {
    const { id } = record.patientTask;
    const ofTask: DayRecords = dayRecords.get(id) ?? new Map();
    return { dayRecords: withEntry(dayRecords, id, withEntry(ofTask, epochDayOf(record), record)) };
  });
  when(basicExercisesActions.loadBEPDayRecords.success, (_, records) => {
    const byTask = groupBy(records, ({ patientTask }) => patientTask.id);
    return {
      dayRecords: new Map([...byTask].map(([id, ofTask]) => [id, mapBy(ofTask, epochDayOf)])),
    };
  });
});
