import type { FileUploadConfiguration, SharedFile } from '@ql/domain/files';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import * as v from 'valibot';

import { getMandatoryValueFromJson, path, utcShortText, type PlatformClient } from '../requests';

export const filesClient = ({ read, uploads }: PlatformClient) => ({
  getFileUploadConfiguration: async (
    _: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ): Promise<FileUploadConfiguration> => {
    const { body: json } = await read(token, path`/configuration`, { signal });
    const extensionAllowList = getMandatoryValueFromJson({
      json,
      path: 'files.extensionAllowList',
      kind: v.array(v.string()),
    });
    const maxSizeInBytes = getMandatoryValueFromJson({
      json,
      path: 'files.maxSizeInBytes',
      kind: v.number(),
    });
    return { maxSizeInBytes, extensionAllowList };
  },

  uploadSharedFile: uploads((file: SharedFile, patient) => ({
    path: path`/patients/${patient}/files/shared-file`,
    file,
    data: { whenCreated: utcShortText(file.whenCreated), id: file.id, details: {} },
    deleteFileAfter: false,
  })),
});
