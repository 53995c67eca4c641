import type { JsonValue } from '@ql/core/errors';
import { createRegistry } from '@ql/core/registries';

import { createTypeRegistry } from '../registries';
import type { DailyExercisePlanType } from './daily-plan';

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
} = createTypeRegistry<DailyExercisePlanType>('DailyExercisePlanType');

export const { register: registerExerciseSerialisationConfig, get: exerciseSerialisationConfig } =
  createRegistry<string, ExerciseSerialisationConfig>({
    missing: (key) => `No ExerciseSerialisationConfig for ${key}`,
  });
