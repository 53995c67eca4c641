import type { PatientTaskNotificationSchedule } from '@ql/domain/patient-plan';

import type { RootState } from '../store';

export const patientPlanSelector = (state: RootState) => state.patientPlan.patientPlan;

export function patientPlanTaskSelector(state: RootState, patientTaskId: string) {
  const { current = [], archived = [] } = patientPlanSelector(state)?.patientTasks ?? {};
  const isAskedFor = ({ id }: { readonly id: string }) => id === patientTaskId;
  return current.find(isAskedFor) ?? archived.find(isAskedFor);
}

export const completedGeneralPatientTaskSelector = (state: RootState, patientTaskId: string) =>
  state.tasks.completedGeneralPatientTasks.get(patientTaskId);

export const completedReadContentPatientTaskSelector = (state: RootState, patientTaskId: string) =>
  state.content.completedReadContentPatientTasks.get(patientTaskId);

export const taskSchedulesSelector = (state: RootState) =>
  state.tasks.patientTaskNotificationSchedules;

const noSchedules: readonly PatientTaskNotificationSchedule[] = [];

export const schedulesOfTaskSelector = (state: RootState, patientTaskId: string) =>
  taskSchedulesSelector(state).get(patientTaskId) ?? noSchedules;
