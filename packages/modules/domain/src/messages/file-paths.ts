import { files } from '@ql/platform/files';

/** Names and ids come from outside: none may lead to another folder, and iPhones open no path with a "?". */
const pathPart = (text: string) => text.replace(/[\\/?\p{Cc}]/gu, '_').replace(/^\.*$/, '_');

/** Holds what is attached to the draft. */
export const draftAttachmentsFilePath = `${files.documents}/draft-message-file-attachments`;

export const getFileAttachmentPathToDrafts = (name: string, fileId: string) =>
  `${draftAttachmentsFilePath}/${pathPart(fileId)}/${pathPart(name)}`;

const messageFilesPath = `${files.caches}/message-file-attachments`;

export const getFileAttachmentPathToFile = (name: string, fileId: string, messageId: string) =>
  `${messageFilesPath}/${[messageId, fileId, name].map(pathPart).join('/')}`;

/** Files lie here until the clinic has them: the phone may empty its caches at any time. */
export const outgoingFilesPath = `${files.documents}/message-file-attachments`;

export const outgoingPathOf = (path: string) => path.replace(messageFilesPath, outgoingFilesPath);
export const sentPathOf = (path: string) => path.replace(outgoingFilesPath, messageFilesPath);
