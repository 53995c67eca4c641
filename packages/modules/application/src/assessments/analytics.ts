import {
  assessmentTypeFromCompletedAssessment,
  type AssessmentType,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { analyticsActions } from '@ql/state/analytics';

import { createAnalyticsEventNameBuilder } from '../analytics';

export const assessmentsModuleName = 'assessments';

const nameOf = createAnalyticsEventNameBuilder(assessmentsModuleName);

const told = (event: string, { key }: AssessmentType, more?: Readonly<Record<string, string>>) =>
  analyticsActions.logEvent.request({
    name: nameOf(event),
    parameters: { assessment_type: key, ...more },
  });

export const assessmentsAnalyticsEventActions = {
  completedAssessmentOpened: (completed: CompletedAssessment) =>
    told('CompletedAssessmentOpened', assessmentTypeFromCompletedAssessment(completed), {
      assessment_completed_date: completed.whenCompleted.toLocalDateTime().toString(),
    }),
  scheduleCreated: (type: AssessmentType) => told('ScheduleCreated', type),
  scheduleAmended: (type: AssessmentType) => told('ScheduleAmended', type),
  scheduleRemoved: (type: AssessmentType) => told('ScheduleRemoved', type),
};
