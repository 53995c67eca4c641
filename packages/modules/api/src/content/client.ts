import { IllegalArgumentError } from '@ql/core/errors';
import type { Location } from '@ql/domain/content';
import type { CompletedReadContentPatientTask } from '@ql/domain/patient-plan';
import { isReadContentTask } from '@ql/domain/programmes';
import type { QuarroJWT } from '@ql/domain/sign-in';
import * as v from 'valibot';

import { path, readForm, utcShortText, type PlatformClient } from '../requests';

const contentUrls = v.object({ video: v.string(), webPlayer: v.string(), thumbnail: v.string() });

interface VideoIdentity {
  readonly libraryId: string;
  readonly videoId: string;
}

/** The library's website tells where its films are. */
export const contentClient = ({ records }: PlatformClient, library: PlatformClient) => ({
  recordCompletedReadContentPatientTask: records(
    'POST',
    ({ patientTask: { id: taskId, task } }, patient) => {
      if (!isReadContentTask(task)) {
        throw new IllegalArgumentError(`Patient task ${taskId} is not about reading`);
      }
      const { packageId, id } = task.contentLocation;
      return path`/patients/${patient}/content/${packageId}/${id}/patient-tasks`;
    },
    ({ patientTask, whenRecorded, packageVersion }: CompletedReadContentPatientTask) => ({
      patientTaskId: patientTask.id,
      whenRecorded: utcShortText(whenRecorded),
      packageVersion,
    }),
    false,
  ),

  getBunnynetContentUrls: async (
    { packageId, id }: Location,
    { libraryId, videoId }: VideoIdentity,
    token: QuarroJWT,
  ) => {
    const { body } = await library.read(
      token,
      path`/browse/packages/${packageId}/article/${id}/content/bunnynetvideo/${libraryId}/${videoId}.json`,
    );
    return readForm(contentUrls, body);
  },
});
