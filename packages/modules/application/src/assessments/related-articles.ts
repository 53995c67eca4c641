import { readable } from '@ql/core/reporting';
import { StoredAssessmentRelatedArticle } from '@ql/persistence/assessments';
import { assessmentActions } from '@ql/state/assessments';
import { contentActions } from '@ql/state/content';
import { groupBy } from '@ql/state/kit';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';

/** Tells which articles the authors of the library recommend after a questionnaire. */
export function* followRelatedArticles({ database }: SagaDependencies) {
  yield* answer(assessmentActions.loadArticles, 'latest', function* () {
    const stored = readable(database.objects(StoredAssessmentRelatedArticle), (row) =>
      row.toDomainObject(),
    );
    return groupBy(stored, ({ assessmentType }) => assessmentType);
  });
  yield* putAfter(contentActions.packageDownloaded, () => assessmentActions.loadArticles.request());
}
