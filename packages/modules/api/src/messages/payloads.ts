import type { ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { isFilesAttachment, type Message } from '@ql/domain/messages';

import { utcShortText } from '../requests';

/** Only files can be sent, and only as the first attachment. */
function attachmentsPayload([first]: Message['attachments']) {
  if (!first || !isFilesAttachment(first) || first.files.length === 0) return undefined;
  return {
    type: 'FILES',
    files: first.files.map(({ name, id }) => ({ name, sharedFileId: id })),
  };
}

export function sentMessagePayload({ id, subject, body, whenSent, attachments }: Message) {
  if (!body) throw new IllegalArgumentError('Cannot send a message without a body');
  return {
    id,
    externalId: id,
    subject,
    body,
    whenSent: utcShortText(whenSent),
    attachments: attachmentsPayload(attachments),
  };
}

export interface OpenedMessage {
  readonly message: Message;
  readonly whenOpened: ZonedDateTime;
}

export const openedMessagePayload = ({ whenOpened }: OpenedMessage) => ({
  whenRead: utcShortText(whenOpened),
});
