import type { TrackingDiaryEntry } from '@ql/domain/tracking-diaries';

import { answersInOrder, answerWords } from '../questions';
import { trackingEntryLook } from './registry';

/** An entry as it is now: how it looks, and what is told of it on the screen and in print. */
export function describeEntry({ type, revisions: [revision] }: TrackingDiaryEntry) {
  const look = trackingEntryLook(type);
  const all = answersInOrder(type.questions, revision.responses);
  const named = all.find(({ question }) => question.identifier === look.labelQuestion);
  const detail = named ? ` - ${answerWords(named).join(', ').toLowerCase()}` : '';
  return {
    look,
    revision,
    /** With the answer that stands with it. */
    labelled: (label: string) => label + detail,
    answers: all.filter((answer) => answer !== named),
  };
}
