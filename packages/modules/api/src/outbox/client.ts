import type { ZonedDateTime } from '@ql/core/dates';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';

import {
  offsetText,
  path,
  removeFile,
  toJson,
  type FileToUpload,
  type PlatformClient,
} from '../requests';

interface EmptyQueue {
  readonly bundleId: string;
  readonly version: string;
  readonly device: { readonly installationId?: string | undefined };
  readonly when: ZonedDateTime;
}

export function outboxClient({ records, uploads }: PlatformClient) {
  const uploadBackup = uploads((file: FileToUpload, patient) => ({
    path: path`/pinchly/${patient}/backup`,
    file,
    deleteFileAfter: false,
  }));

  return {
    recordSynchronisationQueueEmpty: records(
      'POST',
      (_, patient) => path`/patients/${patient}/synchronisation`,
      ({ bundleId, version, device, when }: EmptyQueue) => ({
        when: offsetText(when),
        app: { id: bundleId, version: { value: version }, installationId: device.installationId },
        device: toJson(device),
      }),
      false,
    ),

    /** The file stays until it has arrived. */
    uploadPinchlyDataMigrationBackupFile: async (
      file: FileToUpload,
      user: User,
      token: QuarroJWT,
      signal?: AbortSignal,
    ) => {
      const result = await uploadBackup(file, user, token, signal);
      await removeFile(file.pathToFile);
      return result;
    },
  };
}
