import type { FileToUpload } from '@ql/api/requests';
import { ensureIsError } from '@ql/core/errors';
import type { FinishedDiary } from '@ql/domain/diaries';
import { StoredFinishedDiary } from '@ql/persistence/diaries';
import { files } from '@ql/platform/files';
import { call, type SagaGenerator } from 'typed-redux-saga';

import { createPdf } from '../printing';
import type { SagaDependencies } from '../start-up';
import { found, type Sender } from './outgoing';

/** Stands for a document that could not be made, and tells why. */
async function writeMarkerFile({ id }: FinishedDiary, reason: string): Promise<FileToUpload> {
  const pathToFile = `${files.temporary}/diary-${id}-pdf-generation-failed.txt`;
  await files.writeText(pathToFile, reason.trim() ? reason : 'No error message');
  return { name: 'pdf-generation-failed.txt', mimeType: 'text/plain', pathToFile };
}

function* createDocument(diary: FinishedDiary): SagaGenerator<FileToUpload> {
  try {
    return yield* createPdf({
      data: diary,
      pdfFactoryKey: diary.type.key,
      informUserAboutFailure: false,
    });
  } catch (error) {
    return yield* call(writeMarkerFile, diary, ensureIsError(error).message);
  }
}

/** The document is made anew for every attempt, since each deletes it. */
export const finishedDiary = ({ database, apiClients }: SagaDependencies): Sender =>
  function* (row) {
    const record = database.object(StoredFinishedDiary, row.item.localId);
    const diary = found(record, 'Diary', row).toDomainObject();
    const file = yield* call(createDocument, diary);
    return {
      send: (...who) =>
        apiClients.diaries.recordFinishedDiary({ finishedDiary: diary, file }, ...who),
    };
  };
