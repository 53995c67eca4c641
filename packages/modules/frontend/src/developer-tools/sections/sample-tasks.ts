import { Period, ZonedDateTime, type Clock } from '@ql/core/dates';
import type { ContentIdentity } from '@ql/domain/content';
import {
  followBasicExercisePlanTaskType,
  periodicFrequencyType,
  type PatientTask,
  type PeriodicFrequency,
  type Task,
} from '@ql/domain/patient-plan';
import { readContentTaskType } from '@ql/domain/programmes';
import { random } from '@ql/platform/random';

export const oncePerDay: PeriodicFrequency = {
  type: periodicFrequencyType,
  description: 'Once per day',
  numberOfTimesPerDay: 1,
  numberOfDaysPerPeriod: 1,
  period: Period.ofWeeks(1),
};

/** Neither plan nor exercise has an id, so marks that are made there end as a sync issue. */
function exerciseTask(contentIdentity: ContentIdentity): Task {
  const task = {
    type: followBasicExercisePlanTaskType,
    basicExercisePlan: { exercises: [{ contentIdentity }] },
  };
  return task;
}

export const pressUps = exerciseTask({
  location: { id: 'article-exercise-decline-press-ups', packageId: 'ql-msk-general' },
  fullTitle: { title: 'Decline press ups' },
});

const afterSurgery = exerciseTask({
  location: { id: 'article-26-weeks-after-acl-surgery', packageId: 'ql-msk-general' },
  fullTitle: {
    title: '2-6 weeks after ACL surgery',
    subtitle: 'Answers to commonly asked questions',
  },
});

const reading = {
  type: readContentTaskType,
  contentLocation: {
    id: 'article-0q--covid-2-you-are-still-recovering',
    packageId: 'ql-cv-cr',
  },
};

export const taskOf = (
  task: Task,
  clock: Clock,
  told: Pick<PatientTask, 'displayName'> & Partial<PatientTask>,
): PatientTask => ({ id: random.uuid(), whenCreated: ZonedDateTime.now(clock), task, ...told });

const archivedTask = (task: Task, clock: Clock) => {
  const now = ZonedDateTime.now(clock);
  return taskOf(task, clock, {
    displayName: 'You are still recovering',
    instructions: 'please read this before doing exercises',
    whenCreated: now.minusDays(20),
    clinicallyArchived: {
      archivedBy: { personId: random.uuid(), name: 'Dr Sample' },
      whenArchived: now,
      reason: 'No longer needed',
    },
  });
};

export const archivedTasks = (clock: Clock) =>
  [reading, afterSurgery, { type: 'unsupported-task' }].map((task) => archivedTask(task, clock));
