import type { BuildConfiguration } from '@ql/core/build-configuration';
import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { reportThrown, SENTRY_CUSTOM_PROPERTY_NAMES } from '@ql/core/reporting';
import { device } from '@ql/platform/device';
import { reporting } from '@ql/platform/reporting';
import { sentryConfigSelector, type EventMatcher } from '@ql/state/remote-configuration';

/** Absent as long as there is no store. */
function remoteSettings() {
  const container = getGlobalContainer();
  if (!container.isBound(CORE_TYPES.ReduxStore)) return undefined;
  return sentryConfigSelector(container.get(CORE_TYPES.ReduxStore).getState());
}

const matches = (matcher: EventMatcher, message: string) =>
  'string' in matcher ? matcher.string === message : new RegExp(matcher.regexp).test(message);

function isExcluded(messages: readonly string[]): boolean {
  const matchers = remoteSettings()?.excludedEvents ?? [];
  const found = messages.some((message) => matchers.some((matcher) => matches(matcher, message)));
  if (found) console.log('🪖🚫 Not reporting event to Sentry due to exclusion', messages);
  return found;
}

/** What is traced and what is reported follows the remote configuration, once there is one. */
export function initialiseSentry({ sentry, quenlowPlatform }: BuildConfiguration) {
  console.log('🚀 Initialising Sentry');
  const { tracesSampleRate, ...settings } = sentry;
  reporting.start({
    ...settings,
    isExcluded,
    isTraced: (url) => url !== quenlowPlatform.connectionCheckUrl.value,
    sampleRate(traceName) {
      const rates = remoteSettings()?.tracesSampleRate;
      return rates ? (rates.overrides[traceName] ?? rates.default) : tracesSampleRate;
    },
  });
  device
    .installationId()
    .then((id) => reporting.setTag(SENTRY_CUSTOM_PROPERTY_NAMES.tags.INSTALLATION_ID, id))
    .catch(reportThrown);
}
