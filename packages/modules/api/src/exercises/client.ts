import type { LocalDate } from '@ql/core/dates';
import { IllegalArgumentError, type JsonValue } from '@ql/core/errors';
import { HttpCommunicationError } from '@ql/domain/communication';
import {
  createDailyExercisePlan,
  type BEPDayRecordExercise,
  type DailyExercisePlan,
  type DailyExercisePlanType,
  type ExerciseSession,
} from '@ql/domain/exercises';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import * as v from 'valibot';

import {
  dateText,
  path,
  readForm,
  utcInstantText,
  utcShortText,
  zonedDateTime,
  type PlatformClient,
} from '../requests';
import { exercisePayload, readExercise } from './exercise';

// What was parsed as JSON is nothing else.
const json = v.custom<JsonValue>(() => true);

const planForm = v.object({
  id: v.string(),
  effectiveFrom: zonedDateTime,
  numberOfSessions: v.number(),
  exerciseSets: v.array(
    v.object({
      id: v.string(),
      numberOfRepetitions: v.number(),
      exercise: v.pipe(v.record(v.string(), v.record(v.string(), json)), v.transform(readExercise)),
    }),
  ),
});

function readPlan(document: unknown, type: DailyExercisePlanType): DailyExercisePlan {
  const { exerciseSets, ...plan } = readForm(planForm, document);
  return createDailyExercisePlan({
    ...plan,
    type,
    exerciseSets: exerciseSets.map(({ numberOfRepetitions, ...set }) => ({
      ...set,
      numberOfReps: numberOfRepetitions,
    })),
  });
}

const pathOfPlan = ({ urlSlug }: DailyExercisePlanType, patient: string) =>
  path`/patients/${patient}/conditions/${urlSlug}/daily-plan`;

export const dailyExercisePlanPayload = (plan: DailyExercisePlan) => ({
  id: plan.id,
  effectiveFrom: utcInstantText(plan.effectiveFrom),
  numberOfSessions: plan.numberOfSessions,
  exerciseSets: plan.exerciseSetsToBePerformed.map(({ id, numberOfReps, exercise }) => ({
    id,
    numberOfRepetitions: numberOfReps,
    exercise: exercisePayload(exercise),
  })),
});

interface BasicExerciseDone {
  readonly basicExercisePlanId: string;
  readonly bepDayRecordExercise: BEPDayRecordExercise;
  readonly day: LocalDate;
  readonly basicExerciseId: string;
}

export const exercisesClient = ({ read, records }: PlatformClient) => ({
  /** Nothing when the patient has no plan of this type. */
  getCurrentDailyExercisePlan: async (
    { patient }: User,
    token: QuarroJWT,
    type: DailyExercisePlanType,
    signal?: AbortSignal,
  ): Promise<DailyExercisePlan | undefined> => {
    try {
      const { body } = await read(token, pathOfPlan(type, patient.identity.personId), { signal });
      return readPlan(body, type);
    } catch (error) {
      if (error instanceof HttpCommunicationError && error.statusCode === 404) return undefined;
      throw error;
    }
  },

  recordDailyExercisePlan: records(
    'PUT',
    ({ type }, patient) => pathOfPlan(type, patient),
    dailyExercisePlanPayload,
  ),

  recordExerciseSession: records(
    'POST',
    ({ exercisePlan }, patient) =>
      path`/patients/${patient}/exercise-plans/${exercisePlan.id}/exercise-session`,
    ({ id, whenCompleted, completedExerciseSets }: ExerciseSession) => {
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
    },
  ),

  recordBEPDayRecordExercise: records(
    'POST',
    ({ basicExercisePlanId }, patient) =>
      path`/patients/${patient}/basic-exercise-plan/${basicExercisePlanId}/record`,
    ({ day, bepDayRecordExercise, basicExerciseId }: BasicExerciseDone) => ({
      day: dateText(day),
      whenRecorded: utcShortText(bepDayRecordExercise.whenRecorded),
      basicExerciseId,
    }),
    false,
  ),
});
