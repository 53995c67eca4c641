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
  config: ExerciseSerialisationConfig,
  // The stem of the word in the errors' texts.
  direction: 'serialis' | 'deserialis',
): Settings {
  const { exerciseIdentifier: identifier } = config;
  const isSent = direction === 'serialis';
  const keys = isSent ? config.settingKeyToApiKey : config.apiKeyToSettingKey;
  const converters = isSent ? config.settingValueToApiValue : config.apiValueToSettingValue;

  for (const [key, { optional }] of keys) {
    if (!optional && settings[key] === undefined) {
      throw new IllegalStateError(
        `Exercise with key '${key}' is required when ${direction}ing exercise '${identifier}'`,
      );
    }
  }
  const converted = Object.entries(settings).map(([key, value]) => {
    const newKey = keys.get(key)?.key;
    if (newKey === undefined) {
      throw new IllegalStateError(
        `Setting key '${key}' not valid for ${direction}ation of exercise '${identifier}'`,
      );
    }
    const converter = converters.get(key);
    if (!converter) {
      throw new IllegalStateError(
        `No value factory for key '${key}' for ${direction}ation of exercise '${identifier}'`,
      );
    }
    return [newKey, converter(value)] as const;
  });
  return Object.fromEntries(converted);
}

export function exercisePayload({ key, ...settings }: Exercise): ApiExercise {
  const config = exerciseSerialisationConfig(key);
  return { [config.exerciseIdentifier]: convert(settings, config, 'serialis') };
}

export function readExercise(received: ApiExercise): Exercise {
  const [[identifier, settings] = ['', {}]] = Object.entries(received);
  const config = exerciseSerialisationConfig(identifier);
  return { key: config.exerciseIdentifier, ...convert(settings, config, 'deserialis') };
}
