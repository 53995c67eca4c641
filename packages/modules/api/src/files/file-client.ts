import type { FileUploadConfiguration, SharedFile } from '@ql/domain/files';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import * as v from 'valibot';

import {
  AbstractQLPlatformApiClient,
  getMandatoryValueFromJson,
  onPatientApi,
  path,
  utcShortText,
} from '../requests';

const sharedFileApiSerialiser = ({ id, whenCreated }: SharedFile) => ({
  whenCreated: utcShortText(whenCreated),
  id,
  details: {},
});

export class QLPlatformFileApiClient extends AbstractQLPlatformApiClient {
  readonly getFileUploadConfiguration = async (
    _: User,
    token: QuarroJWT,
  ): Promise<FileUploadConfiguration> => {
    const { body: json } = await this.sendGetRequest(token, path`/configuration`);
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
  };

  readonly uploadSharedFile = async (
    file: SharedFile,
    { patient }: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ) =>
    this.sendFileAndData(
      {
        file,
        data: sharedFileApiSerialiser(file),
        path: path`/patients/${patient.identity.personId}/files/shared-file`,
        deleteFileAfter: false,
        signal,
      },
      token,
    );
}

export const qlPlatformFileApiClientFactory = onPatientApi(QLPlatformFileApiClient);
