import type { RootState } from '../store';

export const assessmentsSelector = (state: RootState) => state.assessments;
export const inProgressAssessmentSelector = (state: RootState) =>
  state.assessments.inProgress?.assessment;
export const lastCompletedAssessmentIdSelector = (state: RootState) =>
  state.assessments.lastCompletedId;
