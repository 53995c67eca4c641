import { action } from '@ql/state/kit';

export const patientPlanFrontendActions = {
  viewAndAcknowledgePatientPlan: action(
    '@@patient-plan/frontend/VIEW_AND_ACKNOWLEDGE_PATIENT_PLAN',
  ),
};
