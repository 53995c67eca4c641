import { camelCase, pascalCase } from '@ql/core/formatting';

import { validatedFirebaseAnalyticsEventName } from './accepted';

/** The module "tracking-diaries" and the event "EntryAdded" make "trackingDiaries_EntryAdded". */
export const createAnalyticsEventNameBuilder = (moduleName: string) => (eventName: string) =>
  validatedFirebaseAnalyticsEventName(`${camelCase(moduleName)}_${pascalCase(eventName)}`);
