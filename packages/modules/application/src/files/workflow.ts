import { API_CLIENT_USER_AGENT } from '@ql/api/requests';
import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { DownloadRequestError, type DownloadRequest } from '@ql/domain/files';
import type { QuarroJWT } from '@ql/domain/sign-in';
import { StoredFileUploadConfiguration } from '@ql/persistence/files';
import { readSingleRow, replaceSingleRow } from '@ql/persistence/records';
import { files } from '@ql/platform/files';
import { filesActions } from '@ql/state/files';
import type { PayloadAction } from '@ql/state/kit';
import { firstScreenDrawn } from '@ql/state/sign-in';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { isInQuarroSecurityScope } from '../links';
import { selectReadySession } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, fetched, takeEverySequentially, putAfter } from '../workflows';

/** The target appears whole or not at all. */
async function download(request: DownloadRequest, token: QuarroJWT) {
  const { id, source, target, extract } = request;
  const { dispatch } = getGlobalContainer().get(CORE_TYPES.ReduxStore);
  const path = `${target}.tmp`;
  let hasStarted = false;
  const status = await files.download({
    url: source,
    headers: isInQuarroSecurityScope(source)
      ? { Authorization: `Bearer ${token.stringValue}`, 'User-Agent': API_CLIENT_USER_AGENT }
      : {},
    path,
    onProgress(received, whole) {
      if (!hasStarted) dispatch(filesActions.downloadStarted(id));
      hasStarted = true;
      if (!whole) return;
      const percentComplete = Math.ceil((received / whole) * 100);
      dispatch(filesActions.downloadProgressUpdated({ requestId: id, percentComplete }));
    },
  });
  if (status < 200 || status > 299) {
    const text = `Download failed to complete, response code was: ${status}`;
    throw new DownloadRequestError(text, request);
  }
  if (extract) await files.unpack(path, target);
  else await files.move(path, target);
}

/** Fetches files, one after the other, and keeps what the platform accepts from the patient. */
export function* filesSaga({ database, clock, apiClients }: SagaDependencies): SagaGenerator<void> {
  const { getFileUploadConfiguration } = apiClients.files;

  function* answerDownload({ payload: request }: PayloadAction<DownloadRequest>) {
    try {
      const [, token] = yield* selectReadySession(clock);
      yield* call(download, request, token);
      yield* put(filesActions.downloadSucceeded(request.id));
    } catch (error) {
      const isTold = error instanceof DownloadRequestError;
      const failure = isTold ? error : new DownloadRequestError(String(error), request);
      yield* put(filesActions.downloadFailed(failure));
    }
  }

  yield* takeEverySequentially(filesActions.queueDownload.success, answerDownload);
  yield* putAfter(filesActions.queueDownload.request, filesActions.queueDownload.success);

  yield* answer(filesActions.loadFileUploadConfiguration, 'latest', function* () {
    return readSingleRow(database, StoredFileUploadConfiguration)?.toDomainObject();
  });
  yield* answer(filesActions.updateFileUploadConfiguration, 'latest', function* () {
    const session = yield* selectReadySession(clock);
    const configuration = yield* fetched((signal) =>
      getFileUploadConfiguration(...session, signal),
    );
    const row = StoredFileUploadConfiguration.from(configuration);
    database.write(() => replaceSingleRow(database, StoredFileUploadConfiguration, row));
    return configuration;
  });

  yield* putAfter(firstScreenDrawn, () => [
    filesActions.loadFileUploadConfiguration.request(),
    filesActions.updateFileUploadConfiguration.request(),
  ]);
}
