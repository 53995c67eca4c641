import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import {
  isFilesAttachment,
  outgoingFilesPath,
  registerAttachmentSerialisationConfig,
  type DraftMessageToClinic,
} from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredDraftMessageToClinic, StoredMessage } from '@ql/persistence/messages';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { hasFailed } from '@ql/state/failures';
import { messageActions, unreadMessageCountSelector } from '@ql/state/messages';
import { syncItemStatusSelector } from '@ql/state/outbox';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test, vi } from 'vitest';

import { phoneOfEachTest } from '../testing';

const USERNAME = 'everything@example.org';
const { clinic, phone, restart } = phoneOfEachTest(USERNAME);

const patient = () => clinic().account(USERNAME).patient;
const messages = () => [...phone().state().message.messages.values()];
const messageCalled = (subject: string) =>
  messages().find((message) => message.subject === subject);

async function refresh() {
  phone().dispatch(messageActions.refresh.request());
  await phone().settle();
}

async function draftWithPhoto(): Promise<DraftMessageToClinic> {
  const pathToFile = `${files.documents}/draft-message-file-attachments/1/knee.jpg`;
  await files.writeText(pathToFile, 'a picture');
  const file = { id: '1', name: 'knee.jpg', mimeType: 'image/jpeg', size: 0, pathToFile };
  return {
    subject: 'My knee',
    body: 'It hurts',
    draftAttachedFiles: [{ ...file, whenCreated: ZonedDateTime.now() }],
  };
}

test('messages arrive with what is attached to them', () => {
  expect(messages().map(({ subject }) => subject)).toEqual([
    'Your letter and your next appointments',
    'Your exercises',
    'Parking at the clinic',
    'Welcome',
  ]);
  expect(messages()[0]?.attachments).toMatchObject([
    {
      type: 'APPOINTMENT',
      appointmentType: 'Outpatient',
      when: LocalDateTime.parse('2025-04-01T09:30'),
      location: 'Room 2, ground floor',
    },
    { type: 'APPOINTMENT', name: 'Long-term review' },
    { type: 'FILES', files: [{ name: 'letter.pdf', mimeType: 'application/pdf' }] },
  ]);
  expect(phone().state().message.availability).toBe(
    'BidirectionalAllowingPatientFileAttachmentUploads',
  );
});

test('a file can be named what it likes, and stays in the folder of its message', async () => {
  const [letter] = patient().files;
  if (letter) letter.name = '../../../letter.pdf';
  patient().messages.push({
    id: '..',
    sender: { staffMember: { personId: 's', name: 'Kim' } },
    whenSent: '2025-03-04T10:00:00Z',
    subject: 'Again',
    attachments: [{ type: 'FILES', fileIds: ['file-1'] }],
  });
  await refresh();
  expect(messageCalled('Again')?.attachments).toMatchObject([
    {
      files: [
        { pathToFile: `${files.caches}/message-file-attachments/_/file-1/.._.._.._letter.pdf` },
      ],
    },
  ]);
});

test('a known message stays as it is, and gets only the sender that it lacked', async () => {
  const { database } = phone();
  const row = database.object(StoredMessage, 'msg-1');
  if (!row) throw new Error('The message is missing');
  database.write(() => database.update(row, { senderName: 'You', senderPersonId: null }));
  Object.assign(patient(), { messages: patient().messages.slice(0, 1) });
  Object.assign(patient().messages[0] ?? {}, { subject: 'Changed' });
  await refresh();
  expect(messages()).toHaveLength(4);
  expect(messageCalled('Welcome')?.sender.personIdentity).toEqual({
    name: 'Kim Barnes',
    personId: 'staff-1',
  });
});

test('a message that can not be read, or only in part, keeps no other away', async () => {
  const sender = { staffMember: { personId: 's', name: 'Kim' } };
  const whenSent = '2025-03-04T10:00:00Z';
  const appointment = { type: 'APPOINTMENT', name: 'A secret scan' };
  const letter = { type: 'FILES', fileIds: ['file-1'] };
  const messageOf = (id: string, more: object) => ({ id, sender, whenSent, subject: id, ...more });
  Object.assign(patient(), {
    messages: [
      messageOf('Stop your tablets', {}),
      messageOf('Survey', { attachments: [letter, { type: 'SURVEY', pages: 3 }] }),
      messageOf('Scan', { attachments: [appointment] }),
      messageOf('Nobody', { sender: { stranger: { name: 'A secret name' } } }),
      messageOf('Good news', {}),
    ],
  });
  reporting.reports.length = 0;
  for (let time = 0; time < 10; time++) await refresh();

  const typesOf = (subject: string) => messageCalled(subject)?.attachments.map(({ type }) => type);
  expect(typesOf('Stop your tablets')).toEqual([]);
  expect(typesOf('Survey')).toEqual(['UNREADABLE', 'FILES']);
  expect(typesOf('Scan')).toEqual(['UNREADABLE']);
  expect(typesOf('Nobody')).toBeUndefined();
  expect(typesOf('Good news')).toEqual([]);
  expect(reporting.reports).toHaveLength(3);
  expect(reporting.reports.map(({ error }) => error.message).join()).not.toContain('secret');

  registerAttachmentSerialisationConfig('SURVEY', {
    apiDeserialiser: () => ({ type: 'SURVEY' }),
    persistenceSerialiser: () => '3 pages',
    persistenceDeserialiser: () => ({ type: 'SURVEY' }),
  });
  await refresh();
  expect(typesOf('Survey')).toEqual(['SURVEY', 'FILES']);
});

