import { expect, test } from 'vitest';

import {
  exerciseTaskSerialisationConfig as exercises,
  generalTaskSerialisationConfig as general,
  periodicFrequencySerialisationConfig as periodic,
  readContentTaskSerialisationConfig as reading,
} from '.';

const article = { id: 'a', packageId: 'p', title: 'Squats' };
const exercisePlan = (...list: object[]) => ({
  type: 'follow-basic-exercise-plan',
  basicExercisePlan: { id: 'plan', exercises: list },
});
const frequency = {
  type: 'periodic',
  description: 'Weekly',
  period: 'P1W',
  numberOfTimesPerDay: 1,
  numberOfDaysPerPeriod: 2,
};

test('what the clinic asks for, as it is held', () => {
  expect(exercises.apiDeserialiser(exercisePlan({ basicExerciseId: 'e', ...article }))).toEqual({
    type: 'follow-basic-exercise-plan',
    basicExercisePlan: {
      id: 'plan',
      exercises: [
        {
          id: 'e',
          contentIdentity: {
            location: { id: 'a', packageId: 'p' },
            fullTitle: { title: 'Squats' },
          },
        },
      ],
    },
  });
  expect(reading.apiDeserialiser({ type: 'read-content', contentIdentity: article })).toEqual({
    type: 'read-content',
    contentLocation: { id: 'a', packageId: 'p' },
  });
  const held = periodic.apiDeserialiser(frequency);
  expect(held.period.toString()).toBe('P7D');
  expect(periodic.persistenceDeserialiser(periodic.persistenceSerialiser(held))).toEqual(held);
});

test.each([
  ['a plan without exercises', () => exercises.apiDeserialiser(exercisePlan())],
  [
    'an exercise without its article',
    () => exercises.apiDeserialiser(exercisePlan({ basicExerciseId: 'e' })),
  ],
  ['an empty description', () => general.apiDeserialiser({ type: 'general', description: '' })],
  ['a period in words', () => periodic.apiDeserialiser({ ...frequency, period: 'weekly' })],
])('%s is refused', (_, read) => {
  expect(read).toThrow();
});
