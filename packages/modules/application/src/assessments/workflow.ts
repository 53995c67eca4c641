import { BaseExtendableError, IllegalStateError } from '@ql/core/errors';
import {
  assessmentTypeFromAssessment,
  assessmentTypeFromCompletedAssessment,
  assessmentTypes,
  type AssessmentType,
} from '@ql/domain/assessments';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import { recordForPlatform } from '@ql/persistence/outbox';
import { assessmentActions, assessmentsSelector } from '@ql/state/assessments';
import { dayBegan } from '@ql/state/day';
import { firstScreenDrawn, loginSuccessActionTypes } from '@ql/state/sign-in';
import { select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter, readRecords } from '../workflows';
import { assessmentsAnalyticsEventActions } from './analytics';
import { followRelatedArticles } from './related-articles';
import { createSchedules, followSchedules } from './schedules';

export class AssessmentNotAvailableToUserError extends BaseExtendableError {
  override name = 'AssessmentNotAvailableToUserError';

  constructor(readonly assessmentType: AssessmentType) {
    super(
      `Attempted access of assessment of type ${assessmentType.key} when user did not have access`,
    );
  }
}

export class StartMultipleAssessmentsError extends BaseExtendableError {
  override name = 'StartMultipleAssessmentsError';

  constructor(
    readonly requestedAssessmentType: AssessmentType,
    readonly inProgressAssessmentType: AssessmentType,
  ) {
    super(
      `Tried to start [${requestedAssessmentType.key}] assessment while [${inProgressAssessmentType.key}] assessment was already in progress`,
    );
  }
}

/** Questionnaires: which there are, the one being answered, and those that are finished. */
export function* assessmentsSaga(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const schedules = createSchedules(dependencies);

  yield* answer(assessmentActions.start, 'latest', function* ({ assessmentType: requested }) {
    const { available, inProgress } = yield* select(assessmentsSelector);
    if (inProgress) {
      const current = assessmentTypeFromAssessment(inProgress.assessment);
      if (current !== requested) throw new StartMultipleAssessmentsError(requested, current);
      return inProgress;
    }
    if (!available?.includes(requested)) throw new AssessmentNotAvailableToUserError(requested);
    return { assessment: new requested.assessment() };
  });

  // Nothing here may wait: whoever finishes looks at the result in the same moment.
  yield* answer(assessmentActions.finish, 'latest', function* () {
    const { inProgress } = yield* select(assessmentsSelector);
    if (!inProgress) throw new IllegalStateError('No in-progress assessment present');
    const completedAssessment = inProgress.assessment.complete();
    recordForPlatform(database, clock, (queue) => {
      database.create(
        StoredCompletedAssessment,
        StoredCompletedAssessment.from(completedAssessment),
      );
      queue(SyncItemType.CompletedAssessment, completedAssessment.id);
    });
    const { key } = assessmentTypeFromCompletedAssessment(completedAssessment);
    const [nextOccurrence] = schedules.nextOccurrences(key);
    return { completedAssessment, nextOccurrence };
  });

  yield* readRecords(dependencies, {
    type: StoredCompletedAssessment,
    load: assessmentActions.loadCompleted,
    when: 'whenCompleted',
    types: assessmentTypes,
  });
  yield* followSchedules(schedules);
  yield* followRelatedArticles(dependencies);
  yield* putAfter(
    assessmentActions.completedAssessmentOpened,
    assessmentsAnalyticsEventActions.completedAssessmentOpened,
  );

  yield* putAfter(loginSuccessActionTypes, () => assessmentActions.loadNext.request());
  yield* putAfter(firstScreenDrawn, () => assessmentActions.loadArticles.request());
  yield* putAfter(dayBegan, () => assessmentActions.loadNext.request());
}
