import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { Instant, ZoneOffset } from '@ql/core/dates';
import { BaseExtendableError, ensureIsError } from '@ql/core/errors';
import { reportError, reportThrown, SENTRY_CUSTOM_PROPERTY_NAMES } from '@ql/core/reporting';
import { appState } from '@ql/platform/app-state';
import { remoteConfiguration, type UpdateError } from '@ql/platform/remote-configuration';
import { reporting } from '@ql/platform/reporting';
import { configActions } from '@ql/state/remote-configuration';

import { readPublishedValues } from './published-values';

const REMOTE_CONFIG_NOT_YET_FETCHED = -1;

const { name, ...entries } = SENTRY_CUSTOM_PROPERTY_NAMES.contexts.REMOTE_CONFIG;

export class RemoteConfigError extends BaseExtendableError {
  override name = 'RemoteConfigError';
  override reportError = true;
}

function readValues() {
  try {
    return readPublishedValues({
      PROMPT_FOR_APP_STORE_RATINGS: remoteConfiguration.getBoolean('PROMPT_FOR_APP_STORE_RATINGS'),
      SENTRY: JSON.parse(remoteConfiguration.getText('SENTRY')),
    });
  } catch (error) {
    throw new RemoteConfigError('Invalid remote config', ensureIsError(error));
  }
}

function describeFetchTime(milliseconds: number): string {
  if (milliseconds === REMOTE_CONFIG_NOT_YET_FETCHED) return 'Not fetched yet';
  return Instant.ofEpochMilli(milliseconds).atZone(ZoneOffset.UTC).toString();
}

/** What cannot be read is reported, and the values so far stay. */
async function activateAndUpdateState() {
  try {
    await remoteConfiguration.activate();
    const { PROMPT_FOR_APP_STORE_RATINGS: promptForAppStoreRatings, SENTRY: sentry } = readValues();
    const store = getGlobalContainer().get(CORE_TYPES.ReduxStore);
    store.dispatch(configActions.updateConfig({ promptForAppStoreRatings, sentry }));
    const fetchTime = remoteConfiguration.lastFetchTime();
    reporting.setContext(name, {
      [entries.WHEN_LAST_FETCHED]: describeFetchTime(fetchTime),
      [entries.FETCH_TIME_MILLIS]: fetchTime,
    });
  } catch (error) {
    reportThrown(error);
  }
}

function handleUpdate(error: UpdateError | undefined) {
  if (!error) return void activateAndUpdateState();
  const { code, message } = error;
  if (code.toLowerCase() === 'config_update_stream_error') {
    console.log('Remote config error (skipped from sentry):', error);
  } else {
    reportError(new RemoteConfigError(message, undefined, undefined, { code, message }));
  }
}

/** Keeps the settings up to date that are changed without a new build, while the application is in front. */
export async function initialiseRemoteConfig() {
  const { tracesSampleRate } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).sentry;
  await remoteConfiguration.setDefaults({
    PROMPT_FOR_APP_STORE_RATINGS: false,
    SENTRY: { tracesSampleRate: { default: tracesSampleRate, overrides: {} }, excludedEvents: [] },
  });
  await activateAndUpdateState();

  let unsubscribe = () => {};
  const follow = (isInFront: boolean) => {
    unsubscribe();
    unsubscribe = isInFront ? remoteConfiguration.onUpdate(handleUpdate) : () => {};
  };
  follow(appState.isInFront());
  appState.onChange(follow);
}
