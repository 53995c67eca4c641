import { analyticsActions, type AnalyticsEvent } from '@ql/state/analytics';

import { createAnalyticsEventNameBuilder } from './event-names';

/** Makes the actions of a module's events from what their parameters tell of. */
export function eventActionsOf(moduleName: string) {
  const nameOf = createAnalyticsEventNameBuilder(moduleName);
  return <Inputs extends unknown[]>(
    event: string,
    parametersOf: (...inputs: Inputs) => AnalyticsEvent['parameters'] = () => undefined,
  ) => {
    const name = nameOf(event);
    return (...inputs: Inputs) =>
      analyticsActions.logEvent.request({ name, parameters: parametersOf(...inputs) });
  };
}
