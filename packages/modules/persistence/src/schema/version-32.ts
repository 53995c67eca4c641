import { next } from './next';
import { schemaVersion31 } from './version-31';

export const schemaVersion32 = next(schemaVersion31, {
  realmDraftMessageToClinic: { add: { draftAttachedFiles: 'RealmSharedFile[]' } },
  realmDiary: { add: { whenLastSeen: 'string' } },
  realmFinishedDiary: { add: { whenLastSeen: 'string' } },
});
