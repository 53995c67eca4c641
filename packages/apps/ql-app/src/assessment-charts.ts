import type { AssessmentType } from '@ql/domain/assessments';
import { createStandardAssessmentChart } from '@ql/frontend/assessments';
import type { Catalogue } from '@ql/frontend/start-up';

const hasChart = ({ chart, completedAssessment: { minimumScore, maximumScore } }: AssessmentType) =>
  chart !== 'none' && minimumScore !== undefined && maximumScore !== undefined;

export const chartsOf = (types: readonly AssessmentType[]): Catalogue['assessmentCharts'] =>
  new Map(types.filter(hasChart).map((type) => [type, createStandardAssessmentChart(type)]));
