import type { DraftMessageToClinic, Message } from '@ql/domain/messages';

import { eventActionsOf } from '../analytics';

const event = eventActionsOf('messages');

const ofFile = ({ id, sender }: Message, sharedFileId: string) => ({
  shared_file_id: sharedFileId,
  message_id: id,
  message_origin: sender.type === 'StaffMember' ? 'Clinic' : sender.type,
});

interface ComposeStart {
  readonly tappedReplyButton: boolean;
  readonly draft?: DraftMessageToClinic;
}

export const messageAnalyticsEventActions = {
  messageOpened: event('MessageOpened', (before: Message) => ({
    message_id: before.id,
    sender_type: before.sender.type,
    first_open: String(!before.whenUserFirstOpened),
  })),
  messageSent: event('MessageSent', ({ id }: Message) => ({ message_id: id })),
  draftSaved: event('SaveDraftMessageToClinic'),
  composeMessageStarted: event(
    'ComposeMessageStarted',
    ({ tappedReplyButton, draft }: ComposeStart) => ({
      resumed_from_draft: String(!!draft),
      tapped_reply_button: String(tappedReplyButton),
    }),
  ),
  composeMessageAbandoned: event('ComposeMessageAbandoned'),
  startDownloadingAnAttachment: event('FileAttachmentDownloadRequest', ofFile),
  downloadedAnAttachment: event('FileAttachmentDownloadSuccess', ofFile),
  failedToDownloadAnAttachment: event('FileAttachmentDownloadFailed', ofFile),
  openedAnAttachment: event('FileAttachmentOpenSuccess', ofFile),
  failedToOpenAnAttachment: event('FileAttachmentOpenFailure', ofFile),
  tappedOnUnopenedMessageBadge: event('TappedOnUnopenedMessageBadge', (unopened: number) => ({
    unopened_messages: String(unopened),
  })),
};
