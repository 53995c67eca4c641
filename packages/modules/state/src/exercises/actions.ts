import type { LocalDate } from '@ql/core/dates';
import type {
  BEPDayRecord,
  DailyExercisePlan,
  DailyExercisePlanSessionSchedules,
  ExercisePlayerSettings,
  ExerciseSession,
} from '@ql/domain/exercises';
import type { BasicExercise, PatientTask } from '@ql/domain/patient-plan';

import { action, asyncAction } from '../kit';

/** By the key of the plan's type, then by the number of sessions a day. */
export type SessionSchedules = ReadonlyMap<
  string,
  ReadonlyMap<number, DailyExercisePlanSessionSchedules>
>;

/** By the key of the plan's type. */
export type ActivePlans = ReadonlyMap<string, DailyExercisePlan>;

interface Plans {
  readonly planHistory: readonly DailyExercisePlan[];
  readonly activePlans: ActivePlans;
}

interface PlanWithSchedules {
  readonly dailyExercisePlan: DailyExercisePlan;
  readonly planSessionSchedules: DailyExercisePlanSessionSchedules;
}

export const exercisesActions = {
  loadActiveDailyExercisePlanSessionSchedules: asyncAction<void, SessionSchedules>(
    '@@exercises/LOAD_DAILY_EXERCISE_PLANS_SESSIONS_SCHEDULES',
  ),
  loadDailyExercisePlans: asyncAction<void, Plans>('@@exercises/LOAD_DAILY_EXERCISE_PLANS'),
  loadExercisePlayerSettings: asyncAction<void, ExercisePlayerSettings>(
    '@@exercises/LOAD_EXERCISE_PLAYER_SETTINGS',
  ),
  loadExerciseSessions: asyncAction<void, readonly ExerciseSession[]>(
    '@@exercises/LOAD_EXERCISE_SESSIONS',
  ),
  saveDailyActiveExercisePlanAndSessionSchedules: {
    ...asyncAction<PlanWithSchedules, PlanWithSchedules>(
      '@@exercises/SAVE_DAILY_ACTIVE_EXERCISE-PLAN_AND_SESSION_SCHEDULES',
    ),
    request: action<PlanWithSchedules>(
      '@@exercises/SAVE_DAILY_ACTIVE_EXERCISE_PLAN_AND_SESSION_SCHEDULES_REQUEST',
    ),
  },
  saveExercisePlayerSettings: asyncAction<ExercisePlayerSettings, ExercisePlayerSettings>(
    '@@exercises/SAVE_EXERCISE_PLAYER_SETTINGS',
  ),
  saveExerciseSession: asyncAction<Omit<ExerciseSession, 'id' | 'whenCompleted'>, ExerciseSession>(
    '@@exercises/SAVE_EXERCISE_SESSION',
  ),
};

interface CompletedBasicExercise {
  /** One of the task's own. */
  readonly exercise: BasicExercise;
  readonly patientTask: PatientTask;
  readonly day: LocalDate;
}

export const basicExercisesActions = {
  recordBasicExerciseCompleted: asyncAction<CompletedBasicExercise, BEPDayRecord>(
    '@@basic-exercise/RECORD_BASIC_EXERCISE_COMPLETED_FOR_PLAN',
  ),
  loadBEPDayRecords: asyncAction<void, readonly BEPDayRecord[]>(
    '@@basic-exercise/LOAD_BEP_DAY_RECORDS',
  ),
};
