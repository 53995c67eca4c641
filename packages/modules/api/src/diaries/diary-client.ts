import type { FinishedDiary } from '@ql/domain/diaries';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';

import { AbstractQLPlatformApiClient, onPatientApi, path, type FileToUpload } from '../requests';
import {
  diaryAbandonedApiSerialiser,
  diaryStartedApiSerialiser,
  finishedDiaryApiSerialiser,
} from './payloads';

interface FinishedDiaryWithFile {
  readonly finishedDiary: FinishedDiary;
  readonly file: FileToUpload;
}

export class QLPlatformDiaryApiClient extends AbstractQLPlatformApiClient {
  readonly recordStartedDiary = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/diaries`,
    diaryStartedApiSerialiser,
  );

  readonly recordAbandonedDiary = this.records(
    'POST',
    ({ id }, patient) => path`/patients/${patient}/diaries/${id}/abandon`,
    diaryAbandonedApiSerialiser,
  );

  readonly recordFinishedDiary = async (
    { finishedDiary, file }: FinishedDiaryWithFile,
    { patient }: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ) =>
    this.sendFileAndData(
      {
        file,
        data: finishedDiaryApiSerialiser(finishedDiary),
        path: path`/patients/${patient.identity.personId}/diaries/${finishedDiary.id}/finish`,
        deleteFileAfter: true,
        signal,
      },
      token,
    );
}

export const qlPlatformDiaryApiClientFactory = onPatientApi(QLPlatformDiaryApiClient);
