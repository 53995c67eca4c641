import { isFilesAttachment, type Message } from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import { synchronisationActions, syncItemStatusSelector } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

/** Of the patient's own messages; absent once the clinic has them with all their files. */
export type SentStatus = 'pending' | 'failed' | undefined;

export function useSentStatus({ id, attachments }: Message, isMine: boolean): SentStatus {
  const dispatch = useDispatch();
  const item = useSelector(({ synchronisation }: RootState) => synchronisation.items.get(id));
  const status = useSelector((state: RootState) => syncItemStatusSelector(state).get(id));
  const isFileGivenUp = useSelector((state: RootState) =>
    attachments
      .filter(isFilesAttachment)
      .some(({ files }) =>
        files.some((file) => syncItemStatusSelector(state).get(file.id) === 'Abandoned'),
      ),
  );
  // That the patient has opened the message is sent under the same id.
  const isAboutOpening = isMine && item?.itemType === SyncItemType.Message_Opened;
  useEffect(() => {
    if (isAboutOpening) dispatch(synchronisationActions.updateSyncItemStatus.request(id));
  }, [dispatch, isAboutOpening, item, id]);

  if (!isMine) return undefined;
  const isSent = !item || isAboutOpening || status === 'Completed';
  if (!isSent && status !== 'Abandoned') return 'pending';
  return isSent && !isFileGivenUp ? undefined : 'failed';
}
