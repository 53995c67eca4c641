import { ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { createDailyExercisePlan, type DailyExercisePlanType } from '.';

const type: DailyExercisePlanType = {
  key: 'HANDS',
  urlSlug: 'hands',
  exerciseTypes: [],
  defaultNumberOfSessions: 1,
  defaultExerciseSessionSchedules: new Map(),
};

const planOf = (...numbersOfReps: number[]) =>
  createDailyExercisePlan({
    type,
    effectiveFrom: ZonedDateTime.parse('2024-03-05T09:30Z'),
    numberOfSessions: 2,
    exerciseSets: numbersOfReps.map((numberOfReps, index) => ({
      id: `${index}`,
      numberOfReps,
      exercise: { key: 'FIST' },
    })),
  });

test('exercises without repetitions are kept apart, and others there must be', () => {
  const plan = planOf(3, 0, 5);
  expect(plan.exerciseSetsToBePerformed.map(({ id }) => id)).toEqual(['0', '2']);
  expect(plan.exerciseSetsNotToBePerformed.map(({ id }) => id)).toEqual(['1']);
  expect(plan.id).not.toBe(planOf(1).id);
  expect(() => planOf(0)).toThrow('at least one exercise');
});
