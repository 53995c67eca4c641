import { Period } from '@ql/core/dates';
import {
  followBasicExercisePlanTaskType,
  generalTaskType,
  periodicFrequencyType,
  type FollowBasicExercisePlanTask,
  type FrequencySerialisationConfig,
  type GeneralTask,
  type PeriodicFrequency,
  type TaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import { readContentTaskType, type ReadContentTask } from '@ql/domain/programmes';
import * as v from 'valibot';

import { period, readForm } from '../requests';

const filledText = v.pipe(v.string(), v.minLength(1));

const contentIdentity = {
  id: v.string(),
  packageId: v.string(),
  title: v.string(),
  subtitle: v.optional(v.string()),
};

const exercise = v.pipe(
  v.object({
    basicExerciseId: v.string(),
    instructions: v.optional(v.string()),
    ...contentIdentity,
  }),
  v.transform(({ basicExerciseId, instructions, id, packageId, ...fullTitle }) => ({
    id: basicExerciseId,
    instructions,
    contentIdentity: { location: { id, packageId }, fullTitle },
  })),
);

const followBasicExercisePlanTask = v.object({
  type: v.literal(followBasicExercisePlanTaskType),
  basicExercisePlan: v.object({
    id: v.string(),
    exercises: v.pipe(v.array(exercise), v.minLength(1)),
  }),
});

const readContentTask = v.pipe(
  v.object({ type: v.literal(readContentTaskType), contentIdentity: v.object(contentIdentity) }),
  v.transform(({ type, contentIdentity: { id, packageId } }) => ({
    type,
    contentLocation: { id, packageId },
  })),
);

const generalTask = v.object({ type: v.literal(generalTaskType), description: filledText });

const periodicFrequency = v.object({
  type: v.literal(periodicFrequencyType),
  description: filledText,
  period,
  numberOfTimesPerDay: v.number(),
  numberOfDaysPerPeriod: v.number(),
});

const storedAsJson = {
  persistenceSerialiser: (value: object) => JSON.stringify(value),
  persistenceDeserialiser: (stored: string) => JSON.parse(stored),
};

export const exerciseTaskSerialisationConfig: TaskSerialisationConfig<FollowBasicExercisePlanTask> =
  {
    taskType: followBasicExercisePlanTaskType,
    apiDeserialiser: (received) => readForm(followBasicExercisePlanTask, received),
    ...storedAsJson,
  };

export const readContentTaskSerialisationConfig: TaskSerialisationConfig<ReadContentTask> = {
  taskType: readContentTaskType,
  apiDeserialiser: (received) => readForm(readContentTask, received),
  ...storedAsJson,
};

export const generalTaskSerialisationConfig: TaskSerialisationConfig<GeneralTask> = {
  taskType: generalTaskType,
  apiDeserialiser: (received) => readForm(generalTask, received),
  ...storedAsJson,
};

export const periodicFrequencySerialisationConfig: FrequencySerialisationConfig<PeriodicFrequency> =
  {
    frequencyType: periodicFrequencyType,
    apiDeserialiser: (received) => readForm(periodicFrequency, received),
    // A period becomes its text by itself.
    persistenceSerialiser: (frequency) => JSON.stringify(frequency),
    persistenceDeserialiser(stored) {
      const frequency = JSON.parse(stored);
      return { ...frequency, type: periodicFrequencyType, period: Period.parse(frequency.period) };
    },
  };