test('the clinic hears of every opening, and the first one counts', async () => {
  const unread = unreadMessageCountSelector(phone().state());
  const open = () => phone().dispatch(messageActions.recordOpened.request('msg-4'));
  open();
  await phone().pass(5);
  open();
  await phone().pass(5);

  const told = clinic().journal.filter(({ path }) => path.endsWith('msg-4/read'));
  expect(told).toHaveLength(2);
  expect(unreadMessageCountSelector(phone().state())).toBe(unread - 1);
});

test('a message takes its photo along, and leaves no draft, also when the application ends at once', async () => {
  const draft = await draftWithPhoto();
  phone().dispatch(messageActions.saveDraftMessageToClinic.request(draft));
  const { database } = phone();
  const write = database.write.bind(database);
  vi.spyOn(database, 'write')
    .mockImplementation(() => {
      throw new Error('It has ended');
    })
    .mockImplementationOnce(write);
  phone().dispatch(messageActions.send.request(draft));
  const sent = await phone().until(({ message }) => message.lastSentMessageId);
  await restart();
  await phone().pass(8);

  expect(patient().messages.at(-1)).toMatchObject({ id: sent, subject: 'My knee' });
  expect(patient().files.at(-1)).toMatchObject({
    name: 'knee.jpg',
    content: Buffer.from('a picture'),
  });
  const [attachment] = messageCalled('My knee')?.attachments ?? [];
  expect(attachment).toMatchObject({ files: [{ size: 9 }] });
  expect(phone().state().message.draftMessageToClinic).toBeUndefined();
  expect(phone().database.objects(StoredDraftMessageToClinic)).toEqual([]);
  expect(await files.find(`${files.documents}/draft-message-file-attachments`)).toBeUndefined();
});

const fileOf = (subject: string) => {
  const [attachment] = messageCalled(subject)?.attachments ?? [];
  return attachment && isFilesAttachment(attachment) ? attachment.files[0] : undefined;
};

test('a photo waits for the clinic where no cleaning reaches it, and then moves to the caches', async () => {
  clinic().faults.push({ path: '*/files/shared-file', cut: 'before' });
  phone().dispatch(messageActions.send.request(await draftWithPhoto()));
  await phone().pass(3);
  await files.delete(files.caches);
  clinic().faults.length = 0;
  await phone().pass(5);

  expect(patient().files.filter(({ name }) => name === 'knee.jpg')).toHaveLength(1);
  expect(fileOf('My knee')).toMatchObject({
    contentUrl: expect.any(String),
    pathToFile: expect.stringContaining(files.caches),
  });
  expect(await files.readText(fileOf('My knee')?.pathToFile ?? '')).toBe('a picture');
});

test('the phone still knows after the next login that a photo was refused', async () => {
  clinic().faults.push({ path: '*/files/shared-file', status: 413 });
  phone().dispatch(messageActions.send.request(await draftWithPhoto()));
  await phone().pass(5);
  expect(patient().messages.at(-1)).toMatchObject({ subject: 'My knee' });
  const statusOfPhoto = () =>
    syncItemStatusSelector(phone().state(), SyncItemType.SharedFile, fileOf('My knee')?.id ?? '');
  expect(statusOfPhoto()).toBe('Abandoned');

  phone().dispatch(authenticationActions.logout.request());
  await phone().settle();
  await phone().signIn(USERNAME);
  expect(statusOfPhoto()).toBe('Abandoned');
});

test.each([
  ['its photo', () => vi.spyOn(files, 'copyFile').mockRejectedValueOnce(new Error('full'))],
  [
    'the message',
    () =>
      vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
        throw new Error('full');
      }),
  ],
])('when there is no room for %s the draft stays, and can be sent later', async (_, fillDisk) => {
  const draft = await draftWithPhoto();
  phone().dispatch(messageActions.saveDraftMessageToClinic.request(draft));
  fillDisk();
  phone().dispatch(messageActions.send.request(draft));
  await phone().settle();
  expect(messageCalled('My knee')).toBeUndefined();
  expect(phone().state().message.draftMessageToClinic).toEqual(draft);
  expect(await files.list(outgoingFilesPath)).toEqual([]);

  phone().dispatch(messageActions.send.request(draft));
  await phone().settle();
  expect(fileOf('My knee')).toBeDefined();
  expect(phone().state().message.draftMessageToClinic).toBeUndefined();
});

test('whoever comes back in the morning reads of no failure while the login is renewed', async () => {
  const hasCheckFailed = () => hasFailed(messageActions.refresh)(phone().state());
  const seen = new Set<boolean>();
  phone().store.subscribe(() => seen.add(hasCheckFailed()));
  vi.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  phone().dispatch(messageActions.refresh.request());
  phone().dispatch(authenticationActions.automaticLogin.request());
  await phone().settle();
  expect([...seen]).toEqual([false]);
});

test('an answer that comes after the logout leaves no messages behind', async () => {
  phone().dispatch(messageActions.refresh.request());
  phone().dispatch(authenticationActions.logout.request());
  await phone().settle();
  expect(messages()).toEqual([]);
});
