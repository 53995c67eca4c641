import { StartMultipleAssessmentsError } from '@ql/application/assessments';
import type { SagaDependencies } from '@ql/application/start-up';
import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { alert } from '@ql/platform/dialogs';
import {
  assessmentActions,
  assessmentsSelector,
  completedAssessmentsByTypeSelector,
  orderedAvailableAssessmentTypesSelector,
} from '@ql/state/assessments';
import { chartsFrontendActions } from '@ql/state/charts';
import { areRead } from '@ql/state/kit';
import { assignmentChanged, commonActions } from '@ql/state/products';
import { put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import { getNavigationContainerRef, routing, type RouteName } from '../navigation';
import { keepCards } from '../today';
import { assessmentChartCategory } from './chart';
import {
  createAssessmentDueTodayCard,
  createOnceCard,
  createSetupAssessmentSchedulesTodayCard,
  setupSchedulesTodayCardIdentifier,
} from './today-cards';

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

/** Brings questionnaires to Today, their charts to My charts, and the patient to the one that was started. */
export function* assessmentsFrontendSaga({ clock }: SagaDependencies) {
  const { finish, loadNext, removeSchedule, schedule, start } = assessmentActions;
  // A login loads last what is due: the state then holds all that the cards depend on.
  const scheduling = [
    loadNext.success,
    schedule.success,
    removeSchedule.success,
    commonActions.assignedProductsAndOptionsUpdated.success,
  ];

  yield* takeEvery(start.failure, explainFailedStart);
  yield* takeEvery(start.success, openQuestionnaire);

  yield* keepCards('Assessment', [...scheduling, finish.success], function* () {
    const { available = [], next, completed } = yield* select(assessmentsSelector);
    const today = LocalDate.now(clock);
    // The clinic may have withdrawn a questionnaire that is scheduled still.
    const due = [...next.values()].filter(
      ({ date, schedule: { type } }) =>
        date.toLocalDate().equals(today) && available.some(({ key }) => key === type),
    );
    const finished = yield* select(completedAssessmentsByTypeSelector);
    const unfinished = available.filter(
      (type) => type.shouldBeCompletedAtLeastOnce && areRead(completed) && !finished.has(type),
    );
    return [...due.map(createAssessmentDueTodayCard), ...unfinished.map(createOnceCard)];
  });
  yield* keepCards(setupSchedulesTodayCardIdentifier, scheduling, function* () {
    const { available = [], next } = yield* select(assessmentsSelector);
    const { length } = available.filter((type) => type.schedule);
    return length > 0 && next.size === 0 ? [createSetupAssessmentSchedulesTodayCard(length)] : [];
  });

  yield* takeLatest(assignmentChanged, function* () {
    const known = getGlobalContainer().get(FRONTEND_TYPES.Charts, 'assessments')();
    const available = yield* select(orderedAvailableAssessmentTypesSelector);
    const charts = available.flatMap((type) => known.get(type) ?? []);
    const category = assessmentChartCategory;
    yield* put(chartsFrontendActions.availabilityChanged({ category, charts }));
  });
}
