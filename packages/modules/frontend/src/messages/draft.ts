import type { DraftMessageToClinic } from '@ql/domain/messages';
import { isConfirmed } from '@ql/platform/dialogs';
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
  if (!replySubject || stored?.subject === replySubject.trim()) return stored;
  return { subject: replySubject, draftAttachedFiles: [] };
}

/** There is one draft: a reply takes the place of any other message that is unfinished. */
export async function mayReply(
  stored: DraftMessageToClinic | undefined,
  replySubject: string,
): Promise<boolean> {
  const isReplaced = startingDraft(stored, replySubject) !== stored;
  if (!isReplaced || isEmpty(writtenOf(stored))) return true;
  return isConfirmed(
    'Replace your unfinished message?',
    'You have another message that is not sent yet. Your reply will take its place.',
    { title: 'Replace', style: 'destructive' },
  );
}

export async function areAttachedFilesThere(written: WrittenMessage): Promise<boolean> {
  for (const { pathToFile } of written.draftAttachedFiles) {
    if (!(await files.find(pathToFile))) return false;
  }
  return true;
}
