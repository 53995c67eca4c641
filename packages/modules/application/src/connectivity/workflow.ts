import { appState } from '@ql/platform/app-state';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import { call, delay, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { atEachReturn } from '../workflows';
import { lookForPlatform } from './reachable';

/** Asks again and again, but not while the application is in the background. */
export function* connectivitySaga({ connectionCheckOptions }: SagaDependencies) {
  yield* atEachReturn(function* () {
    // An iPhone's timers are quicker than its return: the look that was due has been left out.
    if (yield* select(isNetworkConnectedSelector)) return;
    yield* call(lookForPlatform, connectionCheckOptions);
  });
  while (true) {
    yield* delay(connectionCheckOptions.checkConnectionInterval);
    if (appState.isInFront()) yield* call(lookForPlatform, connectionCheckOptions);
  }
}
