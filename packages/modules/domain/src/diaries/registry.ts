import type { JsonValue } from '@ql/core/errors';

import type { EnumValueMapper, QuestionResponse } from '../questions';
import { createConfigRegistry, createTypeRegistry } from '../registries';
import type { DiaryType, EntryType } from './diary';

export interface EntryTypeSerialisationConfig {
  readonly persistenceEnumValueMappers: readonly EnumValueMapper[];
  readonly apiSerialisationConfig: {
    /** By question identifier. An answer without one is sent as it is. */
    readonly questionResponseValueMappers: ReadonlyMap<
      string,
      (response: QuestionResponse) => JsonValue
    >;
  };
}

export const {
  register: registerDiaryType,
  get: diaryType,
  values: diaryTypes,
  clear: clearDiaryTypes,
} = createTypeRegistry<DiaryType>('DiaryType');

export const {
  register: registerEntryType,
  get: getEntryType,
  clear: clearEntryTypes,
} = createTypeRegistry<EntryType>('EntryType');

export const {
  register: registerEntryTypeSerialisationConfig,
  get: entryTypeSerialisationConfigFromType,
  clear: clearEntryTypeSerialisationConfigs,
} = createConfigRegistry<EntryType, EntryTypeSerialisationConfig>(
  'No EntryTypeSerialisationConfig for',
);
