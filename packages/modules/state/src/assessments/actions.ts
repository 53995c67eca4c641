import type {
  Assessment,
  AssessmentOccurrence,
  AssessmentRelatedArticle,
  AssessmentSchedule,
  AssessmentType,
  CompletedAssessment,
} from '@ql/domain/assessments';
import type { QuestionResponse } from '@ql/domain/questions';

import { action, asyncAction, type Extent, type Read } from '../kit';

export interface InProgressAssessment {
  readonly assessment: Assessment;
}

export interface FinishedAssessment {
  readonly completedAssessment: CompletedAssessment;
  readonly nextOccurrence?: AssessmentOccurrence;
}

/** By the key of the questionnaire's type. */
export type RelatedArticles = ReadonlyMap<string, readonly AssessmentRelatedArticle[]>;

export const assessmentActions = {
  start: asyncAction<{ readonly assessmentType: AssessmentType }, InProgressAssessment>(
    '@@assessment/START',
  ),
  addResponse: action<QuestionResponse>('@@assessment/ADD_RESPONSE'),
  removeResponse: action<QuestionResponse>('@@assessment/REMOVE_RESPONSE'),
  finish: asyncAction<void, FinishedAssessment>('@@assessment/FINISH'),
  abandon: action('@@assessment/ABANDON'),
  loadCompleted: asyncAction<Extent, Read<CompletedAssessment>>('@@assessment/LOAD_COMPLETED'),
  loadArticles: asyncAction<void, RelatedArticles>('@@assessment/LOAD_ARTICLES'),
  loadNext: asyncAction<void, readonly AssessmentOccurrence[]>('@@assessment/LOAD_NEXT'),
  schedule: asyncAction<AssessmentSchedule, AssessmentOccurrence>('@@assessment/SCHEDULE'),
  removeSchedule: asyncAction<AssessmentType, AssessmentType>('@@assessment/REMOVE_SCHEDULE'),
  completedAssessmentOpened: action<CompletedAssessment>(
    '@@assessment/COMPLETED_ASSESSMENT_OPENED',
  ),
};
