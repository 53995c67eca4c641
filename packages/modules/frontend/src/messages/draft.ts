import type { DraftMessageToClinic } from '@ql/domain/messages';
import { files } from '@ql/platform/files';

/** What is being written: an empty text stands for none. */
export type WrittenMessage = Required<DraftMessageToClinic>;

export function writtenOf(draft: DraftMessageToClinic | undefined): WrittenMessage {
  const { subject = '', body = '', draftAttachedFiles = [] } = draft ?? {};
  return { subject, body, draftAttachedFiles };
}

export const draftOf = ({ subject, body, draftAttachedFiles }: WrittenMessage) => ({
  subject: subject.trim() || undefined,
  body: body.trim() || undefined,
  draftAttachedFiles,
});

export function isEmpty(written: WrittenMessage): boolean {
  const { subject, body, draftAttachedFiles } = draftOf(written);
  return !subject && !body && draftAttachedFiles.length === 0;
}

/** A reply goes on with the stored draft only when that answers the same message. */
export function startingDraft(
  stored: DraftMessageToClinic | undefined,
  replySubject: string | undefined,
): DraftMessageToClinic | undefined {
  if (!replySubject || stored?.subject === replySubject) return stored;
  return { subject: replySubject, draftAttachedFiles: [] };
}

export async function areAttachedFilesThere(written: WrittenMessage): Promise<boolean> {
  for (const { pathToFile } of written.draftAttachedFiles) {
    if (!(await files.find(pathToFile))) return false;
  }
  return true;
}
