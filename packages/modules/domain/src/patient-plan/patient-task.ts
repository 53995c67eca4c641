import type { LocalDate, LocalTime, Period, ZonedDateTime } from '@ql/core/dates';

import type { ContentIdentity } from '../content';
import type { NotificationSchedule } from '../notifications';
import type { PersonIdentity } from '../people';

/** What a patient task asks for. */
export interface Task {
  readonly type: string;
}

export interface Frequency {
  readonly type: string;
  readonly description: string;
}

export interface PatientTaskClinicallyArchived {
  readonly archivedBy: PersonIdentity;
  readonly whenArchived: ZonedDateTime;
  readonly reason?: string;
}

export interface PatientTask {
  readonly id: string;
  readonly displayName: string;
  readonly instructions?: string;
  readonly whenCreated: ZonedDateTime;
  readonly task: Task;
  readonly suggestedFrequency?: Frequency;
  readonly clinicallyArchived?: PatientTaskClinicallyArchived;
}

export const isArchivedPatientTask = (patientTask: PatientTask): boolean =>
  patientTask.clinicallyArchived !== undefined;

export const followBasicExercisePlanTaskType = 'follow-basic-exercise-plan';

export interface BasicExercise {
  readonly id: string;
  readonly instructions?: string;
  readonly contentIdentity: ContentIdentity;
}

export interface FollowBasicExercisePlanTask extends Task {
  readonly type: typeof followBasicExercisePlanTaskType;
  readonly basicExercisePlan: {
    /** Plans of earlier versions lack it until the clinic's is read again. */
    readonly id?: string;
    readonly exercises: readonly BasicExercise[];
  };
}

export const isFollowBasicExercisePlanTask = (task: Task): task is FollowBasicExercisePlanTask =>
  task.type === followBasicExercisePlanTaskType;

export const exercisesOf = ({ task }: PatientTask): readonly BasicExercise[] =>
  isFollowBasicExercisePlanTask(task) ? task.basicExercisePlan.exercises : [];

/** Where an exercise stands after the clinic has changed its task. Those of earlier versions have no ids: they stay. */
export const placeOfExercise = (exercise: BasicExercise, before: PatientTask, now: PatientTask) =>
  exercise.id
    ? exercisesOf(now).findIndex(({ id }) => id === exercise.id)
    : exercisesOf(before).indexOf(exercise);

export const generalTaskType = 'general';

export interface GeneralTask extends Task {
  readonly type: typeof generalTaskType;
  readonly description: string;
}

export const isGeneralTask = (task: Task): task is GeneralTask => task.type === generalTaskType;

export const periodicFrequencyType = 'periodic';

export interface PeriodicFrequency extends Frequency {
  readonly type: typeof periodicFrequencyType;
  readonly period: Period;
  readonly numberOfTimesPerDay: number;
  readonly numberOfDaysPerPeriod: number;
}

export const isPeriodicFrequency = (frequency: Frequency): frequency is PeriodicFrequency =>
  frequency.type === periodicFrequencyType;

// Methods, so that the configuration of one type is also one of any type.
interface SerialisationConfig<Value> {
  /** Fails when the platform's object is not of the expected form. */
  apiDeserialiser(received: object): Value;
  persistenceSerialiser(value: Value): string;
  persistenceDeserialiser(stored: string): Value;
}

export interface TaskSerialisationConfig<T extends Task = Task> extends SerialisationConfig<T> {
  readonly taskType: T['type'];
}

export interface FrequencySerialisationConfig<
  F extends Frequency = Frequency,
> extends SerialisationConfig<F> {
  readonly frequencyType: F['type'];
}

export interface PatientTaskNotificationFactory {
  readonly taskType: string;
  readonly createNotificationSchedule: (
    patientTask: PatientTask,
    start: LocalDate,
    when: LocalTime,
    frequency: Period,
  ) => NotificationSchedule;
}

export interface PatientTaskNotificationSchedule {
  readonly id: string;
  readonly patientTaskId: string;
  readonly notificationSchedule: NotificationSchedule;
}

export interface CompletedGeneralPatientTask {
  readonly patientTask: PatientTask;
  readonly whenRecorded: ZonedDateTime;
}

export interface CompletedReadContentPatientTask extends CompletedGeneralPatientTask {
  readonly packageVersion: number;
}
