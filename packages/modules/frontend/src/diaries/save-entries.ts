import type { DiaryEntry } from '@ql/domain/diaries';
import { diariesActions } from '@ql/state/diaries';
import { useCallback } from 'react';

import { useRequest } from '../widgets';

export interface EntryChanges {
  readonly removed: readonly DiaryEntry[];
  readonly updated: readonly DiaryEntry[];
  readonly added: readonly DiaryEntry[];
}

/** Asks for several changes at once, and says whether all were made. */
export function useSaveEntries(diaryId: string) {
  const remove = useRequest(diariesActions.deleteEntries);
  const update = useRequest(diariesActions.updateEntries);
  const add = useRequest(diariesActions.addEntries);
  return useCallback(
    async ({ removed, updated, added }: EntryChanges) => {
      const answers = await Promise.all([
        removed.length === 0 || remove({ diaryId, entryIds: removed.map(({ id }) => id) }),
        updated.length === 0 || update({ diaryId, entries: updated }),
        added.length === 0 || add({ diaryId, entries: added }),
      ]);
      return answers.every(Boolean);
    },
    [diaryId, remove, update, add],
  );
}
