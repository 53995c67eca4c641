import { Period } from '@ql/core/dates';
import type { DiaryType, EntryType } from '@ql/domain/diaries';

import type { DiaryLook, EntryLook } from '../registry';

interface DiaryDefinition extends DiaryLook {
  readonly key: string;
  readonly name: string;
  readonly typicalWeeks: number;
  /** In the order in which they are offered. */
  readonly entries: readonly (readonly [EntryType, EntryLook])[];
}

export interface DefinedDiary {
  readonly type: DiaryType;
  readonly look: DiaryLook;
  readonly entries: readonly (readonly [EntryType, EntryLook])[];
}

export const defineDiary = ({
  key,
  name,
  typicalWeeks,
  entries,
  ...look
}: DiaryDefinition): DefinedDiary => ({
  type: {
    key,
    name,
    entryTypes: entries.map(([entry]) => entry),
    defaultTargetDuration: Period.ofWeeks(typicalWeeks),
  },
  look,
  entries,
});
