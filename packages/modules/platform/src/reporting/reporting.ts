import * as Sentry from '@sentry/react-native';

import type { Reporting } from './types';

let navigation: ReturnType<typeof Sentry.reactNavigationIntegration> | undefined;

export const reporting: Reporting = {
  start({ sampleRate, isExcluded, isTraced, debug, ...settings }) {
    navigation = Sentry.reactNavigationIntegration({ enableTimeToInitialDisplay: true });
    Sentry.init({
      ...settings,
      debug: settings.enabled && debug,
      environment: 'default',
      enableAutoSessionTracking: true,
      enableUserInteractionTracing: true,
      sendDefaultPii: false,
      tracesSampler: ({ name, inheritOrSampleWith }) => inheritOrSampleWith(sampleRate(name)),
      // Otherwise every host is told which screen asks.
      tracePropagationTargets: [],
      // Lines of the console hold ids of persons and links.
      beforeBreadcrumb: (breadcrumb) => (breadcrumb.category === 'console' ? null : breadcrumb),
      beforeSend(event) {
        const messages = (event.exception?.values ?? []).flatMap(({ value }) => value ?? []);
        return isExcluded(messages) ? null : event;
      },
      integrations: [
        navigation,
        Sentry.reactNativeTracingIntegration({
          // Expo's fetch is not made of XMLHttpRequest, as React Native's is.
          traceFetch: true,
          shouldCreateSpanForRequest: isTraced,
        }),
      ],
    });
  },
  wrap: Sentry.wrap,
  traceNavigation: (container) => navigation?.registerNavigationContainer(container),
  captureException(error, details) {
    const id = Sentry.captureException(error, details);
    return Sentry.getClient()?.getOptions().enabled ? id : undefined;
  },
  trace: (name, attributes, work) =>
    Sentry.startSpan({ name, attributes, forceTransaction: true }, (span) =>
      work((data) => void span.setAttributes(data)),
    ),
  addBreadcrumb: (message) => Sentry.addBreadcrumb({ message }),
  setTag: Sentry.setTag,
  setUser: (user) => Sentry.setUser(user ?? null),
  setContext: (name, context) => Sentry.setContext(name, context ?? null),
  crash: Sentry.nativeCrash,
};
