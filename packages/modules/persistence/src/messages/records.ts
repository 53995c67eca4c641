import {
  attachmentSerialisationConfig,
  isFilesAttachment,
  SenderType,
  type DraftMessageToClinic,
  type FilesAttachment,
  type Message,
  type MessageAttachment,
} from '@ql/domain/messages';

import { StoredSharedFile } from '../files';
import {
  absentIfDamaged,
  mapped,
  openKind,
  optional,
  readableList,
  record,
  recordOf,
  text,
  trimmed,
  zonedDateTime,
  type Codec,
} from '../records';

/** An attachment of any kind but files. */
export class StoredMessageAttachment extends openKind<MessageAttachment>(
  'realmMessageAttachment',
  attachmentSerialisationConfig,
) {}

const files = readableList(record(() => StoredSharedFile));

/** Whoever is neither the patient nor of the staff counts as a carer. */
const senderType: Codec<SenderType, string> = {
  type: 'string',
  store: (type) => type,
  restore: (stored) => Object.values(SenderType).find((type) => type === stored) ?? 'Carer',
};

export class StoredMessage extends mapped<Message>()(
  'realmMessage',
  {
    id: text,
    whenSent: zonedDateTime,
    body: trimmed,
    subject: text,
    attachedSharedFiles: files,
    simpleAttachments: readableList(record(() => StoredMessageAttachment)),
    whenUserFirstOpened: absentIfDamaged(optional(zonedDateTime)),
    senderType,
    senderName: text,
    senderPersonId: optional(text),
  },
  {
    store: ({ sender, attachments, ...message }) => ({
      ...message,
      attachedSharedFiles: attachments.filter(isFilesAttachment).flatMap(({ files }) => files),
      simpleAttachments: attachments.filter((attachment) => !isFilesAttachment(attachment)),
      senderType: sender.type,
      senderName: sender.personIdentity.name,
      senderPersonId: sender.personIdentity.personId,
    }),
    restore(row) {
      const { attachedSharedFiles: files, simpleAttachments } = row;
      const attachment: FilesAttachment = { type: 'FILES', files };
      return {
        id: row.id,
        sender: {
          type: row.senderType,
          personIdentity: { name: row.senderName, personId: row.senderPersonId },
        },
        whenSent: row.whenSent,
        whenUserFirstOpened: row.whenUserFirstOpened,
        subject: row.subject,
        body: row.body,
        attachments: files.length > 0 ? [...simpleAttachments, attachment] : simpleAttachments,
      };
    },
  },
) {}

export class StoredDraftMessageToClinic extends recordOf<DraftMessageToClinic>()(
  'realmDraftMessageToClinic',
  { subject: trimmed, body: trimmed, draftAttachedFiles: files },
) {}
