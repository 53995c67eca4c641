import type { DayOfWeek, LocalTime } from '@ql/core/dates';
import type {
  CompletedGeneralPatientTask,
  PatientPlan,
  PatientTask,
  PatientTaskNotificationSchedule,
} from '@ql/domain/patient-plan';

import { asyncAction } from '../kit';

export const patientPlanActions = {
  load: asyncAction<void, PatientPlan | undefined>('@@patient-plan/LOAD'),
  getFromPlatform: asyncAction<void, PatientPlan | undefined>('@@patient-plan/GET_FROM_PLATFORM'),
  addOrUpdatePatientPlan: asyncAction<PatientPlan, PatientPlan>(
    '@@patient-plan/ADD_OR_UPDATE_PATIENT_PLAN',
  ),
};

/** A time of day, and the days on which it holds. */
export interface WeeklyTimeSchedule {
  readonly time: LocalTime;
  readonly days: readonly DayOfWeek[];
}

/** Without any, the task reminds no more. */
interface WeeklyReminders {
  readonly patientTask: PatientTask;
  readonly weeklyTimeSchedules: readonly WeeklyTimeSchedule[];
}

interface TaskSchedules {
  readonly patientTask: PatientTask;
  readonly schedules: readonly PatientTaskNotificationSchedule[];
}

export const tasksActions = {
  completeGeneralPatientTask: asyncAction<PatientTask, CompletedGeneralPatientTask>(
    '@@tasks/COMPLETE_GENERAL_PATIENT_TASK',
  ),
  loadCompletedGeneralPatientTasks: asyncAction<void, readonly CompletedGeneralPatientTask[]>(
    '@@tasks/LOAD_COMPLETED_GENERAL_PATIENT_TASKS',
  ),
  loadPatientTaskNotificationSchedules: asyncAction<
    void,
    readonly PatientTaskNotificationSchedule[]
  >('@@tasks/LOAD_PATIENT_TASK_NOTIFICATION_SCHEDULES'),
  setPatientTaskNotificationSchedules: asyncAction<WeeklyReminders, TaskSchedules>(
    '@@tasks/SET_PATIENT_TASK_NOTIFICATION_SCHEDULES',
  ),
};
