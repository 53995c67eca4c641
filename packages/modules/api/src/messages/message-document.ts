import { IllegalArgumentError } from '@ql/core/errors';
import { attachmentSerialisationConfigFromAttachmentType, type Message } from '@ql/domain/messages';
import * as v from 'valibot';

import { personIdentity, readForm, zonedDateTime } from '../requests';

const messages = v.array(
  v.object({
    id: v.string(),
    sender: v.looseObject({
      patient: v.optional(personIdentity),
      staffMember: v.optional(personIdentity),
      carer: v.optional(personIdentity),
    }),
    whenSent: zonedDateTime,
    whenFirstOpened: v.optional(zonedDateTime),
    subject: v.string(),
    body: v.optional(v.string()),
    attachments: v.optional(v.array(v.looseObject({ type: v.string() })), []),
  }),
);

type ApiMessage = v.InferOutput<typeof messages>[number];

function readSender({ sender }: ApiMessage): Message['sender'] {
  const { patient, staffMember, carer } = sender;
  if (patient) return { type: 'Patient', personIdentity: patient };
  if (staffMember) return { type: 'StaffMember', personIdentity: staffMember };
  if (carer) return { type: 'Carer', personIdentity: carer };
  throw new IllegalArgumentError(
    `sender ${JSON.stringify(sender)} must be of type of either Carer, Patient, or StaffMember`,
  );
}

const readMessage = (received: ApiMessage): Message => ({
  id: received.id,
  sender: readSender(received),
  whenSent: received.whenSent,
  whenUserFirstOpened: received.whenFirstOpened,
  subject: received.subject,
  body: received.body?.trim() ? received.body : undefined,
  attachments: received.attachments.map((attachment) =>
    attachmentSerialisationConfigFromAttachmentType(attachment.type).apiDeserialiser(
      attachment,
      received.id,
    ),
  ),
});

export const readMessages = (document: unknown): readonly Message[] =>
  readForm(messages, document).map(readMessage);
