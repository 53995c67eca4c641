import type { Location } from '../content';
import type { AssessmentScore } from './score';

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

/** Whether an article is offered after a questionnaire with this score. */
export function shouldDisplayAssessmentRelatedArticle(
  { none, minimum = {}, maximum = {} }: RelatedArticleScoreCriteria = {},
  score?: Pick<AssessmentScore, 'value'>,
): boolean {
  const limits = [minimum.inclusive, minimum.exclusive, maximum.inclusive, maximum.exclusive];
  const isLimited = limits.some((limit) => limit !== undefined);
  if (none === undefined && !isLimited) return true;
  if (!score) return none === true;
  if (!isLimited) return !none;
  const { value } = score;
  return (
    value >= (minimum.inclusive ?? -Infinity) &&
    value > (minimum.exclusive ?? -Infinity) &&
    value <= (maximum.inclusive ?? Infinity) &&
    value < (maximum.exclusive ?? Infinity)
  );
}
