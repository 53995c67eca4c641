import type { Diary, DiaryEntry, DiaryType, EntryType } from '@ql/domain/diaries';
import type {
  AnyQuestion,
  QuestionResponseCustomisations,
  QuestionViewCustomisations,
} from '@ql/domain/questions';
import { createConfigRegistry } from '@ql/domain/registries';
import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

import type { IconType } from '../widgets';

export interface DiaryViewProps {
  readonly diary: Diary;
  readonly onPressAddEntry: (entryType: EntryType) => void;
  readonly onPressEditEntry: (entry: DiaryEntry) => void;
  readonly onPressFinishDiary: () => void;
}

export interface DiaryTypeFrontendConfig {
  readonly description: string;
  /** Takes the place of the standard view. */
  readonly customUI?: ComponentType<DiaryViewProps>;
}

export interface DiaryEntryCardProps extends ViewProps {
  readonly entry: DiaryEntry;
  readonly diaryIsFinished: boolean;
  readonly onEditPress?: (entry: DiaryEntry) => void;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

/** How entries become cells of a printed table, as HTML. */
export interface DiaryEntryPrintRenderer {
  readonly renderHeadingText: (diaryType: DiaryType) => string;
  readonly renderEntry: (
    entry: DiaryEntry,
    diaryType: DiaryType,
    questionResponseCustomisations?: QuestionResponseCustomisations,
  ) => string;
}

export interface EntryTypeFrontendConfig {
  readonly name: string;
  readonly Icon: IconType;
  readonly renderEntry: {
    readonly screen: { readonly renderer: ComponentType<DiaryEntryCardProps> };
    readonly print?: DiaryEntryPrintRenderer;
  };
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
  readonly questionViewCustomisation?: QuestionViewCustomisations;
}

export const {
  register: registerDiaryTypeFrontendConfig,
  get: diaryTypeFrontendConfigFromType,
  clear: clearDiaryTypeFrontendConfigs,
} = createConfigRegistry<DiaryType, DiaryTypeFrontendConfig>(
  'Diary Type Frontend Config not registered for type:',
);

export const {
  register: registerEntryTypeFrontendConfig,
  get: entryTypeFrontendConfigFromType,
  clear: clearEntryTypeFrontendConfigs,
} = createConfigRegistry<EntryType, EntryTypeFrontendConfig>(
  'Entry Type Frontend Config not registered for type:',
);

/** The heading of an answer, where an entry type gives no other. */
export const defaultQuestionTextFn = ({ text }: AnyQuestion) => text;
