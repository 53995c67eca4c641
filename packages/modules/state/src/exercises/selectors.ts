import { createSelector } from 'reselect';

import { groupBy } from '../kit';
import type { RootState } from '../store';

export const exercisesSelector = (state: RootState) => state.exercises;
export const sessionHistorySelector = (state: RootState) => state.exercises.sessionHistory;
export const dailyExercisePlanHistorySelector = (state: RootState) =>
  state.exercises.dailyExercisePlanHistory;

/** The latest of each type first. */
export const dailyExercisePlanHistoryGroupedByTypeSelector = createSelector(
  dailyExercisePlanHistorySelector,
  (plans) => groupBy(plans, ({ type }) => type.key),
);

export const patientTaskIdToDayRecordsSelector = (state: RootState) =>
  state.basicExercise.dayRecords;

export const bepDayRecordsByTaskSelector = (state: RootState, patientTaskId: string) =>
  state.basicExercise.dayRecords.get(patientTaskId);

export const bepDayRecordSelector = (state: RootState, patientTaskId: string, epochDay: number) =>
  bepDayRecordsByTaskSelector(state, patientTaskId)?.get(epochDay);

/** The day on which this exercise was marked as done. */
export function bepDayRecordByExerciseRecordIdSelector(state: RootState, exerciseRecordId: string) {
  for (const dayRecords of state.basicExercise.dayRecords.values()) {
    for (const record of dayRecords.values()) {
      if (record.exerciseRecords.some(({ id }) => id === exerciseRecordId)) return record;
    }
  }
  return undefined;
}
