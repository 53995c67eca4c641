import * as v from 'valibot';

import { Refusal } from '../http/answers';
import { UploadedFile } from '../http/bodies';
import type { ClinicRequest } from '../http/request';
import { get, type Route } from '../http/routes';
import type { Message, Person, SharedFile } from './types';
import { text, utcShort } from './forms';
import { byId, ofPatient, once, record } from './record';
import { accountOfRequest } from './signed-in';

const uploadRules = {
  files: {
    maxSizeInBytes: 10 * 1024 * 1024,
    extensionAllowList: ['.jpg', '.jpeg', '.png', '.heic'],
  },
};

const sentMessage = v.pipe(
  v.strictObject({
    id: text,
    externalId: text,
    subject: v.string(),
    body: text,
    whenSent: utcShort,
    attachments: v.optional(
      v.strictObject({
        type: v.literal('FILES'),
        files: v.pipe(v.array(v.strictObject({ name: text, sharedFileId: text })), v.minLength(1)),
      }),
    ),
  }),
  v.check(({ id, externalId }) => id === externalId, 'externalId is not the id'),
);

const uploadedFile = v.strictObject({
  file: v.instance(UploadedFile),
  data: v.strictObject({ whenCreated: utcShort, id: text, details: v.strictObject({}) }),
});

const hrefOfFile = (id: string, request: ClinicRequest) =>
  request.address('files', `/shared/${encodeURIComponent(id)}`);

function describeFile(file: SharedFile, request: ClinicRequest) {
  return {
    name: file.name,
    sharedFileId: file.id,
    mimeType: file.mimeType,
    whenCreated: file.whenCreated,
    size: { numberOfBytes: file.content.length },
    content: { href: hrefOfFile(file.id, request) },
  };
}

function describeMessage(message: Message, files: readonly SharedFile[], request: ClinicRequest) {
  const attachments = message.attachments?.map((attachment) => {
    if (attachment.type !== 'FILES') return attachment;
    const attached = files.filter(({ id }) => attachment.fileIds.includes(id));
    return { type: attachment.type, files: attached.map((file) => describeFile(file, request)) };
  });
  return { ...message, attachments };
}

const senderOf = ({ sender }: Message): Person | undefined => Object.values(sender)[0];

export const messageRoutes: readonly Route[] = [
  get('/api/configuration', (request) => {
    accountOfRequest(request);
    return { body: uploadRules };
  }),

  get(ofPatient('messages'), (request) => {
    const { patient, person } = accountOfRequest(request);
    const withoutOwn = request.query.get('filterOutMessagesSentByAuthenticatedUser') === 'true';
    const messages = patient.messages.filter(
      (message) => !withoutOwn || senderOf(message)?.personId !== person.personId,
    );
    return { body: messages.map((message) => describeMessage(message, patient.files, request)) };
  }),

  record('POST', ofPatient('messages'), sentMessage, {
    ...byId,
    effect({ id, subject, body, whenSent, attachments }, { type, person, patient }) {
      const { personId, name } = person;
      patient.messages.push({
        id,
        sender:
          type === 'PATIENT' ? { patient: { personId, name } } : { carer: { personId, name } },
        whenSent,
        subject,
        body,
        attachments: attachments && [
          { type: 'FILES', fileIds: attachments.files.map(({ sharedFileId }) => sharedFileId) },
        ],
      });
    },
  }),

  record('POST', ofPatient('messages/:messageId/read'), v.strictObject({ whenRead: utcShort }), {
    ...once,
    effect({ whenRead }, { patient }, { params }) {
      const message = patient.messages.find(({ id }) => id === params.messageId);
      if (message) message.whenFirstOpened ??= whenRead;
    },
  }),

  record('POST', ofPatient('files/shared-file'), uploadedFile, {
    key: ({ data }) => [data.id],
    effect({ file, data }, { patient }) {
      if (file.content.length > uploadRules.files.maxSizeInBytes)
        throw new Refusal(413, 'Too large');
      patient.files.push({
        id: data.id,
        name: file.name,
        mimeType: file.type,
        whenCreated: data.whenCreated,
        content: file.content,
      });
    },
    answer: ({ data }, request) => ({ content: { href: hrefOfFile(data.id, request) } }),
  }),
];

/** On the host of the files. */
export const fileRoutes: readonly Route[] = [
  get('/shared/:fileId', (request) => {
    const { patient } = accountOfRequest(request);
    const file = patient.files.find(({ id }) => id === request.params.fileId);
    if (!file) throw new Refusal(404, 'No such file');
    return { headers: { 'Content-Type': file.mimeType }, body: file.content };
  }),
];
