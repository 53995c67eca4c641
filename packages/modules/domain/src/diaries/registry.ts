import { createTypeRegistry } from '../registries';
import type { DiaryType, EntryType } from './diary';

export const {
  register: registerDiaryType,
  get: diaryType,
  values: diaryTypes,
} = createTypeRegistry<DiaryType>('DiaryType');

export const { register: registerEntryType, get: getEntryType } =
  createTypeRegistry<EntryType>('EntryType');
