import type { Diary, DiaryEntry, DiaryType, EntryType } from '@ql/domain/diaries';
import type { Question, QuestionResponseCustomisations } from '@ql/domain/questions';
import { createConfigRegistry } from '@ql/domain/registries';
import type { ComponentType } from 'react';

import type { Drawn } from '../drawings';
import type { Theme } from '../theme';

export interface DiaryViewProps {
  readonly diary: Diary;
  readonly onPressAddEntry: (entryType: EntryType) => void;
  readonly onPressEditEntry: (entry: DiaryEntry) => void;
  readonly onPressFinishDiary: () => void;
}

export interface DiaryLook {
  readonly description: string;
  /** Takes the place of the standard view. */
  readonly customUI?: ComponentType<DiaryViewProps>;
}

/** How the entries of a type look, on the screen and in print. */
export interface EntryLook {
  readonly name: string;
  readonly Icon: Drawn;
  /** The colour of a disc behind the icon. */
  readonly iconTheme?: keyof Theme['diaries']['filledEntryIconThemes'];
  /** Stands with the icon above the answers. */
  readonly label?: string;
  /** By question identifier, where an answer isn't headed by its question. */
  readonly captions?: Readonly<Record<string, string>>;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

export const captionOf = ({ captions }: EntryLook, { identifier, text }: Question) =>
  captions?.[identifier] ?? text;

export const { register: registerDiaryLook, get: diaryLook } = createConfigRegistry<
  DiaryType,
  DiaryLook
>('Diary Type Frontend Config not registered for type:');

export const { register: registerEntryLook, get: entryLook } = createConfigRegistry<
  EntryType,
  EntryLook
>('Entry Type Frontend Config not registered for type:');
