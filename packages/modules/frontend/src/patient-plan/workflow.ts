import type { SagaDependencies } from '@ql/application/start-up';
import { ZonedDateTime } from '@ql/core/dates';
import { patientPlanActions, patientPlanSelector } from '@ql/state/patient-plan';
import { put, select, takeEvery } from 'typed-redux-saga';

import { getNavigationContainerRef, routing } from '../navigation';
import { keepCards } from '../today';
import { patientPlanFrontendActions } from './actions';
import { patientPlanTodayCard } from './today-card';

/** New objects each time, so that an open screen notices. */
const openPlan = () =>
  routing(getNavigationContainerRef()).navigate('MyDuraduTab', {
    screen: 'User_MyDuradu',
    params: { expandCarePlan: { value: true }, refreshPatientPlan: { value: true } },
  });

/** Tells of a plan, new or changed, until the patient has looked at it. */
export function* patientPlanFrontendSaga({ clock }: SagaDependencies) {
  const { load, addOrUpdatePatientPlan } = patientPlanActions;
  yield* keepCards('PatientPlan', [load.success, addOrUpdatePatientPlan.success], function* () {
    const plan = yield* select(patientPlanSelector);
    return plan?.whenUpdated && !plan.whenAcknowledged ? [patientPlanTodayCard(plan)] : [];
  });
  yield* takeEvery(patientPlanFrontendActions.viewAndAcknowledgePatientPlan, function* () {
    openPlan();
    const plan = yield* select(patientPlanSelector);
    if (!plan) return;
    const whenAcknowledged = ZonedDateTime.now(clock);
    yield* put(addOrUpdatePatientPlan.request({ ...plan, whenAcknowledged }));
  });
}
