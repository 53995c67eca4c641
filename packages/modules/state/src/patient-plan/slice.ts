import type {
  CompletedGeneralPatientTask,
  PatientPlan,
  PatientTaskNotificationSchedule,
} from '@ql/domain/patient-plan';

import { groupBy, mapBy, reducer, withEntry, withoutEntry } from '../kit';
import { patientPlanActions, tasksActions } from './actions';

export interface PatientPlanState {
  readonly patientPlan?: PatientPlan;
  readonly isCheckingForPatientPlan: boolean;
}

const withoutPlan: PatientPlanState = { isCheckingForPatientPlan: false };

export const patientPlanReducer = reducer<PatientPlanState>(withoutPlan, (when) => {
  when(
    [patientPlanActions.load.success, patientPlanActions.addOrUpdatePatientPlan.success],
    (slice, patientPlan) => ({ ...slice, patientPlan }),
  );
  when(patientPlanActions.getFromPlatform.request, (slice) => ({
    ...slice,
    isCheckingForPatientPlan: true,
  }));
  // A changed plan comes with the success of its storing.
  const { success, failure } = patientPlanActions.getFromPlatform;
  when([success, failure], (slice) => ({ ...slice, isCheckingForPatientPlan: false }));
});

/** Both by the id of their task. */
export interface TasksState {
  readonly completedGeneralPatientTasks: ReadonlyMap<string, CompletedGeneralPatientTask>;
  readonly patientTaskNotificationSchedules: ReadonlyMap<
    string,
    readonly PatientTaskNotificationSchedule[]
  >;
}

const withoutTasks: TasksState = {
  completedGeneralPatientTasks: new Map(),
  patientTaskNotificationSchedules: new Map(),
};

const taskIdOf = ({ patientTask }: CompletedGeneralPatientTask) => patientTask.id;

export const tasksReducer = reducer<TasksState>(withoutTasks, (when) => {
  when(tasksActions.loadCompletedGeneralPatientTasks.success, (slice, completed) => ({
    ...slice,
    completedGeneralPatientTasks: mapBy(completed, taskIdOf),
  }));
  when(tasksActions.completeGeneralPatientTask.success, (slice, completed) => ({
    ...slice,
    completedGeneralPatientTasks: withEntry(
      slice.completedGeneralPatientTasks,
      taskIdOf(completed),
      completed,
    ),
  }));
  when(tasksActions.loadPatientTaskNotificationSchedules.success, (slice, schedules) => ({
    ...slice,
    patientTaskNotificationSchedules: groupBy(schedules, ({ patientTaskId }) => patientTaskId),
  }));
  when(
    tasksActions.setPatientTaskNotificationSchedules.success,
    (slice, { patientTask: { id }, schedules }) => ({
      ...slice,
      patientTaskNotificationSchedules:
        schedules.length > 0
          ? withEntry(slice.patientTaskNotificationSchedules, id, schedules)
          : withoutEntry(slice.patientTaskNotificationSchedules, id),
    }),
  );
});
