import { expect, test } from 'vitest';

import { shouldDisplayAssessmentRelatedArticle, type RelatedArticleScoreCriteria } from '.';

const fromTenToTwenty = { minimum: { inclusive: 10 }, maximum: { exclusive: 20 } };
const aboveTenToTwenty = { minimum: { exclusive: 10 }, maximum: { inclusive: 20 } };

test.each<[RelatedArticleScoreCriteria | undefined, (number | undefined)[], offered: unknown[]]>([
  [undefined, [undefined, 0, 99], [undefined, 0, 99]],
  [{ minimum: {}, maximum: {} }, [undefined, 0], [undefined, 0]],
  [{ none: true }, [undefined, 0], [undefined]],
  [{ none: false }, [undefined, 0], [0]],
  [fromTenToTwenty, [undefined, 9.9, 10, 19.9, 20], [10, 19.9]],
  [aboveTenToTwenty, [10, 10.1, 20, 20.1], [10.1, 20]],
  [{ ...fromTenToTwenty, none: true }, [undefined, 9, 10], [undefined, 10]],
])('with %j', (criteria, scores, offered) => {
  const isOffered = (value: number | undefined) =>
    shouldDisplayAssessmentRelatedArticle(criteria, value === undefined ? undefined : { value });
  expect(scores.filter(isOffered)).toEqual(offered);
});
