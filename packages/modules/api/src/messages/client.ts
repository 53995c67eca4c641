import type { ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { isFilesAttachment, type Message } from '@ql/domain/messages';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';

import { path, utcShortText, type PlatformClient } from '../requests';
import { readMessages } from './message-document';

/** Only files can be sent, and only as the first attachment. */
function attachmentsPayload([first]: Message['attachments']) {
  if (!first || !isFilesAttachment(first) || first.files.length === 0) return undefined;
  return {
    type: 'FILES',
    files: first.files.map(({ name, id }) => ({ name, sharedFileId: id })),
  };
}

interface OpenedMessage {
  readonly message: Message;
  readonly whenOpened: ZonedDateTime;
}

export const messagesClient = ({ read, records }: PlatformClient) => ({
  getMessages: async (
    { patient }: User,
    token: QuarroJWT,
    signal?: AbortSignal,
  ): Promise<readonly Message[]> => {
    const { personId } = patient.identity;
    const { body } = await read(
      token,
      path`/patients/${personId}/messages?filterOutMessagesSentByAuthenticatedUser=true`,
      { signal },
    );
    return readMessages(body);
  },

  sendMessage: records(
    'POST',
    (_, patient) => path`/patients/${patient}/messages`,
    ({ id, subject, body, whenSent, attachments }: Message) => {
      if (!body) throw new IllegalArgumentError('Cannot send a message without a body');
      return {
        id,
        externalId: id,
        subject,
        body,
        whenSent: utcShortText(whenSent),
        attachments: attachmentsPayload(attachments),
      };
    },
  ),

  recordMessageOpened: records(
    'POST',
    ({ message }, patient) => path`/patients/${patient}/messages/${message.id}/read`,
    ({ whenOpened }: OpenedMessage) => ({ whenRead: utcShortText(whenOpened) }),
  ),
});
