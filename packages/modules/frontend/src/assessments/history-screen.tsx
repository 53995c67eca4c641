import { convertToLocalDateTime } from '@ql/core/formatting';
import {
  assessmentTypeFromCompletedAssessment,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { assessmentActions, completedAssessmentRecords } from '@ql/state/assessments';
import { availableChartsSelector } from '@ql/state/charts';
import { hasFailed } from '@ql/state/failures';
import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';

import { MyChartSignpostingHeader } from '../charts';
import { IconOutcomes } from '../drawings';
import { routing } from '../navigation';
import { HistoryList, useAllRecords } from '../widgets';
import { assessmentChartCategory } from './chart';
import { AssessmentResultIcon } from './result-icon';

const whenOf = ({ whenCompleted }: CompletedAssessment) =>
  convertToLocalDateTime(whenCompleted, 'SameInstant');

/** All that the patient has answered, by month. */
export function AssessmentsHistoryScreen() {
  const { push } = routing(useNavigation());
  const hasCharts = useSelector(availableChartsSelector).has(assessmentChartCategory.id);
  const hasLoadFailed = useSelector(hasFailed(assessmentActions.loadCompleted));
  return (
    <HistoryList
      items={useAllRecords(completedAssessmentRecords)}
      whenOf={whenOf}
      textOf={(completed) => assessmentTypeFromCompletedAssessment(completed).name}
      iconOf={({ score }) => <AssessmentResultIcon score={score} iconSize="Compact" />}
      onOpen={({ id }) => push('Assessments_ViewCompleted', { completedAssessmentId: id })}
      EmptyIcon={IconOutcomes}
      emptyText={
        hasLoadFailed
          ? 'Your questionnaires could not be loaded.'
          : 'You have not completed any questionnaires.'
      }
      head={hasCharts ? MyChartSignpostingHeader : null}
    />
  );
}
