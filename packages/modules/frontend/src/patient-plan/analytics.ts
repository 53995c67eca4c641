import { isArchivedPatientTask, type PatientTask } from '@ql/domain/patient-plan';
import { analyticsActions } from '@ql/state/analytics';

type Parameters = Readonly<Record<string, string>>;

const told =
  (event: string, more: (patientTask: PatientTask) => Parameters) => (patientTask: PatientTask) =>
    analyticsActions.logEvent.request({
      name: `tasks_${event}`,
      parameters: { patient_task_id: patientTask.id, ...more(patientTask) },
    });

const type = ({ task }: PatientTask) => ({ task_type: task.type });

export const tasksAnalyticsEventActions = {
  patientTaskViewed: told('PatientTaskViewed', (patientTask) => ({
    ...type(patientTask),
    archived: String(isArchivedPatientTask(patientTask)),
  })),
  patientTaskMarkedAsDone: told('PatientTaskMarkedAsDone', type),
  patientTaskDoneTaskExpanded: told('PatientTaskDoneTaskExpanded', type),
  generalTaskDescriptionExpanded: told('GeneralTaskDescriptionExpanded', () => ({})),
};
