import type { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError } from '@ql/core/errors';
import type { PatientPlan } from '@ql/domain/patient-plan';

/** What is held stays, and the patient can do nothing about it. */
export class PatientPlanRemovedError extends BaseExtendableError {
  override name = 'PatientPlanRemovedError';
  override reportError = true;
}

/**
 * What this device knows of a plan lasts until the clinic changes it. Before the clinic makes a plan,
 * the platform sends one without anything in it.
 */
export function mergePatientPlan(
  held: PatientPlan | undefined,
  fetched: PatientPlan,
  now: ZonedDateTime,
): PatientPlan {
  const { whenUpdated, eTag, carePlan, patientTasks } = fetched;
  if (held?.whenUpdated && !whenUpdated) {
    throw new PatientPlanRemovedError('Patient plan has been removed from platform unexpectedly');
  }
  if (whenUpdated && !whenUpdated.equals(held?.whenUpdated)) {
    return { ...fetched, whenUpdatedInApp: held?.whenUpdated && now };
  }
  return { ...held, eTag, carePlan, patientTasks };
}
