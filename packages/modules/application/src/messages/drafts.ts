import { draftAttachmentsFilePath } from '@ql/domain/messages';
import { RealmDraftMessageToClinic } from '@ql/persistence/messages';
import { files } from '@ql/platform/files';
import { messageActions } from '@ql/state/messages';
import { call, put, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { messageAnalyticsEventActions } from './analytics';

/** There is one message at most that the patient will go on with. */
export function* keepDraft({ realm }: SagaDependencies): SagaGenerator<void> {
  function deleteStoredDraft() {
    for (const draft of realm.objects(RealmDraftMessageToClinic)) {
      realm.delete([...draft.draftAttachedFiles]);
      realm.delete(draft);
    }
  }

  yield* answer(messageActions.saveDraftMessageToClinic, 'latest', function* (draft) {
    realm.write(() => {
      deleteStoredDraft();
      realm.create(
        RealmDraftMessageToClinic,
        RealmDraftMessageToClinic.createUnmanagedObject(draft),
      );
    });
    yield* put(messageAnalyticsEventActions.draftSaved());
    return draft;
  });

  yield* answer(messageActions.deleteDraftMessageToClinic, 'latest', function* () {
    realm.write(deleteStoredDraft);
    yield* call(files.delete, draftAttachmentsFilePath);
  });
}
