import { BaseExtendableError } from '@ql/core/errors';
import type { CompletedGeneralPatientTask, PatientPlan } from '@ql/domain/patient-plan';
import type { Patient } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';

import { path, readForm, utcShortText, type PlatformClient } from '../requests';
import { patientPlanForm } from './plan-form';

export class MissingETagError extends BaseExtendableError {
  override name = 'MissingETagError';
  override reportError = true;
}

interface ReceivedPlan extends PatientPlan {
  /** Also of tasks that can't be read. Absent when an id itself can't be. */
  readonly taskIds: readonly string[] | undefined;
}

const noTasks = { tasks: undefined, ids: [], areWhole: true };

export const patientPlanClient = ({ read, records }: PlatformClient) => ({
  /** The tag of the plan that is held spares the platform sending the same one again. */
  getPatientPlan: async (
    { identity }: Patient,
    heldTag: string | undefined,
    token: QuarroJWT,
    signal?: AbortSignal,
  ): Promise<ReceivedPlan | 'NO_CHANGE'> => {
    const { status, headers, body } = await read(token, path`/patients/${identity.personId}/plan`, {
      headers: heldTag ? { 'If-None-Match': heldTag } : undefined,
      signal,
    });
    if (status === 304) return 'NO_CHANGE';
    const { patientTasks, ...plan } = readForm(patientPlanForm, body);
    const eTag = headers.get('ETag');
    if (!eTag) throw new MissingETagError('No eTag received');
    const { tasks, ids, areWhole } = patientTasks ?? noTasks;
    // Without its tag the plan comes again.
    return { ...plan, patientTasks: tasks, taskIds: ids, eTag: areWhole ? eTag : '' };
  },

  recordCompletedGeneralPatientTask: records(
    'POST',
    (_, patient) => path`/patients/${patient}/general-task/patient-tasks`,
    ({ patientTask, whenRecorded }: CompletedGeneralPatientTask) => ({
      patientTaskId: patientTask.id,
      whenRecorded: utcShortText(whenRecorded),
    }),
    false,
  ),
});
