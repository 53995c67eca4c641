import { IllegalStateError, type JsonValue } from '@ql/core/errors';
import {
  exerciseSerialisationConfig,
  type Exercise,
  type ExerciseSerialisationConfig,
} from '@ql/domain/exercises';

type Settings = Readonly<Record<string, JsonValue>>;

/** The platform's form: one member, named by the exercise, holds its settings. */
type ApiExercise = Readonly<Record<string, Settings>>;

function convert(
  settings: Settings,
  keys: ExerciseSerialisationConfig['settingKeyToApiKey'],
  converters: ExerciseSerialisationConfig['settingValueToApiValue'],
  // The stem of the word in the errors' texts.
  direction: 'serialis' | 'deserialis',
  identifier: string,
): Settings {
  for (const [key, { optional }] of keys) {
    if (!optional && settings[key] === undefined) {
      throw new IllegalStateError(
        `Exercise with key '${key}' is required when ${direction}ing exercise '${identifier}'`,
      );
    }
  }
  const converted = Object.entries(settings).map(([key, value]) => {
    const converter = converters.get(key);
    const newKey = keys.get(key)?.key;
    if (newKey === undefined) {
      throw new IllegalStateError(
        `Setting key '${key}' not valid for ${direction}ation of exercise '${identifier}'`,
      );
    }
    if (!converter) {
      throw new IllegalStateError(
        `No value factory for key '${key}' for ${direction}ation of exercise '${identifier}'`,
      );
    }
    return [newKey, converter(value)] as const;
  });
  return Object.fromEntries(converted);
}

export function exerciseApiSerialiser({ key, ...settings }: Exercise): ApiExercise {
  const { exerciseIdentifier, settingKeyToApiKey, settingValueToApiValue } =
    exerciseSerialisationConfig(key);
  return {
    [exerciseIdentifier]: convert(
      settings,
      settingKeyToApiKey,
      settingValueToApiValue,
      'serialis',
      exerciseIdentifier,
    ),
  };
}

export function exerciseApiDeserialiser(received: ApiExercise): Exercise {
  const [[identifier, settings] = ['', {}]] = Object.entries(received);
  const { exerciseIdentifier, apiKeyToSettingKey, apiValueToSettingValue } =
    exerciseSerialisationConfig(identifier);
  const converted = convert(
    settings,
    apiKeyToSettingKey,
    apiValueToSettingValue,
    'deserialis',
    exerciseIdentifier,
  );
  return { key: exerciseIdentifier, ...converted };
}
