import { ZonedDateTime } from '@ql/core/dates';
import type { DailyExercisePlan } from '@ql/domain/exercises';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { exercisesActions } from '.';

const planOf = (key: string, id: string, day: string): DailyExercisePlan => ({
  id,
  type: {
    key,
    urlSlug: '',
    exerciseTypes: [],
    defaultNumberOfSessions: 1,
    defaultExerciseSessionSchedules: new Map(),
  },
  effectiveFrom: ZonedDateTime.parse(`${day}T08:00Z`),
  numberOfSessions: 0,
  exerciseSetsToBePerformed: [],
  exerciseSetsNotToBePerformed: [],
});

const savedPlan = (dailyExercisePlan: DailyExercisePlan) =>
  exercisesActions.saveDailyActiveExercisePlanAndSessionSchedules.success({
    dailyExercisePlan,
    planSessionSchedules: {
      id: dailyExercisePlan.id,
      sessionSchedules: [],
      userWantsNotifications: false,
      userWantsRepeatNotifications: false,
      updatedAt: dailyExercisePlan.effectiveFrom,
    },
  });

test('a saved plan takes the place of its type, and its own in the history', () => {
  const store = createReduxStore();
  const [hands, feet] = [planOf('HANDS', '1', '2024-03-05'), planOf('FEET', '2', '2024-03-01')];
  const saved = planOf('HANDS', '3', '2024-03-03');
  expect(() => store.dispatch(savedPlan(saved))).toThrow('schedules were not loaded');

  const { loadActiveDailyExercisePlanSessionSchedules, loadDailyExercisePlans } = exercisesActions;
  store.dispatch(loadActiveDailyExercisePlanSessionSchedules.success(new Map()));
  store.dispatch(
    loadDailyExercisePlans.success({
      planHistory: [hands, feet],
      activePlans: new Map([
        ['HANDS', hands],
        ['FEET', feet],
      ]),
    }),
  );
  store.dispatch(savedPlan(saved));
  const { active, activeSessionSchedules, dailyExercisePlanHistory } = store.getState().exercises;
  expect([...(active?.values() ?? [])]).toEqual([saved, feet]);
  expect(activeSessionSchedules?.get('HANDS')?.get(0)?.id).toBe('3');
  expect(dailyExercisePlanHistory).toEqual([hands, saved, feet]);
});
