import { IllegalStateError } from '@ql/core/errors';
import {
  assessmentTypeFromCompletedAssessment,
  type CompletedAssessment,
} from '@ql/domain/assessments';

import { answersPayload } from '../questions';
import { path, utcShortText, type PlatformClient } from '../requests';

export const assessmentsClient = ({ records }: PlatformClient) => ({
  recordAssessment: records(
    'POST',
    (_, patient) => path`/patients/${patient}/completed-assessments`,
    (completed: CompletedAssessment) => {
      const { id, whenCompleted, responses, score } = completed;
      const type = assessmentTypeFromCompletedAssessment(completed);
      const { scoreName } = type.apiSerialisationConfig;
      if (score && scoreName === undefined) {
        throw new IllegalStateError('scoreName must be provided when a score is present');
      }
      return {
        id,
        assessment: type.key,
        date: utcShortText(whenCompleted),
        scores: score && scoreName !== undefined ? { [scoreName]: score.value } : {},
        responses: answersPayload(responses, type.apiSerialisationConfig),
      };
    },
  ),
});
