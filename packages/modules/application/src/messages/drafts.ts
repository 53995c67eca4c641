import { reportThrown } from '@ql/core/reporting';
import { draftAttachmentsFilePath } from '@ql/domain/messages';
import type { Database } from '@ql/persistence/database';
import { StoredDraftMessageToClinic } from '@ql/persistence/messages';
import { files } from '@ql/platform/files';
import { messageActions } from '@ql/state/messages';
import { call, fork, put, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { messageAnalyticsEventActions } from './analytics';

/** Takes part in a write. */
export function deleteStoredDraft(database: Database) {
  for (const draft of database.objects(StoredDraftMessageToClinic)) {
    database.delete([...draft.draftAttachedFiles]);
    database.delete(draft);
  }
}

/** There is one message at most that the patient will go on with. */
export function* keepDraft({ database }: SagaDependencies): SagaGenerator<void> {
  /** The application may have ended before their draft was stored, or after it was deleted. */
  async function deleteLeftPhotos() {
    if (database.objects(StoredDraftMessageToClinic).length > 0) return;
    await files.delete(draftAttachmentsFilePath);
  }

  yield* fork(() => deleteLeftPhotos().catch(reportThrown));

  yield* answer(messageActions.saveDraftMessageToClinic, 'latest', function* (draft) {
    database.write(() => {
      deleteStoredDraft(database);
      database.create(StoredDraftMessageToClinic, StoredDraftMessageToClinic.from(draft));
    });
    yield* put(messageAnalyticsEventActions.draftSaved());
    return draft;
  });

  yield* answer(messageActions.deleteDraftMessageToClinic, 'latest', function* () {
    database.write(() => deleteStoredDraft(database));
    yield* call(files.delete, draftAttachmentsFilePath);
  });
}
