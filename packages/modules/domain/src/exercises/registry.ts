import type { JsonValue } from '@ql/core/errors';
import { createRegistry } from '@ql/core/registries';

import { createTypeRegistry } from '../registries';
import type { DailyExercisePlanType, ExerciseType } from './daily-plan';

export interface DailyExercisePlanApiSerialisationConfig {
  /** Names the condition in the plan's address. */
  readonly urlSlug: string;
}

interface ConvertedKey {
  readonly key: string;
  readonly optional: boolean;
}

type Converter = (value: JsonValue) => JsonValue;

/** How an exercise's settings are named and written by the platform. */
export interface ExerciseSerialisationConfig {
  readonly exerciseIdentifier: string;
  readonly settingKeyToApiKey: ReadonlyMap<string, ConvertedKey>;
  readonly settingValueToApiValue: ReadonlyMap<string, Converter>;
  readonly apiKeyToSettingKey: ReadonlyMap<string, ConvertedKey>;
  readonly apiValueToSettingValue: ReadonlyMap<string, Converter>;
}

export const {
  register: registerDailyExercisePlanType,
  get: dailyExercisePlanType,
  values: dailyExercisePlanTypes,
  clear: clearDailyExercisePlanTypes,
} = createTypeRegistry<DailyExercisePlanType>('DailyExercisePlanType');

export const {
  register: registerExerciseType,
  get: getExerciseTypeFromExerciseTypeIdentifier,
  clear: clearExerciseTypes,
} = createTypeRegistry<ExerciseType>('ExerciseType');

const planConfigs = createRegistry<string, DailyExercisePlanApiSerialisationConfig>({
  missing: (key) => `No DailyExercisePlanApiSerialisationConfig registered for key '${key}'`,
  refuseDuplicate: (key) =>
    `DailyExercisePlanApiSerialisationConfig with plan type ${key} already registered, ignoring request`,
});

export const registerDailyExercisePlanSerialisationConfig = (
  { key }: DailyExercisePlanType,
  config: DailyExercisePlanApiSerialisationConfig,
) => planConfigs.register(key, config);
export const dailyExercisePlanSerialisationConfig = ({ key }: DailyExercisePlanType) =>
  planConfigs.get(key);
export const dailyExercisePlanSerialisationConfigs = () => planConfigs.values();
export const clearDailyExercisePlanSerialisationConfig = () => planConfigs.clear();

export const {
  register: registerExerciseSerialisationConfig,
  get: exerciseSerialisationConfig,
  clear: clearExerciseSerialisationConfigs,
} = createRegistry<string, ExerciseSerialisationConfig>({
  missing: (key) => `No ExerciseSerialisationConfig for ${key}`,
});
