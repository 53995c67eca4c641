import type { LocalTime, ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError, type JsonValue } from '@ql/core/errors';
import { random } from '@ql/platform/random';

import type { NotificationSchedule } from '../notifications';
import type { QuestionResponses } from '../questions';

/** An exercise type's key, with the settings that this type has. */
export interface Exercise {
  readonly key: string;
  readonly [setting: string]: JsonValue;
}

export interface ExerciseSet {
  readonly id: string;
  /** 0 for an exercise that is not to be performed. */
  readonly numberOfReps: number;
  readonly exercise: Exercise;
}

export interface ExerciseType {
  readonly key: string;
  readonly validateSet: (set: ExerciseSet) => {
    readonly isValid: boolean;
    readonly errors: readonly string[];
  };
  readonly standard?: {
    readonly defaultResponses: QuestionResponses;
    readonly createExerciseSetFromResponses: (
      responses: QuestionResponses,
    ) => ExerciseSet | undefined;
  };
}

export interface DailyExercisePlanType {
  readonly key: string;
  /** Names the condition in the plan's address. */
  readonly urlSlug: string;
  readonly exerciseTypes: readonly ExerciseType[];
  readonly defaultNumberOfSessions: number;
  /** By the number of sessions a day. */
  readonly defaultExerciseSessionSchedules: ReadonlyMap<number, DailyExercisePlanSessionSchedules>;
}

export interface DailyExercisePlan {
  readonly id: string;
  readonly type: DailyExercisePlanType;
  readonly effectiveFrom: ZonedDateTime;
  readonly numberOfSessions: number;
  readonly exerciseSetsToBePerformed: readonly ExerciseSet[];
  readonly exerciseSetsNotToBePerformed: readonly ExerciseSet[];
}

export class DailyExercisePlanMustHaveAtLeastOnePerformedExerciseError extends BaseExtendableError {
  override name = 'DailyExercisePlanMustHaveAtLeastOnePerformedExerciseError';
  override reportError = true;

  constructor() {
    super('A daily exercise plan must have at least one exercise to perform');
  }
}

interface DailyExercisePlanInput {
  readonly id?: string;
  readonly type: DailyExercisePlanType;
  readonly effectiveFrom: ZonedDateTime;
  readonly numberOfSessions: number;
  readonly exerciseSets: readonly ExerciseSet[];
}

export function createDailyExercisePlan({
  id = random.uuid(),
  exerciseSets,
  ...plan
}: DailyExercisePlanInput): DailyExercisePlan {
  const exerciseSetsToBePerformed = exerciseSets.filter(({ numberOfReps }) => numberOfReps !== 0);
  if (exerciseSetsToBePerformed.length === 0) {
    throw new DailyExercisePlanMustHaveAtLeastOnePerformedExerciseError();
  }
  const exerciseSetsNotToBePerformed = exerciseSets.filter(
    ({ numberOfReps }) => numberOfReps === 0,
  );
  return { ...plan, id, exerciseSetsToBePerformed, exerciseSetsNotToBePerformed };
}

export interface ExerciseSession {
  readonly id: string;
  readonly whenCompleted: ZonedDateTime;
  readonly exercisePlan: DailyExercisePlan;
  readonly completedExerciseSets: readonly ExerciseSet[];
  readonly note?: string;
}

export interface ExerciseSessionSchedule {
  readonly id: string;
  readonly when: LocalTime;
  readonly userWantsNotification: boolean;
  readonly notificationSchedule?: NotificationSchedule;
}

export interface DailyExercisePlanSessionSchedules {
  readonly id: string;
  /** Absent in the defaults of a plan type. */
  readonly plan?: DailyExercisePlan;
  /** One for each session of the day. */
  readonly sessionSchedules: readonly ExerciseSessionSchedule[];
  readonly userWantsNotifications: boolean;
  readonly userWantsRepeatNotifications: boolean;
  readonly updatedAt: ZonedDateTime;
}

export interface ExercisePlayerSettings {
  readonly audioEnabled: boolean;
  readonly vibrationEnabled: boolean;
}
