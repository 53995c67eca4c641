import { IllegalArgumentError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { attachmentSerialisationConfig, type Message } from '@ql/domain/messages';
import * as v from 'valibot';

import { kind, optional, readForm, readKind, zonedDateTime } from '../requests';

const person = optional(v.object({ personId: optional(v.string()), name: v.string() }));

const message = v.object({
  id: v.string(),
  sender: v.object({
    patient: person,
    staffMember: person,
    carer: person,
  }),
  whenSent: zonedDateTime,
  whenFirstOpened: optional(zonedDateTime),
  subject: optional(v.string()),
  body: optional(v.string()),
  attachments: v.nullish(v.array(kind), []),
});

type ApiMessage = v.InferOutput<typeof message>;

function readSender({ sender }: ApiMessage): Message['sender'] {
  const { patient, staffMember, carer } = sender;
  if (patient) return { type: 'Patient', personIdentity: patient };
  if (staffMember) return { type: 'StaffMember', personIdentity: staffMember };
  if (carer) return { type: 'Carer', personIdentity: carer };
  throw new IllegalArgumentError('sender must be of type of either Carer, Patient, or StaffMember');
}

const readMessage = (received: ApiMessage): Message => ({
  id: received.id,
  sender: readSender(received),
  whenSent: received.whenSent,
  whenUserFirstOpened: received.whenFirstOpened,
  subject: received.subject || 'No subject',
  body: received.body?.trim() ? received.body : undefined,
  attachments: received.attachments.map((attachment) =>
    readKind(attachment, attachmentSerialisationConfig(attachment.type), received.id),
  ),
});

/** One that can't be read keeps no others back. */
export const readMessages = (document: unknown): readonly Message[] =>
  readable(readForm(v.array(v.unknown()), document), (received) =>
    readMessage(readForm(message, received)),
  );
