import { reportThrown } from '@ql/core/reporting';
import { outgoingFilesPath, outgoingPathOf } from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredSharedFile } from '@ql/persistence/files';
import { StoredMessage } from '@ql/persistence/messages';
import { files } from '@ql/platform/files';
import { messageActions } from '@ql/state/messages';
import { synchronisationActions } from '@ql/state/outbox';
import { userSelector } from '@ql/state/user';
import { call, fork, put, select, takeEvery, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';

/** Looks after the copies of what the patient attaches, from the sending until the clinic has them. */
export function* keepOutgoingFiles({ database }: SagaDependencies): SagaGenerator<void> {
  /** Of messages that could not be stored, and of files that the clinic has. */
  async function removeLeftovers() {
    if (!(await files.find(outgoingFilesPath))) return;
    for (const { name: messageId } of await files.list(outgoingFilesPath)) {
      const attached = database.object(StoredMessage, messageId)?.attachedSharedFiles ?? [];
      if (attached.some(({ contentUrl }) => contentUrl === null)) continue;
      await files.delete(`${outgoingFilesPath}/${messageId}`);
    }
  }

  /** What the clinic has can be downloaded again. */
  async function moveToCaches(fileId: string) {
    const file = database.object(StoredSharedFile, fileId)?.toDomainObject();
    if (!file?.contentUrl) return;
    const copy = outgoingPathOf(file.pathToFile);
    if (await files.find(copy)) await files.move(copy, file.pathToFile);
  }

  yield* fork(() => removeLeftovers().catch(reportThrown));
  yield* takeEvery(messageActions.send.failure, () => removeLeftovers().catch(reportThrown));
  yield* takeEvery(synchronisationActions.syncItemSuccess, function* ({ payload: item }) {
    if (item.itemType !== SyncItemType.SharedFile) return;
    yield* call(() => moveToCaches(item.localId).catch(reportThrown));
    if (yield* select(userSelector)) yield* put(messageActions.loadMessages.request());
  });
}
