import type { ProgrammeConfig } from '@ql/frontend/start-up';

export const programmeQuenlowAppConfig: ProgrammeConfig = {
  programmePlanFactories: [],
  programmeTaskFrontendConfigs: new Set(),
};
