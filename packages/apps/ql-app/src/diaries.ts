import type { DiaryConfig } from '@ql/frontend/start-up';

export const diaryQuenlowAppConfig: DiaryConfig = {
  diaryTypes: [],
  diaryTypeFrontendConfigs: new Map(),
  entryTypes: [],
  entryTypeFrontendConfigs: new Map(),
  entryTypeSerialisationConfigs: new Map(),
  pdfFactoryCreators: new Map(),
};
