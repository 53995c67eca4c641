import {
  assessmentTypeFromCompletedAssessment,
  assessmentTypes,
  type AssessmentType,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { createSelector } from 'reselect';

import { byPlaceAmong, groupBy, keepingEqualLists, latestFirst, type RecordKind } from '../kit';
import type { RootState } from '../store';
import { assessmentActions } from './actions';

export const assessmentsSelector = (state: RootState) => state.assessments;
export const inProgressAssessmentSelector = (state: RootState) =>
  state.assessments.inProgress?.assessment;
export const lastCompletedAssessmentIdSelector = (state: RootState) =>
  state.assessments.lastCompletedId;

export const availableAssessmentTypesSelector = (state: RootState) => state.assessments.available;

/** In the order of display. */
export const orderedAvailableAssessmentTypesSelector = createSelector(
  availableAssessmentTypesSelector,
  (available = []) =>
    available.toSorted(
      byPlaceAmong(
        assessmentTypes().map(({ key }) => key),
        ({ key }) => key,
        (key) => `The assessment type ${key} is not registered in app config`,
      ),
    ),
);

export const completedAssessmentSelector = (state: RootState, id: string) =>
  state.assessments.completed.byId.get(id);

const completedAssessmentsArraySelector = createSelector(
  (state: RootState) => state.assessments.completed.byId,
  (completed) => [...completed.values()],
);

export const completedAssessmentRecords: RecordKind<RootState, CompletedAssessment> = {
  recordsIn: ({ assessments }) => assessments.completed,
  load: assessmentActions.loadCompleted,
  listIn: createSelector(completedAssessmentsArraySelector, (completed) =>
    latestFirst(completed, ({ whenCompleted }) => whenCompleted),
  ),
};

export const completedAssessmentsByTypeSelector = createSelector(
  completedAssessmentsArraySelector,
  (completed) => groupBy(completed, assessmentTypeFromCompletedAssessment),
);

/** The latest first. */
export const completedAssessmentsOfTypeSelector = createSelector(
  (state: RootState, type: AssessmentType) => completedAssessmentsByTypeSelector(state).get(type),
  (completed = []) => latestFirst(completed, ({ whenCompleted }) => whenCompleted),
  keepingEqualLists,
);

/** The oldest first. Results without a score have no place on a chart. */
export const assessmentChartPointsSelector = createSelector(
  completedAssessmentsOfTypeSelector,
  (completed) =>
    completed.toReversed().flatMap(({ id, whenCompleted, score }) => {
      if (!score) return [];
      return { id, when: whenCompleted.toInstant().toEpochMilli(), value: score.value };
    }),
);
