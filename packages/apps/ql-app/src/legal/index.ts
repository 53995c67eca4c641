import type { LegalInformation } from '@ql/frontend/account';

import { operator, partnerTrust } from './operator.json';
import { privacyPolicy } from './privacy-policy';
import { termsAndConditions } from './terms-and-conditions';

/** In place of the sample's company the bundler puts the one that OPERATOR_FILE tells of. */
export const legalInformation: LegalInformation = {
  operator,
  partnerTrust,
  privacyPolicy: (supportEmailAddress) => privacyPolicy(supportEmailAddress),
  termsAndConditions: (appName, supportEmailAddress) =>
    termsAndConditions(appName, supportEmailAddress),
};
