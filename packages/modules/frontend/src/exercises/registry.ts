import {
  getExerciseTypeFromExerciseTypeIdentifier,
  type DailyExercisePlanType,
  type ExerciseType,
} from '@ql/domain/exercises';
import { createConfigRegistry } from '@ql/domain/registries';

export const {
  register: registerDailyExercisePlanTypeFrontendConfig,
  get: dailyExercisePlanTypeFrontendConfigFromType,
} = createConfigRegistry<DailyExercisePlanType, object>(
  'Daily Exercise Plan Type Frontend Config not registered for type:',
);

export const {
  register: registerExerciseTypeFrontendConfig,
  get: exerciseTypeFrontendConfigFromType,
} = createConfigRegistry<ExerciseType, object>(
  'Exercise Type Frontend Config not registered for type:',
);

export const exerciseTypeFrontendConfigFromKey = (identifier: string) =>
  exerciseTypeFrontendConfigFromType(getExerciseTypeFromExerciseTypeIdentifier(identifier));
