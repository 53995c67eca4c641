import type { TrackingDiaryEntry } from '@ql/domain/tracking-diaries';

import { EntryCard } from '../diaries';
import { describeEntry } from './entry-words';

interface EntryItemInputs {
  readonly entry: TrackingDiaryEntry;
  readonly onAmend: () => void;
}

export function EntryItem({ entry, onAmend }: EntryItemInputs) {
  const { look, revision, labelled, answers } = describeEntry(entry);
  const { name, label = name, AboveAnswers, BelowAnswers } = look;
  return (
    <EntryCard
      look={{ ...look, label: labelled(label) }}
      when={revision.when}
      answers={answers}
      onAmend={onAmend}
      above={AboveAnswers && <AboveAnswers revision={revision} />}
      below={BelowAnswers && <BelowAnswers revision={revision} />}
    />
  );
}
