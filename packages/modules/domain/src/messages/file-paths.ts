import { files } from '@ql/platform/files';

/** Names and ids come from outside: none may lead to another folder. */
const pathPart = (text: string) => text.replace(/[\\/\p{Cc}]/gu, '_').replace(/^\.*$/, '_');

/** Holds what is attached to the draft. */
export const draftAttachmentsFilePath = `${files.documents}/draft-message-file-attachments`;

export const getFileAttachmentPathToDrafts = (name: string, fileId: string) =>
  `${draftAttachmentsFilePath}/${pathPart(fileId)}/${pathPart(name)}`;

export const getFileAttachmentPathToFile = (name: string, fileId: string, messageId: string) =>
  `${files.caches}/message-file-attachments/${[messageId, fileId, name].map(pathPart).join('/')}`;
