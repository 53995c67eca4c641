import type { SagaDependencies } from '@ql/application/start-up';
import { ZonedDateTime } from '@ql/core/dates';
import { patientPlanActions, patientPlanSelector } from '@ql/state/patient-plan';
import { put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import { getNavigationContainerRef, routing } from '../navigation';
import { todayCardActions } from '../today/slice';
import { patientPlanFrontendActions } from './actions';
import { patientPlanTodayCard, patientPlanTodayCardIdentifier } from './today-card';

/** New objects each time, so that an open screen notices. */
const openPlan = () =>
  routing(getNavigationContainerRef()).navigate('MyDuraduTab', {
    screen: 'User_MyDuradu',
    params: { expandCarePlan: { value: true }, refreshPatientPlan: { value: true } },
  });

/** Tells of a plan, new or changed, until the patient has looked at it. */
export function* patientPlanFrontendSaga({ clock }: SagaDependencies) {
  yield* takeLatest(
    [patientPlanActions.load.success, patientPlanActions.addOrUpdatePatientPlan.success],
    function* ({ payload: plan }) {
      yield* !plan?.whenUpdated || plan.whenAcknowledged
        ? put(todayCardActions.removeCards([patientPlanTodayCardIdentifier]))
        : put(todayCardActions.addCards([patientPlanTodayCard(plan)]));
    },
  );
  yield* takeEvery(patientPlanFrontendActions.viewAndAcknowledgePatientPlan, function* () {
    openPlan();
    const plan = yield* select(patientPlanSelector);
    if (!plan) return;
    const whenAcknowledged = ZonedDateTime.now(clock);
    yield* put(patientPlanActions.addOrUpdatePatientPlan.request({ ...plan, whenAcknowledged }));
  });
}
