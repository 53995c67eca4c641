import { isFilesAttachment, type Message } from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import { syncItemStatusSelector } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { useSelector } from 'react-redux';

/** Of the patient's own messages; absent once the clinic has them with all their files. */
export type SentStatus = 'pending' | 'failed' | undefined;

export function useSentStatus({ id, attachments }: Message, isMine: boolean): SentStatus {
  const status = useSelector((state: RootState) =>
    syncItemStatusSelector(state, SyncItemType.Message_Send, id),
  );
  const isFileGivenUp = useSelector((state: RootState) =>
    attachments
      .filter(isFilesAttachment)
      .flatMap(({ files }) => files)
      .some(
        (file) => syncItemStatusSelector(state, SyncItemType.SharedFile, file.id) === 'Abandoned',
      ),
  );
  if (!isMine) return undefined;
  const isSent = !status || status === 'Completed';
  if (!isSent && status !== 'Abandoned') return 'pending';
  return isSent && !isFileGivenUp ? undefined : 'failed';
}
