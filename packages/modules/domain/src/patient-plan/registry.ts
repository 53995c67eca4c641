import { createRegistry } from '@ql/core/registries';

import type {
  FrequencySerialisationConfig,
  PatientTaskNotificationFactory,
  TaskSerialisationConfig,
} from './patient-task';

// A type that nobody registered is no error here: it is kept as it came.
const missing = (type: string) => `Nothing is registered for ${type}`;

const tasks = createRegistry<string, TaskSerialisationConfig>({ missing });
export const registerTaskSerialisationConfig = (config: TaskSerialisationConfig) =>
  tasks.register(config.taskType, config);
export const getTaskSerialisationConfig = (taskType: string) => tasks.find(taskType);

const frequencies = createRegistry<string, FrequencySerialisationConfig>({ missing });
export const registerFrequencySerialisationConfig = (config: FrequencySerialisationConfig) =>
  frequencies.register(config.frequencyType, config);
export const getFrequencySerialisationConfig = (frequencyType: string) =>
  frequencies.find(frequencyType);

const notificationFactories = createRegistry<string, PatientTaskNotificationFactory>({ missing });
export const registerPatientTaskNotificationFactory = (factory: PatientTaskNotificationFactory) =>
  notificationFactories.register(factory.taskType, factory);
export const getPatientTaskNotificationFactory = (taskType: string) =>
  notificationFactories.find(taskType);
