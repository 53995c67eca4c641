/*
 * Builds the card that tells the patient about a new or changed plan and offers to open it or
 * leave it for later.
 */
import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import type { PatientPlan } from '@ql/domain/patient-plan';

import { IconQuenlowColour } from '../drawings';
import { todayCard, todayCardLaterButton } from '../today';
import { patientPlanFrontendActions } from './actions';

export function patientPlanTodayCard({ whenUpdatedInApp }: PatientPlan) {
  // Both phrases are chosen together so that title and body agree: with `whenUpdatedInApp` set
  // they say "updated" and "updated plan", otherwise "created" and "new plan".
  const [done, plan] = whenUpdatedInApp ? ['updated', 'updated plan'] : ['created', 'new plan'];
  return todayCard({
    type: 'PatientPlan',
    id: 'PATIENT-PLAN',
    priority: -225,
    title: `Your clinic has ${done} your plan`,
    body: `You should review your ${plan}.\n Do you want to do this now?`,
    Icon: IconQuenlowColour,
    buttons: [
      todayCardLaterButton,
      {
        label: 'View my plan',
        highlight: true,
        // The store is looked up on the press, not when the card is built.
        action: () =>
          getGlobalContainer()
            .get(CORE_TYPES.ReduxStore)
            .dispatch(patientPlanFrontendActions.viewAndAcknowledgePatientPlan()),
      },
    ],
  });
}
