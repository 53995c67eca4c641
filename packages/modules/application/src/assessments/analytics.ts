import {
  assessmentTypeFromCompletedAssessment,
  type AssessmentType,
  type CompletedAssessment,
} from '@ql/domain/assessments';

import { eventActionsOf } from '../analytics';

export const assessmentsModuleName = 'assessments';

const event = eventActionsOf(assessmentsModuleName);

const ofType = ({ key }: AssessmentType) => ({ assessment_type: key });

export const assessmentsAnalyticsEventActions = {
  completedAssessmentOpened: event(
    'CompletedAssessmentOpened',
    (completed: CompletedAssessment) => ({
      ...ofType(assessmentTypeFromCompletedAssessment(completed)),
      assessment_completed_date: completed.whenCompleted.toLocalDateTime().toString(),
    }),
  ),
  scheduleCreated: event('ScheduleCreated', ofType),
  scheduleAmended: event('ScheduleAmended', ofType),
  scheduleRemoved: event('ScheduleRemoved', ofType),
};
