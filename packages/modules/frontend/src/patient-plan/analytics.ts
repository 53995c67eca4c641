import { eventActionsOf } from '@ql/application/analytics';
import { isArchivedPatientTask, type PatientTask } from '@ql/domain/patient-plan';

const event = eventActionsOf('tasks');

const ofTask = ({ id }: PatientTask) => ({ patient_task_id: id });
const withType = (patientTask: PatientTask) => ({
  ...ofTask(patientTask),
  task_type: patientTask.task.type,
});

export const tasksAnalyticsEventActions = {
  patientTaskViewed: event('PatientTaskViewed', (patientTask: PatientTask) => ({
    ...withType(patientTask),
    archived: String(isArchivedPatientTask(patientTask)),
  })),
  patientTaskMarkedAsDone: event('PatientTaskMarkedAsDone', withType),
  patientTaskDoneTaskExpanded: event('PatientTaskDoneTaskExpanded', withType),
  generalTaskDescriptionExpanded: event('GeneralTaskDescriptionExpanded', ofTask),
};
