import type { LocalDate } from '@ql/core/dates';
import { createSelector } from 'reselect';

import { groupBy } from '../kit';
import type { RootState } from '../store';
import { epochDayOf, getSessionSummaryOnDate } from './daily-summary';

export const exercisesSelector = (state: RootState) => state.exercises;
const sessionHistorySelector = (state: RootState) => state.exercises.sessionHistory;
const dailyExercisePlanHistorySelector = (state: RootState) =>
  state.exercises.dailyExercisePlanHistory;

/** The latest of each type first. */
const planHistoryByTypeSelector = createSelector(dailyExercisePlanHistorySelector, (plans) =>
  groupBy(plans, ({ type }) => type.key),
);

/** By the key of their plan's type, then by epoch day. The latest first. */
const sessionHistoryByPlanTypeAndDateSelector = createSelector(
  sessionHistorySelector,
  (sessions = []) => {
    const byType = groupBy(sessions, ({ exercisePlan }) => exercisePlan.type.key);
    return new Map(
      [...byType].map(([key, ofType]) => [
        key,
        groupBy(ofType, ({ whenCompleted }) => epochDayOf(whenCompleted)),
      ]),
    );
  },
);

/** Nothing for a type without a plan. */
export const exerciseSessionSummaryByDaySelector = createSelector(
  [
    sessionHistoryByPlanTypeAndDateSelector,
    planHistoryByTypeSelector,
    (_: RootState, planTypeKey: string) => planTypeKey,
    (_state: RootState, _key: string, day: LocalDate) => day.toEpochDay(),
  ],
  (sessions, plans, key, epochDay) => {
    const ofType = plans.get(key);
    return ofType && getSessionSummaryOnDate(epochDay, sessions.get(key) ?? new Map(), ofType);
  },
);

export const bepDayRecordsByTaskSelector = (state: RootState, patientTaskId: string) =>
  state.basicExercise.dayRecords.get(patientTaskId);

export const bepDayRecordSelector = (state: RootState, patientTaskId: string, epochDay: number) =>
  bepDayRecordsByTaskSelector(state, patientTaskId)?.get(epochDay);
