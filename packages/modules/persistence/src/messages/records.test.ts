import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import {
  registerAttachmentSerialisationConfig,
  type AppointmentAttachment,
  type FilesAttachment,
  type Message,
} from '@ql/domain/messages';
import { AppRootDirectory } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { StoredSharedFile } from '../files';
import { afterRestart } from '../testing';
import { StoredDraftMessageToClinic, StoredMessage } from '.';

const when = ZonedDateTime.parse('2024-03-05T09:30Z');
const fileAt = (pathToFile: string) => ({
  id: pathToFile,
  name: 'a.pdf',
  mimeType: 'application/pdf',
  size: 12,
  whenCreated: when,
  pathToFile,
});
const inside = fileAt(`${AppRootDirectory}/Documents/a.pdf`);
const outside = fileAt(`${AppRootDirectory}-old/a.pdf`);

const appointment: AppointmentAttachment = {
  type: 'APPOINTMENT',
  name: 'Scan',
  when: LocalDateTime.parse('2024-03-05T10:15'),
};
registerAttachmentSerialisationConfig('APPOINTMENT', {
  apiDeserialiser: () => appointment,
  persistenceSerialiser: () => 'a scan',
  persistenceDeserialiser: (stored) => ({ ...appointment, name: stored }),
});

const files = (...files: FilesAttachment['files']): FilesAttachment => ({ type: 'FILES', files });
const message: Message = {
  id: 'message',
  sender: { type: 'StaffMember', personIdentity: { name: 'Dr Day', personId: 'p' } },
  whenSent: when,
  subject: ' Results ',
  body: ' hello ',
  attachments: [files(inside), appointment, files(outside)],
};

test('of a message all files stand together, after the other attachments', async () => {
  expect(await afterRestart(StoredMessage, message)).toEqual({
    ...message,
    body: 'hello',
    attachments: [{ ...appointment, name: 'a scan' }, files(inside, outside)],
  });
});

test('a file is found again where the application has moved to', () => {
  const paths = [inside, outside].map((file) => StoredSharedFile.from(file));
  expect(paths.map(({ pathToFile }) => pathToFile)).toEqual([
    'Documents/a.pdf',
    outside.pathToFile,
  ]);
});

test('a message of an earlier version', () => {
  const row = StoredMessage.from({ ...message, attachments: [] });
  const stored = { ...row, senderType: 'RELATIVE', senderPersonId: null };
  expect(StoredMessage.restore(stored, undefined)).toMatchObject({
    sender: { type: 'Carer', personIdentity: { name: 'Dr Day' } },
    attachments: [],
  });
});

test('an empty draft', async () => {
  const draft = { subject: ' ', body: '', draftAttachedFiles: [inside] };
  expect(await afterRestart(StoredDraftMessageToClinic, draft)).toEqual({
    draftAttachedFiles: [inside],
  });
});
