import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { throwIfUndefined, IllegalStateError } from '@ql/core/errors';
import { formatDateTime, StandardDateFormat } from '@ql/core/formatting';
import type { AssessmentType } from '@ql/domain/assessments';
import type { ChartCategory, ChartZone } from '@ql/domain/charts';
import { assessmentsModuleName } from '@ql/application/assessments';
import {
  assessmentChartPointsSelector,
  completedAssessmentRecords,
  completedAssessmentSelector,
  completedAssessmentsOfTypeSelector,
} from '@ql/state/assessments';
import type { AvailableChart } from '@ql/state/charts';

import { currentState } from '../charts/current-state';

export const assessmentChartCategory: ChartCategory = {
  id: assessmentsModuleName,
  name: 'Questionnaires',
  order: 1,
};

const zonesOf = ({ scoreCategoryEnum }: AssessmentType): readonly ChartZone[] | undefined =>
  scoreCategoryEnum?.values.map(({ lowerInclusiveBound, upperExclusiveBound, colour }) => ({
    minInclusive: lowerInclusiveBound,
    maxExclusive: upperExclusiveBound,
    // Charts are made before there is a theme.
    colour: () =>
      getGlobalContainer().get(FRONTEND_TYPES.Theme).assessment.scoreCategoryColours[colour],
  }));

/** The scores of a questionnaire. */
export function createStandardAssessmentChart(type: AssessmentType): AvailableChart {
  const { minimumScore: minInclusive, maximumScore: maxInclusive } = type.completedAssessment;
  if (minInclusive === undefined || maxInclusive === undefined) {
    throw new IllegalStateError(
      `minimumScore and maximumScore of CompletedAssessment cannot be undefined. Assessment type key: ${type.key}`,
    );
  }
  const stepSize = type.chart === 'none' ? undefined : type.chart?.axisStep;
  const getPoints = () => assessmentChartPointsSelector(currentState(), type);
  return {
    id: type.key,
    name: type.name,
    category: assessmentChartCategory,
    records: completedAssessmentRecords,
    yAxis: {
      range: { type: 'static', minInclusive, maxInclusive, stepSize },
      zones: zonesOf(type),
    },
    getPoints,
    hasPoints: () => getPoints().length > 0,
    getTooltip({ id }) {
      const { score, whenCompleted } = throwIfUndefined(
        completedAssessmentSelector(currentState(), id),
        `Could not find assessment with id ${id}.`,
      );
      const when = formatDateTime(whenCompleted, StandardDateFormat.LongDateWithYear, false);
      return `${String(score)}\n${when}`;
    },
    forceRerenderSelector: (state) => completedAssessmentsOfTypeSelector(state, type).length,
  };
}
