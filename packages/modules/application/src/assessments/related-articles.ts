import { readable, reportThrown } from '@ql/core/reporting';
import type { AssessmentRelatedArticle } from '@ql/domain/assessments';
import { isArticle, type Package } from '@ql/domain/content';
import { StoredAssessmentRelatedArticle } from '@ql/persistence/assessments';
import { assessmentActions } from '@ql/state/assessments';
import { contentActions } from '@ql/state/content';
import { groupBy } from '@ql/state/kit';
import { call, put, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';

/** Keeps which articles the authors of the library recommend after a questionnaire. */
export function* followRelatedArticles({ database, contentService }: SagaDependencies) {
  async function readFrom({ index }: Package): Promise<AssessmentRelatedArticle[]> {
    const found: AssessmentRelatedArticle[] = [];
    for (const { location } of index.filter(isArticle)) {
      try {
        const related = await contentService.getBehaviour(location, 'relatedAssessments');
        for (const [assessmentType, { score }] of Object.entries(related ?? {})) {
          found.push({ location, assessmentType, score });
        }
      } catch (error) {
        // The other articles can do without this one.
        reportThrown(error);
      }
    }
    return found;
  }

  function replace(packageId: string, articles: readonly AssessmentRelatedArticle[]) {
    database.write(() => {
      database.delete(database.objects(StoredAssessmentRelatedArticle, { where: { packageId } }));
      for (const article of articles) {
        const row = StoredAssessmentRelatedArticle.from(article);
        database.create(StoredAssessmentRelatedArticle, row);
      }
    });
  }

  yield* answer(assessmentActions.loadArticles, 'latest', function* () {
    const stored = readable(database.objects(StoredAssessmentRelatedArticle), (row) =>
      row.toDomainObject(),
    );
    return groupBy(stored, ({ assessmentType }) => assessmentType);
  });

  yield* takeEvery(contentActions.packageDownloaded, function* ({ payload: downloaded }) {
    replace(downloaded.id, yield* call(readFrom, downloaded));
    yield* put(assessmentActions.loadArticles.request());
  });
}
