import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';

import type { Block, DocumentSection } from './document';

declare module '@ql/core/container' {
  interface Bindings {
    LegalInformation: LegalInformation;
  }
}

export interface TermsAndConditions {
  readonly title: string;
  readonly preamble: readonly Block[];
  readonly warning: string;
  readonly clauses: readonly DocumentSection[];
}

/** Who makes and runs this edition, and on what terms. */
export interface LegalInformation {
  readonly operator: {
    readonly legalName: string;
    readonly address: readonly string[];
    readonly website: string;
    readonly pinchlyWebsite: string;
    readonly dataProtectionOfficer: { readonly name: string };
    readonly clinicalSafetyOfficer: string;
  };
  /** The hospital trust with a privacy policy of its own; the ids of its clinics are in lower case. */
  readonly partnerTrust: {
    readonly name: string;
    readonly privacyPage: string;
    readonly clinicIds: readonly string[];
  };
  readonly privacyPolicy: (supportEmailAddress: string) => readonly DocumentSection[];
  readonly termsAndConditions: (appName: string, supportEmailAddress: string) => TermsAndConditions;
}

export const legalInformation = () => getGlobalContainer().get(FRONTEND_TYPES.LegalInformation);

/** In the terms, the target of the link that stays inside the application. */
export const PRIVACY_POLICY = 'privacy-policy';

/** How an address is written in a text. */
export const withoutScheme = (address: string) => address.replace(/^https?:\/\//, '');
