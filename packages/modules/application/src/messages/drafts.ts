import { draftAttachmentsFilePath } from '@ql/domain/messages';
import { StoredDraftMessageToClinic } from '@ql/persistence/messages';
import { files } from '@ql/platform/files';
import { messageActions } from '@ql/state/messages';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { messageAnalyticsEventActions } from './analytics';

/** There is one message at most that the patient will go on with. */
export function* keepDraft({ database }: SagaDependencies): SagaGenerator<void> {
  function deleteStoredDraft() {
    for (const draft of database.objects(StoredDraftMessageToClinic)) {
      database.delete([...draft.draftAttachedFiles]);
      database.delete(draft);
    }
  }

  yield* answer(messageActions.saveDraftMessageToClinic, 'latest', function* (draft) {
    database.write(() => {
      deleteStoredDraft();
      database.create(StoredDraftMessageToClinic, StoredDraftMessageToClinic.from(draft));
    });
    yield* put(messageAnalyticsEventActions.draftSaved());
    return draft;
  });

  yield* answer(messageActions.deleteDraftMessageToClinic, 'latest', function* () {
    database.write(deleteStoredDraft);
    yield* call(files.delete, draftAttachmentsFilePath);
  });
}
