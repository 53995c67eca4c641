import { IllegalArgumentError } from '@ql/core/errors';
import {
  getFrequencySerialisationConfig,
  getTaskSerialisationConfig,
  type CarePlan,
  type CarePlanSection,
  type CompletedGeneralPatientTask,
  type CompletedReadContentPatientTask,
  type Frequency,
  type PatientPlan,
  type PatientTask,
  type PatientTaskClinicallyArchived,
  type PatientTaskNotificationSchedule,
  type Task,
} from '@ql/domain/patient-plan';

import { StoredNotificationSchedule } from '../notifications';
import { StoredPersonIdentity } from '../people';
import {
  absentIfDamaged,
  filled,
  int,
  mapped,
  onlyWritten,
  openKind,
  optional,
  readableList,
  record,
  recordOf,
  text,
  zonedDateTime,
} from '../records';

export class StoredCarePlanSection extends recordOf<CarePlanSection>()('realmCarePlanSection', {
  id: text,
  whenCreated: zonedDateTime,
  whenUpdated: zonedDateTime,
  title: text,
  clinicalDescription: text,
}) {}

export class StoredCarePlan extends recordOf<CarePlan>()('realmCarePlan', {
  id: text,
  whenCreated: zonedDateTime,
  sections: readableList(record(() => StoredCarePlanSection)),
}) {}

export class StoredTask extends openKind<Task>('realmTask', getTaskSerialisationConfig) {}

export class StoredFrequency extends openKind<Frequency>(
  'realmFrequency',
  getFrequencySerialisationConfig,
) {}

export class StoredPatientTaskClinicallyArchived extends recordOf<PatientTaskClinicallyArchived>()(
  'realmPatientTaskClinicallyArchived',
  {
    archivedBy: record(() => StoredPersonIdentity),
    whenArchived: zonedDateTime,
    reason: optional(text),
  },
) {}

export class StoredPatientTask extends recordOf<PatientTask>()('realmPatientTask', {
  id: text,
  displayName: text,
  instructions: filled(text),
  whenCreated: zonedDateTime,
  task: record(() => StoredTask),
  clinicallyArchived: optional(record(() => StoredPatientTaskClinicallyArchived)),
  suggestedFrequency: optional(record(() => StoredFrequency)),
}) {}

const tasks = readableList(record(() => StoredPatientTask));
const time = absentIfDamaged(filled(zonedDateTime));

interface PlanRow {
  readonly whenUpdated?: unknown;
  readonly carePlan?: { readonly sections: readonly unknown[] } | null | undefined;
  readonly currentPatientTasks: readonly unknown[];
  readonly archivedPatientTasks: readonly unknown[];
}

const numberOfParts = ({ whenUpdated, carePlan, ...tasks }: PlanRow) =>
  (whenUpdated ? 1 : 0) +
  (carePlan ? 1 + carePlan.sections.length : 0) +
  tasks.currentPatientTasks.length +
  tasks.archivedPatientTasks.length;

export class StoredPatientPlan extends mapped<PatientPlan>()(
  'realmPatientPlan',
  {
    whenUpdated: time,
    carePlan: absentIfDamaged(optional(record(() => StoredCarePlan))),
    currentPatientTasks: tasks,
    archivedPatientTasks: tasks,
    eTag: text,
    whenUpdatedInApp: time,
    whenAcknowledged: time,
  },
  {
    store: ({ patientTasks, ...plan }) => ({
      ...plan,
      currentPatientTasks: patientTasks?.current ?? [],
      archivedPatientTasks: patientTasks?.archived ?? [],
    }),
    restore(row, _, stored) {
      const { currentPatientTasks: current, archivedPatientTasks: archived, ...plan } = row;
      return {
        ...plan,
        patientTasks: current.length + archived.length > 0 ? { current, archived } : undefined,
        // Without its tag the platform sends the plan again, with what could not be read.
        eTag: numberOfParts(row) === numberOfParts(stored) ? plan.eTag : '',
      };
    },
  },
) {}

const completedTask = {
  patientTaskId: onlyWritten(text),
  patientTask: record(() => StoredPatientTask),
  whenRecorded: zonedDateTime,
};

export class StoredCompletedGeneralPatientTask extends mapped<CompletedGeneralPatientTask>()(
  'realmCompletedGeneralPatientTask',
  completedTask,
  {
    store: (completed) => ({ ...completed, patientTaskId: completed.patientTask.id }),
    restore: (completed) => completed,
  },
) {}

export class StoredCompletedReadContentPatientTask extends mapped<CompletedReadContentPatientTask>()(
  'realmCompletedReadContentPatientTask',
  { ...completedTask, packageVersion: int },
  {
    store: (completed) => ({ ...completed, patientTaskId: completed.patientTask.id }),
    restore: (completed) => completed,
  },
) {}

/** A reminder is stored together with its task, to which it links. */
interface ReminderOfTask extends PatientTaskNotificationSchedule {
  readonly patientTask: PatientTask;
}

export class StoredPatientTaskNotificationSchedule extends mapped<ReminderOfTask>()(
  'realmPatientTaskNotificationSchedule',
  {
    id: text,
    patientTask: record(() => StoredPatientTask),
    notificationSchedule: record(() => StoredNotificationSchedule),
  },
  {
    store({ patientTaskId, ...reminder }) {
      const { id } = reminder.patientTask;
      if (id === patientTaskId) return reminder;
      throw new IllegalArgumentError(
        `patientTask.id ${id} does not match the patientTaskId ${patientTaskId} in the schedule`,
      );
    },
    restore: (reminder) => ({ ...reminder, patientTaskId: reminder.patientTask.id }),
  },
) {}
