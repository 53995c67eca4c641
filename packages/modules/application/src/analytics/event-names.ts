import { camelCase, pascalCase } from '@ql/core/formatting';

import { validatedEventName } from './accepted';

/** The module "tracking-diaries" and the event "EntryAdded" make "trackingDiaries_EntryAdded". */
export const createAnalyticsEventNameBuilder = (moduleName: string) => (eventName: string) =>
  validatedEventName(`${camelCase(moduleName)}_${pascalCase(eventName)}`);
