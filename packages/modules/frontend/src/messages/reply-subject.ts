/** In characters. */
export const LONGEST_SUBJECT = 100;
export const LONGEST_BODY = 1000;

export function replySubjectOf(subject: string): string {
  const reply = subject === '' || subject.startsWith('Re:') ? subject : `Re: ${subject}`;
  return reply.length > LONGEST_SUBJECT ? `${reply.slice(0, LONGEST_SUBJECT - 1)}…` : reply;
}
