import type { LocalDate } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import type {
  BEPDayRecordExercise,
  DailyExercisePlan,
  ExerciseSession,
} from '@ql/domain/exercises';

import { dateText, utcInstantText, utcShortText } from '../requests';
import { exerciseApiSerialiser } from './exercise';

export const dailyExercisePlanApiSerialiser = (plan: DailyExercisePlan) => ({
  id: plan.id,
  effectiveFrom: utcInstantText(plan.effectiveFrom),
  numberOfSessions: plan.numberOfSessions,
  exerciseSets: plan.exerciseSetsToBePerformed.map(({ id, numberOfReps, exercise }) => ({
    id,
    numberOfRepetitions: numberOfReps,
    exercise: exerciseApiSerialiser(exercise),
  })),
});

export function exerciseSessionSerialiser(session: ExerciseSession) {
  const { id, whenCompleted, completedExerciseSets } = session;
  if (completedExerciseSets.length === 0) {
    throw new IllegalArgumentError(
      'Session must have at least 1 completedExerciseSets to serialise',
    );
  }
  return {
    id,
    date: utcInstantText(whenCompleted),
    completedExerciseSets: completedExerciseSets.map((set) => set.id),
  };
}

export interface BasicExerciseDone {
  readonly basicExercisePlanId: string;
  readonly bepDayRecordExercise: BEPDayRecordExercise;
  readonly day: LocalDate;
  readonly basicExerciseId: string;
}

export const createBEPDayRecordExerciseApiPayload = ({
  day,
  bepDayRecordExercise,
  basicExerciseId,
}: BasicExerciseDone) => ({
  day: dateText(day),
  whenRecorded: utcShortText(bepDayRecordExercise.whenRecorded),
  basicExerciseId,
});
