import { IllegalStateError } from '@ql/core/errors';
import {
  assessmentTypeFromCompletedAssessment,
  type CompletedAssessment,
} from '@ql/domain/assessments';

import { questionResponseApiSerialiser } from '../questions';
import { utcShortText } from '../requests';

export function completedAssessmentToApiContract(completed: CompletedAssessment) {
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
    responses: questionResponseApiSerialiser(responses, type.apiSerialisationConfig),
  };
}
