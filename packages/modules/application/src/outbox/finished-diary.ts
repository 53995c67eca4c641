import type { FileToUpload } from '@ql/api/requests';
import { ensureIsError } from '@ql/core/errors';
import { ConnectionError } from '@ql/domain/communication';
import type { FinishedDiary } from '@ql/domain/diaries';
import { StoredFinishedDiary } from '@ql/persistence/diaries';
import { appState } from '@ql/platform/app-state';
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
  let hasLeft = !appState.isInFront();
  const stopListening = appState.onChange(() => (hasLeft = true));
  try {
    return yield* createPdf({
      data: diary,
      pdfFactoryKey: diary.type.key,
      informUserAboutFailure: false,
    });
  } catch (thrown) {
    const error = ensureIsError(thrown);
    // Phones end or forget what they draw while nobody looks: the next attempt may succeed.
    if (hasLeft) throw new ConnectionError('The patient left while the document was made', error);
    return yield* call(writeMarkerFile, diary, error.message);
  } finally {
    stopListening();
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
