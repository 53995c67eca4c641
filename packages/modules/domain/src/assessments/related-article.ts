import type { Location } from '../content';

interface ScoreLimit {
  readonly inclusive?: number;
  readonly exclusive?: number;
}

export interface RelatedArticleScoreCriteria {
  /** Whether the article is for results without a score. */
  readonly none?: boolean;
  readonly minimum?: ScoreLimit;
  readonly maximum?: ScoreLimit;
}

/** An article that is offered after a questionnaire. */
export interface AssessmentRelatedArticle {
  readonly location: Location;
  /** The key of the questionnaire's type. */
  readonly assessmentType: string;
  readonly score?: RelatedArticleScoreCriteria;
}
