import environment from '@ql/build-environment';
import { afterEach, expect, test } from 'vitest';

import { createRedirectUrlFromTemplate, getBuildConfiguration } from '.';

const complete = { ...environment };
const keys: Record<string, string | undefined> = environment;

afterEach(() => {
  for (const key of Object.keys(keys)) delete keys[key];
  Object.assign(keys, complete);
});

test('the committed keys make a complete configuration', () => {
  const configuration = getBuildConfiguration();
  expect(configuration).toMatchObject({
    databaseEncrypted: false,
    quarro: { securityScope: 'ql.localhost' },
    oneSignal: { identityVerificationRequired: true },
    sentry: { dsn: undefined, tracesSampleRate: 0 },
  });
  expect(configuration.quarro.publicKey).toMatch(/^-----BEGIN PUBLIC KEY-----\n/);
  expect(Object.values(configuration.moduleFlags)).toEqual(Array(21).fill(true));
});

test.each([
  ['APP_NAME', '', 'APP_NAME not set'],
  ['APP_LABEL', undefined, 'APP_LABEL'],
  ['REALM_ENCRYPTED', 'yes', "The value of REALM_ENCRYPTED must be either 'true' or 'false'"],
  ['PATIENT_API_URL', 'http://localhost:8100', 'PATIENT_API_URL: http://localhost:8100 is not'],
  ['SENTRY_ENABLED', 'true', 'SENTRY_DSN'],
  ['SENTRY_TRACES_SAMPLE_RATE', '1.5', 'must not be greater than 1'],
  ['SENTRY_TRACES_SAMPLE_RATE', '-0.1', 'must not be less than 0'],
  ['SENTRY_TRACES_SAMPLE_RATE', 'abc', 'must be a number'],
  ['NOTIFICATION_SUPPORT_URL_TEMPLATE', 'http://a.org', 'must include %APP_ID%'],
  ['FEATURE_FLAG_SEARCH_INDEX_SECTION_TITLES', undefined, 'SEARCH_INDEX_SECTION_TITLES'],
  ['ONESIGNAL_LOG_LEVEL', 'debug', 'ONESIGNAL_LOG_LEVEL must be one of these values: None,'],
])('%s = %s stops the start', (key, value, message) => {
  if (value === undefined) delete keys[key];
  else keys[key] = value;
  expect(getBuildConfiguration).toThrow(message);
});

test('a support address names this device', () => {
  expect(createRedirectUrlFromTemplate('http://a.org/%STANDARD_REDIRECT_PATH_PREFIX%/x')).toBe(
    'http://a.org/app/org.example.quenlow/1.0.0.1/platform/Android/16/device/Example/Phone%201/x',
  );
});
