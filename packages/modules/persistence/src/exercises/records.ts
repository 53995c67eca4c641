import type { LocalDate } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  createDailyExercisePlan,
  dailyExercisePlanType,
  type BEPDayRecord,
  type BEPDayRecordExercise,
  type DailyExercisePlan,
  type DailyExercisePlanSessionSchedules,
  type Exercise,
  type ExercisePlayerSettings,
  type ExerciseSession,
  type ExerciseSessionSchedule,
  type ExerciseSet,
} from '@ql/domain/exercises';
import type { PatientTask } from '@ql/domain/patient-plan';

import { StoredNotificationSchedule } from '../notifications';
import { StoredPatientTask } from '../patient-plan';
import {
  absentIfDamaged,
  bool,
  epochMillis,
  int,
  json,
  list,
  localDate,
  localTime,
  mapped,
  onlyWritten,
  optional,
  readableList,
  record,
  recordOf,
  registered,
  text,
  zonedDateTime,
} from '../records';

export class StoredExerciseSet extends recordOf<ExerciseSet>()('realmExerciseSet', {
  id: text,
  numberOfReps: int,
  exercise: json<Exercise>(),
}) {}

export class StoredDailyExercisePlan extends mapped<DailyExercisePlan>()(
  'realmDailyExercisePlan',
  {
    id: text,
    type: registered(dailyExercisePlanType),
    effectiveFrom: zonedDateTime,
    effectiveFrom_asEpochMillisForQueries: epochMillis,
    numberOfSessions: int,
    exerciseSets: list(record(() => StoredExerciseSet)),
  },
  {
    store: ({ exerciseSetsToBePerformed, exerciseSetsNotToBePerformed, ...plan }) => ({
      ...plan,
      effectiveFrom_asEpochMillisForQueries: plan.effectiveFrom,
      exerciseSets: [...exerciseSetsToBePerformed, ...exerciseSetsNotToBePerformed],
    }),
    restore: createDailyExercisePlan,
  },
) {}

export class StoredExerciseSession extends recordOf<ExerciseSession>()('realmExerciseSession', {
  id: text,
  whenCompleted: zonedDateTime,
  exercisePlan: record(() => StoredDailyExercisePlan),
  completedExerciseSets: list(record(() => StoredExerciseSet)),
  note: optional(text),
}) {}

export class StoredExerciseSessionSchedule extends recordOf<ExerciseSessionSchedule>()(
  'realmExerciseSessionSchedule',
  {
    id: text,
    when: localTime,
    userWantsNotification: bool,
    notificationSchedule: absentIfDamaged(optional(record(() => StoredNotificationSchedule))),
  },
) {}

export class StoredDailyExercisePlanSessionSchedules extends mapped<DailyExercisePlanSessionSchedules>()(
  'realmDailyExercisePlanSessionSchedules',
  {
    id: text,
    plan: record(() => StoredDailyExercisePlan),
    sessionSchedules: list(record(() => StoredExerciseSessionSchedule)),
    numberOfSessions: onlyWritten(int),
    userWantsNotifications: bool,
    updatedAt: zonedDateTime,
    updatedAt_asEpochMillisForQueries: epochMillis,
    userWantsRepeatNotifications: bool,
  },
  {
    store: (schedules) => ({
      ...schedules,
      plan: throwIfUndefined(schedules.plan, 'Only the session times of a plan can be stored'),
      numberOfSessions: schedules.sessionSchedules.length,
      updatedAt_asEpochMillisForQueries: schedules.updatedAt,
    }),
    restore: (schedules) => schedules,
  },
) {}

export class StoredExercisePlayerSettings extends recordOf<ExercisePlayerSettings>()(
  'realmExercisePlayerSettings',
  { audioEnabled: bool, vibrationEnabled: bool },
) {}

export class StoredBEPDayRecordExercise extends recordOf<BEPDayRecordExercise>()(
  'realmBEPDayRecordExercise',
  { id: text, whenRecorded: zonedDateTime, exerciseIndex: int },
) {}

/** There is one record for each task and day. */
const createPersistenceId = ({ id }: PatientTask, day: LocalDate) => `${id}::${day.toEpochDay()}`;

export class StoredBEPDayRecord extends mapped<BEPDayRecord>()(
  'realmBEPDayRecord',
  {
    id: onlyWritten(text),
    patientTask: record(() => StoredPatientTask),
    day: localDate,
    exerciseRecords: readableList(record(() => StoredBEPDayRecordExercise)),
  },
  {
    store: (dayRecord) => ({
      ...dayRecord,
      id: createPersistenceId(dayRecord.patientTask, dayRecord.day),
    }),
    restore: ({ exerciseRecords, ...dayRecord }) => ({
      ...dayRecord,
      // An exercise that has left the plan has no place.
      exerciseRecords: exerciseRecords.filter(({ exerciseIndex }) => exerciseIndex >= 0),
    }),
  },
) {
  static readonly createPersistenceId = createPersistenceId;
}
