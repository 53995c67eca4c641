import type { SharedFile } from '@ql/domain/files';
import { isFilesAttachment, type Message } from '@ql/domain/messages';
import { filesActions } from '@ql/state/files';
import type { ActionCreator } from '@ql/state/kit';
import { messagesSelector } from '@ql/state/messages';
import { put, select, takeEvery, type SagaGenerator } from 'typed-redux-saga';

import { messageAnalyticsEventActions } from './analytics';

const holdsFile =
  (fileId: string) =>
  ({ attachments }: Message) =>
    attachments
      .filter(isFilesAttachment)
      .some(({ files }) => files.some(({ id }) => id === fileId));

const idOf = (file: Partial<SharedFile>) => file.id;

/** Tells analytics what becomes of the files of messages. */
export function* followFilesOfMessages(): SagaGenerator<void> {
  function* follow<Payload>(
    action: ActionCreator<Payload>,
    fileIdOf: (payload: Payload) => string | undefined,
    event: (typeof messageAnalyticsEventActions)['downloadedAnAttachment'],
  ) {
    yield* takeEvery(action, function* ({ payload }) {
      const fileId = fileIdOf(payload);
      if (fileId === undefined) return;
      const messages = yield* select(messagesSelector);
      const message = [...messages.values()].find(holdsFile(fileId));
      if (message) yield* put(event(message, fileId));
    });
  }

  const { queueDownload, downloadSucceeded, downloadFailed, openFile } = filesActions;
  const events = messageAnalyticsEventActions;
  yield* follow(
    queueDownload.request,
    ({ sharedFileId }) => sharedFileId,
    events.startDownloadingAnAttachment,
  );
  yield* follow(downloadSucceeded, (requestId) => requestId, events.downloadedAnAttachment);
  yield* follow(
    downloadFailed,
    ({ request }) => request.sharedFileId,
    events.failedToDownloadAnAttachment,
  );
  yield* follow(openFile.success, idOf, events.openedAnAttachment);
  yield* follow(openFile.failure, ({ file }) => idOf(file), events.failedToOpenAnAttachment);
}
