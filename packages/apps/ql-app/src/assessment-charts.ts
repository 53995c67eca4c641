import type { AssessmentType } from '@ql/domain/assessments';
import { createStandardAssessmentChart } from '@ql/frontend/assessments';
import type { AssessmentConfig } from '@ql/frontend/start-up';

/** Results far below what is possible would lie flat on the ground: these axes end above the highest. */
const steps: Readonly<Record<string, number>> = {
  'IPAQ-E': 100,
  'MORVA-WXL-DAILY-RELIEVER-INHALER-USAGE': 20,
  'MORVA-WXL-DAILY-BREATHING-EXERCISES': 60,
};

/** They have a scale, but their results are no course of anything. */
const withoutChart = ['MORVA-WXL-DAILY-ACTIVITY-RECORD', 'MORVA-WXL-DAILY-PHYSICAL-ACTIVITY'];

const hasChart = ({ key, completedAssessment }: AssessmentType) =>
  completedAssessment.minimumScore !== undefined &&
  completedAssessment.maximumScore !== undefined &&
  !withoutChart.includes(key);

export const chartsOf = (types: readonly AssessmentType[]): AssessmentConfig['assessmentCharts'] =>
  new Map(
    types
      .filter(hasChart)
      .map((type) => [type, createStandardAssessmentChart(type, steps[type.key])]),
  );
