import { StartMultipleAssessmentsError } from '@ql/application/assessments';
import type { SagaDependencies } from '@ql/application/start-up';
import { putAfter } from '@ql/application/workflows';
import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import {
  assessmentTypeFromCompletedAssessment,
  assessmentTypeFromSchedule,
  type AssessmentOccurrence,
  type AssessmentType,
} from '@ql/domain/assessments';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import { alert } from '@ql/platform/dialogs';
import {
  assessmentActions,
  assessmentsSelector,
  createSortAssessmentTypesByAppConfigDisplayOrder,
} from '@ql/state/assessments';
import { chartsFrontendActions } from '@ql/state/charts';
import { call, put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import { getNavigationContainerRef, routing, type RouteName } from '../navigation';
import { todayCardActions } from '../today/slice';
import { assessmentChartCategory } from './chart';
import {
  assessmentDueTodayCardIdentifier,
  assessmentShouldBeCompletedAtLeastOnceTodayCardIdentifier as onceCardIdentifier,
  createAssessmentDueTodayCard,
  createAssessmentShouldBeCompletedAtLeastOnceTodayCard as createOnceCard,
  createSetupAssessmentSchedulesTodayCard,
  setupAssessmentSchedulesTodayCardIdentifier,
} from './today-cards';

const { addCards, removeCards } = todayCardActions;

const QUESTIONNAIRE_ROUTES: readonly (RouteName | undefined)[] = [
  'Assessments_TakeAssessmentLauncher',
  'Assessments_TakeAssessment',
];

function openQuestionnaire() {
  const navigation = getNavigationContainerRef();
  if (QUESTIONNAIRE_ROUTES.includes(navigation.getCurrentRoute()?.name)) {
    console.log('Assessment screen is already active, so skip navigation');
  } else routing(navigation).push('Assessments_TakeAssessmentLauncher');
}

function explainFailedStart({ payload: error }: { readonly payload: Error }) {
  if (!(error instanceof StartMultipleAssessmentsError)) return;
  const { requestedAssessmentType: requested, inProgressAssessmentType: inProgress } = error;
  void alert(
    `${requested.name} questionnaire`,
    `You're already completing a ${inProgress.name} questionnaire.\n\nYou can start a ${requested.name} questionnaire after you're finished with this one.`,
  );
}

const dueCardIdentifier = ({ schedule }: AssessmentOccurrence) =>
  assessmentDueTodayCardIdentifier(assessmentTypeFromSchedule(schedule));

/** Brings questionnaires to Today, their charts to My charts, and the patient to the one that was started. */
export function* assessmentsFrontendSaga({ database, clock }: SagaDependencies) {
  /** A card of yesterday goes, too. */
  function* inviteToDue(next: readonly AssessmentOccurrence[]) {
    const today = LocalDate.now(clock);
    const isToday = ({ date }: AssessmentOccurrence) => date.toLocalDate().equals(today);
    const later = next.filter((occurrence) => !isToday(occurrence));
    yield* put(removeCards(later.map(dueCardIdentifier)));
    yield* put(addCards(next.filter(isToday).map(createAssessmentDueTodayCard)));
  }

  function* inviteToSchedule() {
    const { available = [], next } = yield* select(assessmentsSelector);
    const { length } = available.filter(({ schedule }) => schedule);
    const isWanted = length > 0 && next.size === 0;
    yield* put(
      isWanted
        ? addCards([createSetupAssessmentSchedulesTodayCard(length)])
        : removeCards([setupAssessmentSchedulesTodayCardIdentifier]),
    );
  }

  function* inviteToFirst(available: readonly AssessmentType[]) {
    const wanted = available.filter((type) => type.shouldBeCompletedAtLeastOnce);
    // The state may not hold the finished ones yet.
    const finished = database.objects(StoredCompletedAssessment, { distinct: 'type' });
    const isFinished = ({ key }: AssessmentType) => finished.some(({ type }) => type === key);
    const due = wanted.filter((type) => !isFinished(type));
    yield* put(removeCards(wanted.filter(isFinished).map(onceCardIdentifier)));
    yield* put(addCards(due.map(createOnceCard)));
  }

  function* offerCharts(available: readonly AssessmentType[]) {
    const known = getGlobalContainer().get(FRONTEND_TYPES.Charts, 'assessments');
    const charts = available
      .toSorted(createSortAssessmentTypesByAppConfigDisplayOrder())
      .flatMap((type) => known.get(type) ?? []);
    const category = assessmentChartCategory;
    yield* put(chartsFrontendActions.availabilityChanged({ category, charts }));
  }

  const { availabilityChanged, finish, loadNext, removeSchedule, schedule, start } =
    assessmentActions;
  yield* takeEvery(start.failure, explainFailedStart);
  yield* takeEvery(start.success, openQuestionnaire);

  yield* takeLatest(loadNext.success, ({ payload }) => inviteToDue(payload));
  yield* takeEvery(schedule.success, ({ payload }) => inviteToDue([payload]));
  yield* putAfter(removeSchedule.success, (type) =>
    removeCards([assessmentDueTodayCardIdentifier(type)]),
  );
  yield* putAfter(finish.success, ({ completedAssessment }) => {
    const type = assessmentTypeFromCompletedAssessment(completedAssessment);
    const once = type.shouldBeCompletedAtLeastOnce ? [onceCardIdentifier(type)] : [];
    return removeCards([assessmentDueTodayCardIdentifier(type), ...once]);
  });

  yield* takeLatest([availabilityChanged, loadNext.success, schedule.success], inviteToSchedule);
  yield* takeLatest(availabilityChanged, function* ({ payload: available }) {
    yield* call(inviteToFirst, available);
    yield* call(offerCharts, available);
  });
}
