import { StartMultipleAssessmentsError } from '@ql/application/assessments';
import type { SagaDependencies } from '@ql/application/start-up';
import { assessmentTypeFromCompletedAssessment, type AssessmentType } from '@ql/domain/assessments';
import { RealmCompletedAssessment } from '@ql/persistence/assessments';
import { alert } from '@ql/platform/dialogs';
import { assessmentActions } from '@ql/state/assessments';
import { put, takeEvery, takeLatest } from 'typed-redux-saga';

import { getNavigationContainerRef, vesk, type RouteName } from '../navigation';
import { todayCardActions } from '../today/slice';
import {
  assessmentShouldBeCompletedAtLeastOnceTodayCardIdentifier as cardIdentifier,
  createAssessmentShouldBeCompletedAtLeastOnceTodayCard as createCard,
} from './today-cards';

const QUESTIONNAIRE_ROUTES: readonly (RouteName | undefined)[] = [
  'Assessments_TakeAssessmentLauncher',
  'Assessments_TakeAssessment',
];

function openQuestionnaire() {
  const navigation = getNavigationContainerRef();
  if (QUESTIONNAIRE_ROUTES.includes(navigation.getCurrentRoute()?.name)) {
    console.log('Assessment screen is already active, so skip navigation');
  } else vesk(navigation).push('Assessments_TakeAssessmentLauncher');
}

function explainFailedStart({ payload: error }: { readonly payload: Error }) {
  if (!(error instanceof StartMultipleAssessmentsError)) return;
  const { requestedAssessmentType: requested, inProgressAssessmentType: inProgress } = error;
  void alert(
    `${requested.name} questionnaire`,
    `You're already completing a ${inProgress.name} questionnaire.\n\nYou can start a ${requested.name} questionnaire after you're finished with this one.`,
  );
}

/** Brings questionnaires to Today, and the patient to the questionnaire that was started. */
export function createAssessmentsFrontendSaga({ realm }: SagaDependencies) {
  return {
    *run() {
      yield* takeEvery(assessmentActions.start.failure, explainFailedStart);
      yield* takeEvery(assessmentActions.start.success, openQuestionnaire);

      yield* takeEvery(assessmentActions.finish.success, function* ({ payload }) {
        const type = assessmentTypeFromCompletedAssessment(payload.completedAssessment);
        if (type.shouldBeCompletedAtLeastOnce) {
          yield* put(todayCardActions.removeCards([cardIdentifier(type)]));
        }
      });

      yield* takeLatest(assessmentActions.availabilityChanged, function* ({ payload: available }) {
        const wanted = available.filter((type) => type.shouldBeCompletedAtLeastOnce);
        // The state may not hold the finished ones yet.
        const finished = realm.objects(RealmCompletedAssessment, { distinct: 'type' });
        const isFinished = ({ key }: AssessmentType) => finished.some(({ type }) => type === key);
        const due = wanted.filter((type) => !isFinished(type));
        yield* put(todayCardActions.removeCards(wanted.filter(isFinished).map(cardIdentifier)));
        yield* put(todayCardActions.addCards(due.map(createCard)));
      });
    },
  };
}
