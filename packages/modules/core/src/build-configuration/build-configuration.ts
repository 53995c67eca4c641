import environment from '@ql/build-environment';

import { BaseExtendableError, ensureIsError } from '../errors';
import {
  getBoolean,
  getNumber,
  getOneSignalLogLevel,
  getString,
  getTemplateString,
  getUrl,
} from './readers';
import { STANDARD_REDIRECT_PATH_PREFIX } from './redirect-path';

declare module '../container' {
  interface Bindings {
    BuildConfiguration: BuildConfiguration;
  }
}

export class InvalidVeskBuildConfigurationError extends BaseExtendableError {
  override name = 'InvalidVeskBuildConfigurationError';
  override displayToUser = true;
  override reportError = true;
}

const flag = (key: string, whenAbsent = false) => getBoolean(key, false) ?? whenAbsent;

// Keys are read in the order written here; the first wrong one is the one that is named. No other key is in a bundle.
function readKeys() {
  return {
    appName: getString('APP_NAME', true),
    appLabel: getString('APP_LABEL', true),
    appUrlScheme: getString('APP_URL_SCHEME', true),
    databaseEncrypted: getBoolean('REALM_ENCRYPTED', true),
    developmentToolsEnabled: flag('DEVELOPMENT_TOOLS_ENABLED'),
    networkLogging: flag('NETWORK_LOGGING'),
    removeConsoleLogging: flag('REMOVE_CONSOLE_LOGGING', true),
    isStandaloneApp: flag('STANDALONE_APP'),
    quarro: {
      apiUrl: getUrl('QUARRO_URL', '/api'),
      publicKey: getString('QUARRO_PUBLIC_KEY', true),
      forgottenPasswordUrl: getUrl('QUARRO_URL', '/reset-password-request'),
      redirectUrl: getUrl('QUARRO_URL', '/redirect'),
      securityScope: getString('QUARRO_SECURITY_SCOPE', true),
    },
    quenlowPlatform: {
      apiUrl: getUrl('PATIENT_API_URL'),
      connectionCheckUrl: getUrl('PATIENT_API_URL', '/duradu'),
      remoteContentUrl: getUrl('REMOTE_CONTENT_URL'),
      carerManagementUrl: getUrl('CARER_MANAGEMENT_URL'),
      libraryWebsiteUrl: getUrl('LIBRARY_WEBSITE_URL'),
    },
    youTube: {
      stillsUrl: getUrl('YOUTUBE_STILLS_URL'),
      termsUrl: getUrl('YOUTUBE_TERMS_URL'),
      privacyPolicyUrl: getUrl('GOOGLE_PRIVACY_POLICY_URL'),
    },
    sentry: {
      enabled: getBoolean('SENTRY_ENABLED', true),
      dsn: getString('SENTRY_DSN', getBoolean('SENTRY_ENABLED', true)),
      debug: flag('SENTRY_DEBUG'),
      tracesSampleRate: getNumber('SENTRY_TRACES_SAMPLE_RATE', false, 0, 1) ?? 0,
      attachScreenshot: flag('SENTRY_ATTACH_SCREENSHOT'),
      spotlight: flag('SENTRY_SPOTLIGHT'),
    },
    support: {
      supportEmailAddress: getString('SUPPORT_EMAIL', true),
      supportTelephoneNumber: getString('SUPPORT_TELEPHONE_NUMBER', true),
      websiteUrl: getUrl('SUPPORT_URL'),
      feedbackEmailAddress: getString('FEEDBACK_EMAIL', true),
      deleteAccountUrlTemplate: getTemplateString(
        'DELETE_ACCOUNT_URL_TEMPLATE',
        STANDARD_REDIRECT_PATH_PREFIX,
      ),
      notificationSupportUrlTemplate: getTemplateString(
        'NOTIFICATION_SUPPORT_URL_TEMPLATE',
        '%APP_ID%',
        '%DEVICE_BRAND%',
      ),
      productInformationUrlTemplate: getTemplateString(
        'PRODUCT_INFORMATION_URL_TEMPLATE',
        '%APP_ID%',
        '%PRODUCT_ID%',
      ),
      warrantedEnvironmentSpecificationUrlTemplate: getTemplateString(
        'WARRANTED_ENVIRONMENT_SPECIFICATION_URL_TEMPLATE',
        STANDARD_REDIRECT_PATH_PREFIX,
      ),
    },
    featureFlags: {
      platformPing: flag('FEATURE_FLAG_PLATFORM_PING'),
      searchIndexSectionTitles:
        getBoolean('FEATURE_FLAG_SEARCH_INDEX_SECTION_TITLES', flag('SEARCH_MODULE_ENABLED')) ??
        false,
      searchResultDebugInfo: flag('FEATURE_FLAG_SEARCH_RESULT_DEBUG_INFO'),
      bookmarks: flag('FEATURE_FLAG_BOOKMARKS'),
    },
    oneSignal: {
      appId: getString('ONESIGNAL_APP_ID', true),
      logLevel: getOneSignalLogLevel('ONESIGNAL_LOG_LEVEL'),
      identityVerificationRequired: flag('ONESIGNAL_IDENTITY_VERIFICATION_REQUIRED', true),
    },
    moduleFlags: {
      assessments: flag('ASSESSMENTS_MODULE_ENABLED'),
      appointments: flag('APPOINTMENTS_MODULE_ENABLED'),
      basicExercises: flag('BASIC_EXERCISES_MODULE_ENABLED'),
      episodes: flag('EPISODES_MODULE_ENABLED'),
      exercises: flag('EXERCISES_MODULE_ENABLED'),
      externalApps: flag('EXTERNAL_APPS_MODULE_ENABLED'),
      files: flag('FILES_MODULE_ENABLED'),
      goals: flag('GOALS_MODULE_ENABLED'),
      involuntaryEvents: flag('INVOLUNTARY_EVENTS_MODULE_ENABLED'),
      measures: flag('MEASURES_MODULE_ENABLED'),
      medication: flag('MEDICATION_MODULE_ENABLED'),
      mentalDuradu: flag('MENTAL_DURADU_MODULE_ENABLED'),
      messages: flag('MESSAGES_MODULE_ENABLED'),
      patientPlan: flag('PATIENT_PLAN_MODULE_ENABLED'),
      programmes: flag('PROGRAMMES_MODULE_ENABLED'),
      search: flag('SEARCH_MODULE_ENABLED'),
      synchronisation: flag('SYNCHRONISATION_MODULE_ENABLED'),
      tasks: flag('TASKS_MODULE_ENABLED'),
      todayCards: flag('TODAY_CARDS_MODULE_ENABLED'),
      trackingDiaries: flag('TRACKING_DIARIES_MODULE_ENABLED'),
      transanalIrrigation: flag('TRANSANAL_IRRIGATION_MODULE_ENABLED'),
    },
    pinchlyConnect: {
      urlScheme: getString('PINCHLY_CONNECT_APP_URL_SCHEME', true),
      bundleId: getString('PINCHLY_CONNECT_APP_BUNDLE_ID', true),
      storeLink: {
        ios: getString('PINCHLY_CONNECT_APP_IOS_STORE_LINK', true),
        android: getString('PINCHLY_CONNECT_APP_ANDROID_STORE_LINK', true),
      },
    },
    buildTimestamp: getString('BUILD_TIMESTAMP', true),
  };
}

export type BuildConfiguration = ReturnType<typeof readKeys>;
export type ModuleFlag = keyof BuildConfiguration['moduleFlags'];

export function getBuildConfiguration(): BuildConfiguration {
  if (!environment.APP_NAME) {
    throw new InvalidVeskBuildConfigurationError(
      'APP_NAME not set. Was an environment file (ENVFILE) supplied to the build?',
    );
  }
  try {
    return readKeys();
  } catch (error) {
    throw new InvalidVeskBuildConfigurationError(ensureIsError(error).message);
  }
}
