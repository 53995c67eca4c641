import type { JsonValue } from '@ql/core/errors';
import { HttpCommunicationError } from '@ql/domain/communication';
import {
  createDailyExercisePlan,
  type DailyExercisePlan,
  type DailyExercisePlanType,
} from '@ql/domain/exercises';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import * as v from 'valibot';

import {
  AbstractQLPlatformApiClient,
  onPatientApi,
  path,
  readForm,
  zonedDateTime,
} from '../requests';
import { exerciseApiDeserialiser } from './exercise';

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
      exercise: v.pipe(
        v.record(v.string(), v.record(v.string(), json)),
        v.transform(exerciseApiDeserialiser),
      ),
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

export class QLPlatformExerciseApiClient extends AbstractQLPlatformApiClient {
  /** Nothing when the patient has no plan of this type. */
  readonly getCurrentDailyExercisePlan = async (
    { patient }: User,
    token: QuarroJWT,
    type: DailyExercisePlanType,
  ): Promise<DailyExercisePlan | undefined> => {
    const { urlSlug } = type;
    const { personId } = patient.identity;
    try {
      const { body } = await this.sendGetRequest(
        token,
        path`/patients/${personId}/conditions/${urlSlug}/daily-plan`,
      );
      return readPlan(body, type);
    } catch (error) {
      if (error instanceof HttpCommunicationError && error.statusCode === 404) return undefined;
      throw error;
    }
  };
}

export const qlPlatformExerciseApiClientFactory = onPatientApi(QLPlatformExerciseApiClient);
